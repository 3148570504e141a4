import { beforeAll, describe, expect, it, vi } from 'vitest'
import { AppStateType, SecurityLevelType, WALLET_STATUS, type WalletSecret } from '@/types'
import { type BiometricRecord, NO_BIOMETRICS } from './biometricRecord'
import { createVault } from './createVault'
import { decodeRootEntry, encodeRootEntry, ROOT_ENTRY } from './rootEntry'
import { chooseView } from './SecurityState'
import { TestPhone } from './testing/TestPhone'

// The real cost of a derivation is measured elsewhere; here it would only be paid some thousand times.
vi.mock('@/platform/nativeCrypto', async importOriginal => {
  const actual = await importOriginal<typeof import('@/platform/nativeCrypto')>()
  return {
    ...actual,
    scrypt: ((password, salt, options) =>
      actual.scrypt(password, salt, { ...options, N: 2 })) satisfies typeof actual.scrypt,
  }
})

const { FIRST_TIME_ACCESS, LOCKED, UNLOCKED, MIGRATING, NOT_INITIALISED } = WALLET_STATUS
const { SECRET, BIOMETRIC } = SecurityLevelType
const PIN = '012345'
const NEW_PIN = '543210'
const SECRET_OF_WALLET: WalletSecret = { mnemonic: ['one', 'two'], nonce: 'ab', rootAddress: '0x1' }
const ENROLLED: BiometricRecord = {
  currentSecurityLevel: BIOMETRIC,
  isDeviceEnrolled: true,
  isHardwareAvailable: true,
  accessControl: true,
}

type Vault = ReturnType<typeof createVault>

async function start(phone: TestPhone, biometrics = ENROLLED) {
  const vault = createVault(phone.platform)
  await vault.applicationSecurity.setBiometrics(biometrics)
  await vault.applicationSecurity.setAppState(AppStateType.ACTIVE)
  return vault
}

/** What wallet creation and the state store do around the vault; `memory` is the store's tree. */
async function createFirstWallet(
  vault: Vault,
  pinCode?: string,
  memory: { devices: unknown[] } = { devices: [] },
) {
  const { applicationSecurity } = vault
  const { stateStore } = applicationSecurity.getState()
  applicationSecurity.attachStateOwner({
    save: () => {},
    flush: () =>
      stateStore?.instance.set(ROOT_ENTRY, encodeRootEntry({ ...memory }, stateStore.encryptionKey)),
    stop: () => {},
    clear: () => {
      memory.devices = []
    },
    close: () => {},
  })
  await applicationSecurity.migrateOnboarding(pinCode ? SECRET : BIOMETRIC, pinCode, async seal => {
    memory.devices = [{ wallet: await seal(SECRET_OF_WALLET) }]
  })
}

/** The wallet's secret, by way of the store that an unlocked vault hands out. */
async function readWallet({ applicationSecurity, WalletEncryptionKeyHelper }: Vault, pinCode?: string) {
  const { stateStore, walletStatus } = applicationSecurity.getState()
  expect(walletStatus).toBe(UNLOCKED)
  const tree = decodeRootEntry(
    stateStore?.instance.getString(ROOT_ENTRY) ?? '',
    stateStore?.encryptionKey ?? '',
  )
  const [{ wallet }] = tree.devices as [{ wallet: string }]
  return WalletEncryptionKeyHelper.decryptWallet({ encryptedWallet: wallet, pinCode })
}

async function opensWith(phone: TestPhone, pinCode: string): Promise<boolean> {
  const vault = await start(phone)
  try {
    await vault.applicationSecurity.unlock(pinCode)
  } catch {
    expect(vault.applicationSecurity.getState().walletStatus).toBe(LOCKED)
    return false
  }
  expect(await readWallet(vault, pinCode)).toEqual(SECRET_OF_WALLET)
  return true
}

/** Kills the program after each single write in turn, until it gets to its end, and looks at every wreck. */
async function killAtEveryWrite(
  before: TestPhone,
  program: (phone: TestPhone) => Promise<unknown>,
  inspect: (wreck: TestPhone) => Promise<void>,
) {
  let kills = 0
  for (;;) {
    const phone = new TestPhone(before)
    const ending = await phone.run(() => program(phone), kills + 1)
    await inspect(new TestPhone(phone))
    if (ending === 'ended') return kills
    kills += 1
  }
}

let withPin: TestPhone
let withBiometrics: TestPhone
beforeAll(async () => {
  withPin = new TestPhone()
  await createFirstWallet(await start(withPin), PIN)
  withBiometrics = new TestPhone()
  await createFirstWallet(await start(withBiometrics))
})

describe('killed after any single write', () => {
  async function startsAfresh(wreck: TestPhone) {
    const vault = await start(wreck)
    expect(vault.applicationSecurity.getState().walletStatus).toBe(FIRST_TIME_ACCESS)
    expect([...wreck.keychainItems.keys()].filter(name => !name.startsWith('salt'))).toEqual([])
    expect([...wreck.stores.values()].flatMap(entries => [...entries.keys()])).toEqual([])
    await createFirstWallet(vault, NEW_PIN)
    expect(await opensWith(wreck, NEW_PIN)).toBe(true)
  }
  const hasWallet = (phone: TestPhone) => (phone.stores.get('user_encrypted_storage_V2')?.size ?? 0) > 0

  it('a first wallet opens with its PIN, or onboarding starts afresh', async () => {
    const kills = await killAtEveryWrite(
      new TestPhone(),
      async phone => createFirstWallet(await start(phone), PIN),
      async wreck => {
        if (hasWallet(wreck)) expect(await opensWith(wreck, PIN)).toBe(true)
        else await startsAfresh(wreck)
      },
    )
    expect(kills).toBeGreaterThan(6)
  })

  it('a changed PIN leaves a wallet that the old or the new PIN opens, for good', async () => {
    const kills = await killAtEveryWrite(
      withPin,
      async phone => {
        const { applicationSecurity } = await start(phone)
        await applicationSecurity.unlock(PIN)
        expect(await applicationSecurity.updateSecurityMethod(PIN, NEW_PIN)).toBe(true)
      },
      async wreck => {
        const pinCode = (await opensWith(wreck, PIN)) ? PIN : NEW_PIN
        expect(await opensWith(wreck, pinCode)).toBe(true)
        expect(wreck.keychainItems.has('BACKUP_KEY_STORAGE')).toBe(false)
        const { applicationSecurity } = await start(wreck)
        await applicationSecurity.unlock(pinCode)
        expect(await applicationSecurity.updateSecurityMethod(pinCode, '999999')).toBe(true)
        expect(await opensWith(wreck, '999999')).toBe(true)
      },
    )
    expect(kills).toBeGreaterThan(5)
  })

  it('a restore that is cut short is made up for by the next unlock', async () => {
    const broken = new TestPhone(withPin)
    const vault = await start(broken)
    await broken.run(() => vault.applicationSecurity.updateSecurityMethod(PIN, NEW_PIN), 5)
    expect(broken.keychainItems.has('BACKUP_KEY_STORAGE')).toBe(true)
    await killAtEveryWrite(
      broken,
      async phone => (await start(phone)).applicationSecurity.unlock(PIN),
      async wreck => expect(await opensWith(wreck, PIN)).toBe(true),
    )
  })

  it('a move to biometrics leaves the PIN or the biometrics in force, never neither', async () => {
    const seen = new Set<string>()
    await killAtEveryWrite(
      withPin,
      async phone => {
        const { applicationSecurity } = await start(phone)
        await applicationSecurity.unlock(PIN)
        expect(await applicationSecurity.updateSecurityMethod(PIN)).toBe(true)
      },
      async wreck => {
        const vault = await start(wreck)
        const { securityType } = vault.applicationSecurity.getState()
        seen.add(securityType)
        if (securityType === SECRET) {
          expect(await opensWith(wreck, PIN)).toBe(true)
          return
        }
        expect(await readWallet(vault)).toEqual(SECRET_OF_WALLET)
        expect([...wreck.keychainItems.keys()].sort()).toEqual([
          'BIOMETRIC_KEY_STORAGE',
          'WALLET_BIOMETRIC_KEY_STORAGE',
          'salt',
          'salt_and_iv',
        ])
      },
    )
    expect([...seen]).toEqual([SECRET, BIOMETRIC])
  })

  it.each([
    ['PIN', () => withPin, PIN],
    ['biometric', () => withBiometrics, undefined],
  ])('a reset of a %s wallet is complete, or has not begun', async (_, before, pinCode) => {
    let isReset = false
    await killAtEveryWrite(
      before(),
      async phone => {
        const { applicationSecurity } = await start(phone)
        if (pinCode) await applicationSecurity.unlock(pinCode)
        await applicationSecurity.resetApplication()
      },
      async wreck => {
        if (!hasWallet(wreck)) {
          isReset = true
          await startsAfresh(wreck)
        } else if (pinCode) {
          expect(await opensWith(wreck, pinCode)).toBe(true)
        } else {
          expect(await readWallet(await start(wreck))).toEqual(SECRET_OF_WALLET)
        }
      },
    )
    expect(isReset).toBe(true)
  })
})

describe('what a phone refuses', () => {
  it.each(['BACKUP_KEY_STORAGE', 'ENCRYPTION_KEY_STORAGE', 'SecurityStore', 'user_encrypted_storage_V2'])(
    'nothing of a first wallet stays when %s fails',
    async refused => {
      const phone = new TestPhone()
      const vault = await start(phone)
      phone.refuses = name => name === refused
      const memory = { devices: [] }
      await expect(createFirstWallet(vault, PIN, memory)).rejects.toThrow()
      expect(memory.devices).toEqual([])
      const { walletStatus, stateStore, securityType } = vault.applicationSecurity.getState()
      expect([walletStatus, stateStore?.instance.id, securityType]).toEqual([
        FIRST_TIME_ACCESS,
        'onboarding_storage',
        SecurityLevelType.NONE,
      ])
      phone.refuses = () => false
      await createFirstWallet(vault, NEW_PIN)
      expect(await opensWith(phone, NEW_PIN)).toBe(true)
    },
  )

  it.each([
    [NEW_PIN, 'WALLET_ENCRYPTION_KEY_STORAGE'],
    [NEW_PIN, 'ENCRYPTION_KEY_STORAGE'],
    [undefined, 'BIOMETRIC_KEY_STORAGE'],
    [undefined, 'SecurityStore'],
  ])('a change (new PIN: %s) that fails at %s leaves the old PIN in force', async (newPin, refused) => {
    const phone = new TestPhone(withPin)
    const { applicationSecurity } = await start(phone)
    await applicationSecurity.unlock(PIN)
    let refusals = 1
    phone.refuses = name => name === refused && refusals-- > 0
    expect(await applicationSecurity.updateSecurityMethod(PIN, newPin)).toBe(false)
    expect(applicationSecurity.getState().securityType).toBe(SECRET)
    expect([...phone.keychainItems.keys()].sort()).toEqual([...withPin.keychainItems.keys()].sort())
    expect(await opensWith(phone, PIN)).toBe(true)
  })

  it('changes nothing for a wrong current PIN', async () => {
    const phone = new TestPhone(withPin)
    const { applicationSecurity } = await start(phone)
    expect(await applicationSecurity.updateSecurityMethod('000000', NEW_PIN)).toBe(false)
    expect(phone.keychainItems).toEqual(withPin.keychainItems)
  })

  it('a reset goes on after a failed step and reports it', async () => {
    const phone = new TestPhone(withPin)
    const { applicationSecurity } = await start(phone)
    phone.refuses = name => name === 'onboarding_storage' || name === 'BACKUP_KEY_STORAGE'
    await expect(applicationSecurity.resetApplication()).rejects.toThrow('Refused')
    expect(applicationSecurity.getState().walletStatus).toBe(FIRST_TIME_ACCESS)
    expect([...phone.keychainItems.keys()]).toEqual(['salt', 'salt_and_iv'])
  })
})

describe('the gate', () => {
  it('never touches a wallet of the previous storage scheme', async () => {
    const phone = new TestPhone(withPin)
    phone.stores.set('user_encrypted_storage', new Map([[ROOT_ENTRY, '{}']]))
    const { applicationSecurity } = await start(phone)
    expect(applicationSecurity.getState().walletStatus).toBe(MIGRATING)
    expect(chooseView(applicationSecurity.getState())).toBe('upgrade')
    expect(phone.writes).toBe(0)
  })

  it('makes no keys and moves no state while a wallet exists', async () => {
    const phone = new TestPhone(withPin)
    const vault = await start(phone)
    const { migrateOnboarding, unlock } = vault.applicationSecurity
    for (const step of [() => unlock(PIN), () => {}]) {
      await expect(migrateOnboarding(SECRET, NEW_PIN, () => {})).rejects.toThrow('A wallet exists already')
      await step()
    }
    expect(phone.keychainItems).toEqual(withPin.keychainItems)
  })

  it('judges every PIN by itself, however fast they come', async () => {
    const { applicationSecurity, StorageEncryptionKeyHelper } = await start(new TestPhone(withPin))
    const results = await Promise.allSettled(
      ['111111', PIN, '222222'].map(pin => applicationSecurity.unlock(pin)),
    )
    expect(results.map(({ status }) => status)).toEqual(['rejected', 'fulfilled', 'rejected'])
    expect(applicationSecurity.getState().walletStatus).toBe(UNLOCKED)
    expect(await StorageEncryptionKeyHelper.validatePinCode({ pinCode: PIN })).toBe(true)
    expect(await StorageEncryptionKeyHelper.validatePinCode({ pinCode: NEW_PIN })).toBe(false)
  })

  it.each([
    ['lost', undefined],
    ['damaged', 'salt:ab'],
  ])('a %s salt is a missing key, and only a new wallet gets another one', async (_, text) => {
    for (const before of [withPin, withBiometrics]) {
      const phone = new TestPhone(before)
      const whole = phone.keychainItems.get('salt_and_iv') ?? ''
      phone.keychainItems.delete('salt_and_iv')
      if (text) phone.keychainItems.set('salt_and_iv', text)
      const vault = await start(phone)
      const { applicationSecurity } = vault
      if (before === withPin) await expect(applicationSecurity.unlock(PIN)).rejects.toThrow()
      expect(applicationSecurity.getState()).toMatchObject({ walletStatus: LOCKED, problem: 'key-missing' })
      expect(phone.keychainItems.get('salt_and_iv')).toBe(text)

      const healed = new TestPhone(phone)
      healed.keychainItems.set('salt_and_iv', whole)
      if (before === withPin) expect(await opensWith(healed, PIN)).toBe(true)
      else expect(await readWallet(await start(healed))).toEqual(SECRET_OF_WALLET)

      await applicationSecurity.resetApplication()
      await createFirstWallet(vault, NEW_PIN)
      expect(await opensWith(phone, NEW_PIN)).toBe(true)
      expect(phone.keychainItems.get('salt_and_iv')).toContain(phone.keychainItems.get('salt'))
    }
  })

  it('asks again after a cancelled prompt only when the user wants it', async () => {
    const phone = new TestPhone(withBiometrics)
    phone.answer = 'cancelled'
    const { applicationSecurity } = await start(phone)
    expect(applicationSecurity.getState()).toMatchObject({
      walletStatus: LOCKED,
      problem: 'biometrics-cancelled',
    })
    await applicationSecurity.setAppState(AppStateType.INACTIVE)
    await applicationSecurity.setAppState(AppStateType.ACTIVE)
    expect(phone.prompts).toBe(1)
    phone.answer = 'accept'
    await applicationSecurity.retryUnlock()
    expect(applicationSecurity.getState()).toMatchObject({ walletStatus: UNLOCKED, problem: undefined })
  })

  it('is blocked exactly while the biometrics it needs are missing', async () => {
    const phone = new TestPhone(withBiometrics)
    const { applicationSecurity } = await start(phone, NO_BIOMETRICS)
    expect(chooseView(applicationSecurity.getState())).toBe('blocked')
    expect(phone.prompts).toBe(0)
    await applicationSecurity.setBiometrics(ENROLLED)
    expect(applicationSecurity.getState()).toMatchObject({ walletStatus: UNLOCKED, isBlocked: false })
  })

  it('offers a way out when the keys are gone, and tells a lost method from the keys', async () => {
    for (const before of [withPin, withBiometrics]) {
      const phone = new TestPhone(before)
      phone.stores.get('SecurityStore')?.clear()
      const { applicationSecurity } = await start(phone)
      expect(applicationSecurity.getState().securityType).toBe(before === withPin ? SECRET : BIOMETRIC)

      const robbed = new TestPhone(before)
      for (const name of ['ENCRYPTION_KEY_STORAGE', 'BIOMETRIC_KEY_STORAGE'])
        robbed.keychainItems.delete(name)
      robbed.stores.set('default', new Map([['query-cache', 'old balances']]))
      robbed.stores.set('image_storage', new Map([['tab:1', 'a page']]))
      const vault = await start(robbed)
      expect(vault.applicationSecurity.getState().problem).toBe('key-missing')
      await vault.applicationSecurity.resetApplication()
      expect(robbed.stores.get('default')?.size).toBe(0)
      expect(robbed.stores.get('image_storage')?.size).toBe(0)
      await createFirstWallet(vault, PIN)
      expect(await opensWith(robbed, PIN)).toBe(true)
    }
  })

  it('calls no PIN wrong when the phone can read none of its keys', async () => {
    const { platform } = new TestPhone(withPin)
    const keychain = { ...platform.keychain }
    const { applicationSecurity } = createVault({ ...platform, keychain })
    await applicationSecurity.setBiometrics(ENROLLED)
    await applicationSecurity.setAppState(AppStateType.ACTIVE)
    keychain.get = () => Promise.reject(new Error('No such key in this phone'))
    await expect(applicationSecurity.unlock(PIN)).rejects.toThrow()
    expect(chooseView(applicationSecurity.getState())).toBe('problem')
    keychain.get = platform.keychain.get
    await applicationSecurity.retryUnlock()
    expect(chooseView(applicationSecurity.getState())).toBe('pin')
    await expect(applicationSecurity.unlock(NEW_PIN)).rejects.toThrow()
    expect(chooseView(applicationSecurity.getState())).toBe('pin')
    await applicationSecurity.unlock(PIN)
  })

  it('stores what is in memory before it locks or goes offline, and nothing afterwards', async () => {
    const { applicationSecurity } = await start(new TestPhone(withPin))
    const calls: string[] = []
    const tell = (call: string) => () => void calls.push(call)
    const owner = {
      save: tell('save'),
      flush: tell('flush'),
      stop: tell('stop'),
      close: tell('close'),
      clear: () => {},
    }
    applicationSecurity.setOnline(true)
    applicationSecurity.lockApplication()
    expect(applicationSecurity.getState().walletStatus).toBe(LOCKED)
    await applicationSecurity.unlock(PIN)
    applicationSecurity.attachStateOwner(owner)
    const { session } = applicationSecurity.getState()
    applicationSecurity.setOnline(undefined)
    expect(chooseView(applicationSecurity.getState())).toBe('offline')
    expect(applicationSecurity.getState().session).toBeGreaterThan(session)
    expect(calls).toEqual(['save', 'stop'])

    applicationSecurity.triggerAutoLock()
    expect(applicationSecurity.getState().walletStatus).toBe(UNLOCKED)
    await applicationSecurity.setAppState(AppStateType.BACKGROUND)
    applicationSecurity.triggerAutoLock()
    expect(calls).toEqual(['save', 'stop', 'close'])
    expect(applicationSecurity.getState()).toMatchObject({
      walletStatus: NOT_INITIALISED,
      stateStore: undefined,
      images: undefined,
    })
    await applicationSecurity.setAppState(AppStateType.ACTIVE)
    expect(chooseView(applicationSecurity.getState())).toBe('pin')
  })
})
