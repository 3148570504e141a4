import { describe, expect, it, vi } from 'vitest'
import { HDNode } from '@/chainkit/hdNode'
import { bytesToHex } from '@/chainkit/hex'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { AuthenticationFailure } from '@/platform/authenticationFailure'
import { UnwritableItemError } from '@/security/Keychain'
import { TestPhone } from '@/security/testing/TestPhone'
import { addAccount } from '@/store/slices/accountSlice'
import { watched } from '@/store/testing/fixtures'
import {
  DEVICE_CREATION_ERRORS,
  DEVICE_TYPE,
  DerivationPath,
  IMPORT_TYPE,
  SecurityLevelType,
  WALLET_STATUS,
} from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { createAttempts, creationErrorText, needsPin } from './attempt'
import type { LocalWalletRequest } from './createDevice'
import { addLedgerWallet, addWallet, createFirstLedgerWallet, createFirstWallet } from './createWallets'
import { startApplication } from './testing/startApplication'

// The real cost of a derivation is measured elsewhere; here it would only be paid some hundred times.
vi.mock('@/platform/nativeCrypto', async importOriginal => {
  const actual = await importOriginal<typeof import('@/platform/nativeCrypto')>()
  return {
    ...actual,
    scrypt: ((password, salt, options) =>
      actual.scrypt(password, salt, { ...options, N: 2 })) satisfies typeof actual.scrypt,
  }
})

const PIN = '012345'
const WORDS = DEVNET_PHRASE.split(' ')
const KEY = '7582be841ca040aa940fff6c05773129e135623e41acce3e0b8ba520dc1ae26a'
const FRESH: LocalWalletRequest = { derivationPath: DerivationPath.QSK }
const PHRASE = { ...FRESH, importMnemonic: WORDS, importType: IMPORT_TYPE.MNEMONIC }
const PRIVATE_KEY = { ...FRESH, privateKey: KEY, importType: IMPORT_TYPE.PRIVATE_KEY }

/** Whoever opens the phone anew finds this wallet, with its secret. */
async function readFirstWallet(phone: TestPhone, pinCode?: string) {
  const { vault, store, security } = await startApplication(new TestPhone(phone), pinCode)
  expect(security.getState().walletStatus).toBe(WALLET_STATUS.UNLOCKED)
  const { devices, accounts } = store.getState()
  const secret = await vault.WalletEncryptionKeyHelper.decryptWallet({
    encryptedWallet: devices[0]?.wallet ?? '',
    pinCode,
  })
  return { devices, accounts, secret }
}

const protectedItems = (phone: TestPhone) =>
  [...phone.keychainItems.keys()].filter(name => !name.startsWith('salt'))

describe('the first wallet', () => {
  it.each([
    ['a PIN', PIN],
    ['biometrics', undefined],
  ])('is new, and there after a restart, under %s', async (_, pin) => {
    const phone = new TestPhone()
    const { dependencies, events } = await startApplication(phone)
    await createFirstWallet(dependencies, FRESH, pin)
    const { devices, accounts, secret } = await readFirstWallet(phone, pin)
    expect(secret.mnemonic).toHaveLength(12)
    expect(devices).toMatchObject([
      { alias: 'Wallet 1', index: 0, position: 0, isBuckedUp: false, isBackedUpManual: false },
    ])
    expect(accounts.accounts).toMatchObject([{ alias: 'Account 1', index: 0, visible: true }])
    expect(accounts.selectedAccount).toBe(accounts.accounts[0]?.address)
    expect(events).toEqual(['WALLET_ADD_LOCAL_SUCCESS', 'WALLET_GENERATION', 'ONBOARDING_SUCCESS'])
  })

  it('is the private key when a request holds a phrase too', async () => {
    const phone = new TestPhone()
    const { dependencies } = await startApplication(phone)
    await createFirstWallet(dependencies, { ...PHRASE, ...PRIVATE_KEY }, PIN)
    const { devices, accounts, secret } = await readFirstWallet(phone, PIN)
    expect(secret).toMatchObject({ privateKey: `0x${KEY}` })
    expect(secret.mnemonic).toBeUndefined()
    expect(devices[0]?.type).toBe(DEVICE_TYPE.LOCAL_PRIVATE_KEY)
    expect(accounts.accounts).toMatchObject([{ alias: 'Root Account', index: -1 }])
  })

  it('opens, or onboarding starts afresh, after a kill at any write', async () => {
    const endings = new Set<string>()
    for (let kills = 1; ; kills++) {
      const phone = new TestPhone()
      const { dependencies } = await startApplication(phone)
      const ending = await phone.run(() => createFirstWallet(dependencies, PHRASE, PIN), kills)
      const wreck = new TestPhone(phone)
      if (phone.stores.get('user_encrypted_storage_V2')?.size) {
        expect((await readFirstWallet(wreck, PIN)).secret.mnemonic).toEqual(WORDS)
        endings.add('opens')
      } else {
        const next = await startApplication(wreck)
        expect(next.store.getState().devices).toEqual([])
        await createFirstWallet(next.dependencies, PHRASE, PIN)
        endings.add('afresh')
      }
      if (ending === 'ended') break
    }
    expect([...endings]).toEqual(['afresh', 'opens'])
  })

  it.each([
    ['WALLET_ENCRYPTION_KEY_STORAGE', PIN],
    ['ENCRYPTION_KEY_STORAGE', PIN],
    ['SecurityStore', PIN],
    ['user_encrypted_storage_V2', PIN],
    ['BIOMETRIC_KEY_STORAGE', undefined],
  ])('leaves nothing when %s fails, and the next try works', async (refused, pin) => {
    const phone = new TestPhone()
    const { dependencies, store, security, events } = await startApplication(phone)
    phone.refuses = name => name === refused
    await expect(createFirstWallet(dependencies, PHRASE, pin)).rejects.toThrow()
    phone.refuses = () => false
    expect(events).toEqual(['WALLET_ADD_LOCAL_ERROR', 'ONBOARDING_FAILED'])
    expect(store.getState().devices).toEqual([])
    expect(store.getState().accounts).toEqual({ accounts: [], selectedAccount: undefined })
    expect(security.getState()).toMatchObject({
      walletStatus: WALLET_STATUS.FIRST_TIME_ACCESS,
      securityType: SecurityLevelType.NONE,
    })
    await createFirstWallet(dependencies, PHRASE, PIN)
    expect((await readFirstWallet(phone, PIN)).secret.mnemonic).toEqual(WORDS)
  })

  it('is the first of two made at once, and is whole beside a reset', async () => {
    const phone = new TestPhone()
    const { dependencies, security } = await startApplication(phone)
    const both = await Promise.allSettled([
      createFirstWallet(dependencies, PHRASE, PIN),
      createFirstWallet(dependencies, PRIVATE_KEY, '999999'),
    ])
    expect(both.map(({ status }) => status)).toEqual(['fulfilled', 'rejected'])
    expect((await readFirstWallet(phone, PIN)).secret.mnemonic).toEqual(WORDS)

    await Promise.all([security.resetApplication(), createFirstWallet(dependencies, PRIVATE_KEY, PIN)])
    const { secret, devices } = await readFirstWallet(phone, PIN)
    expect([secret.privateKey, devices.length]).toEqual([`0x${KEY}`, 1])
  })

  it('leaves nothing when the prompt is cancelled, or the application goes offline meanwhile', async () => {
    const phone = new TestPhone()
    const { dependencies, store, security } = await startApplication(phone)
    phone.answer = 'cancelled'
    await expect(createFirstWallet(dependencies, FRESH)).rejects.toMatchObject({ reason: 'cancelled' })
    expect(protectedItems(phone)).toEqual([])

    const creation = createFirstWallet(dependencies, FRESH, PIN)
    security.setOnline(false)
    security.setOnline(true)
    await expect(creation).rejects.toThrow(DEVICE_CREATION_ERRORS.UNKNOWN_ERROR)
    expect(protectedItems(phone)).toEqual([])
    expect(store.getState().devices).toEqual([])
    expect(security.getState().walletStatus).toBe(WALLET_STATUS.FIRST_TIME_ACCESS)
  })
})

describe('a further wallet', () => {
  async function withFirstWallet(request: LocalWalletRequest = FRESH) {
    const phone = new TestPhone()
    const application = await startApplication(phone)
    await createFirstWallet(application.dependencies, request, PIN)
    return { phone, ...application }
  }

  it('is stored under the same key, and its account becomes the selected one', async () => {
    const { phone, dependencies, store, state } = await withFirstWallet()
    await addWallet(dependencies, PHRASE, PIN)
    const { accounts, devices } = store.getState()
    expect(devices.map(({ alias }) => alias)).toEqual(['Wallet 1', 'Wallet 2'])
    expect(accounts.selectedAccount).toBe(accounts.accounts[1]?.address)
    state.flush()
    const { vault, store: reopened } = await startApplication(new TestPhone(phone), PIN)
    const encryptedWallet = reopened.getState().devices[1]?.wallet ?? ''
    const secret = await vault.WalletEncryptionKeyHelper.decryptWallet({ encryptedWallet, pinCode: PIN })
    expect(secret.mnemonic).toEqual(WORDS)
  })

  it('never touches the key of the wallets that are there', async () => {
    const { phone, dependencies } = await withFirstWallet(PHRASE)
    await expect(createFirstWallet(dependencies, FRESH, PIN)).rejects.toThrow('A wallet exists already')
    await expect(addWallet(dependencies, FRESH, '999999')).rejects.toThrow()
    const { secret, devices } = await readFirstWallet(phone, PIN)
    expect([secret.mnemonic, devices.length]).toEqual([WORDS, 1])
  })

  it('is refused when its root or its first account is held already', async () => {
    const { dependencies, store } = await withFirstWallet(PHRASE)
    const [root] = store.getState().devices
    const duplicate = DEVICE_CREATION_ERRORS.ADDRESS_EXISTS
    await expect(addWallet(dependencies, PHRASE, PIN)).rejects.toThrow(duplicate)

    await addWallet(dependencies, PRIVATE_KEY, PIN)
    const key = { ...PRIVATE_KEY, privateKey: `0x${KEY.toUpperCase()}` }
    await expect(addWallet(dependencies, key, PIN)).rejects.toThrow(duplicate)

    const other = await withFirstWallet()
    const address = AddressUtils.getAddressFromXPub(root!.xPub!, 0)
    other.store.dispatch(addAccount({ ...watched('1'), address, rootAddress: address }))
    await expect(addWallet(other.dependencies, PHRASE, PIN)).rejects.toThrow(duplicate)
    expect(other.store.getState().devices).toHaveLength(1)
  })
})

describe('a Ledger', () => {
  /** With the keys of the development phrase. */
  async function findLedger(accounts: number[]) {
    const { address, publicKey, chainCode } = await HDNode.fromMnemonic(WORDS, DerivationPath.QSK)
    const root = {
      address,
      publicKey: bytesToHex(publicKey).slice(2),
      chainCode: bytesToHex(chainCode).slice(2),
    }
    return { deviceId: 'id', alias: 'Nano', accounts, rootAccount: root }
  }

  it('is a first wallet like others: whole after a restart, or not there', async () => {
    const phone = new TestPhone()
    const { dependencies, store, events } = await startApplication(phone)
    const ledger = await findLedger([2, 0])
    phone.refuses = name => name === 'user_encrypted_storage_V2'
    await expect(createFirstLedgerWallet(dependencies, ledger, PIN)).rejects.toThrow()
    phone.refuses = () => false
    expect(store.getState().devices).toEqual([])
    expect(events).toEqual(['WALLET_ADD_LEDGER_ERROR', 'ONBOARDING_FAILED'])

    await createFirstLedgerWallet(dependencies, ledger, PIN)
    const { store: reopened } = await startApplication(new TestPhone(phone), PIN)
    expect(reopened.getState().devices).toMatchObject([
      { type: DEVICE_TYPE.LEDGER, alias: 'Nano', deviceId: 'id' },
    ])
    const { accounts } = reopened.getState().accounts
    expect(accounts.map(({ alias, index }) => [alias, index])).toEqual([
      ['Account 3', 2],
      ['Account 1', 0],
    ])
    // Its phone can make keys of its own too.
    await addWallet(dependencies, FRESH, PIN)
  })

  it('is refused when it, or a chosen account, is there already, be it only watched', async () => {
    const { dependencies, store } = await startApplication(new TestPhone())
    await createFirstWallet(dependencies, FRESH, PIN)
    const ledger = await findLedger([1])
    const address = AddressUtils.getAddressFromXPub(ledger.rootAccount, 1)
    store.dispatch(addAccount({ ...watched('1'), address, rootAddress: address }))
    const duplicate = DEVICE_CREATION_ERRORS.ADDRESS_EXISTS
    await expect(addLedgerWallet(dependencies, ledger)).rejects.toThrow(duplicate)
    await addLedgerWallet(dependencies, { ...ledger, accounts: [0] })
    await expect(addLedgerWallet(dependencies, { ...ledger, accounts: [5] })).rejects.toThrow(duplicate)
    expect(store.getState().devices).toHaveLength(2)
  })
})

describe('an attempt', () => {
  it('turns others away until it has ended', async () => {
    const attempt = createAttempts()
    const failures: unknown[] = []
    const report = (failure: unknown) => failures.push(failure)
    const first = attempt(() => Promise.reject('broken'), report)
    expect(await attempt(async () => {}, report)).toBe(false)
    expect(await first).toBe(false)
    expect(await attempt(async () => {}, report)).toBe(true)
    expect(failures).toEqual(['broken'])
  })

  it.each([
    [new AuthenticationFailure('cancelled', ''), undefined, false],
    [new AuthenticationFailure('too-many-attempts', ''), 'ERROR_TOO_MANY_BIOMETRICS_AUTH_ATTEMPTS', false],
    [new AuthenticationFailure('other', 'code 5: no match'), 'ERROR_CREATING_WALLET', true],
    [new AuthenticationFailure('unavailable', ''), 'ERROR_CREATING_WALLET', true],
    [new UnwritableItemError(''), 'ERROR_CREATING_WALLET', true],
    [new Error('Failed to set keychain'), 'ERROR_CREATING_WALLET', false],
  ])('that ends with %s tells the user %s; that a PIN helps: %s', (failure, text, isPinOffered) => {
    expect([creationErrorText(failure), needsPin(failure)]).toEqual([text, isPinOffered])
  })

  it('offers a PIN where biometrics guard nothing, which then makes the wallet', async () => {
    const phone = new TestPhone()
    const { dependencies } = await startApplication(phone)
    phone.answer = 'unavailable'
    const failure = await createFirstWallet(dependencies, PHRASE).catch(cause => cause)
    expect(needsPin(failure)).toBe(true)
    await createFirstWallet(dependencies, PHRASE, PIN)
    expect((await readFirstWallet(phone, PIN)).secret.mnemonic).toEqual(WORDS)
  })
})
