import { createCipheriv, createHash } from 'node:crypto'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { encryptText } from '@/platform/aesCbc'
import {
  AppStateType,
  DEVICE_TYPE,
  type Device,
  SecurityLevelType,
  WALLET_STATUS,
  type WalletSecret,
} from '@/types'
import { CryptoUtils_Legacy } from '@/utils/CryptoUtils_Legacy'
import { PasswordUtils } from '@/utils/PasswordUtils'
import { createVault } from '../createVault'
import { decodeRootEntry, ROOT_ENTRY } from '../rootEntry'
import { TestPhone } from '../testing/TestPhone'
import { MigrationToSecurity_v2 } from './MigrationToSecurity_v2'
import { upgradeSecurityToV2 } from './upgradeSecurityToV2'
import { type OldWalletContent, writeOldWallet } from './writeOldWallet'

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
const WALLET_ITEM = 'WALLET_ENCRYPTION_KEY_STORAGE'
const STORAGE_ITEM = 'ENCRYPTION_KEY_STORAGE'
const BACKUP_ITEM = 'BACKUP_KEY_STORAGE'
const { LOCKED, UNLOCKED, MIGRATING, FIRST_TIME_ACCESS } = WALLET_STATUS
const { LEDGER, LOCAL_MNEMONIC, LOCAL_PRIVATE_KEY } = DEVICE_TYPE

const device = (id: string, type: DEVICE_TYPE): Device => ({
  rootAddress: `0x${id}`,
  alias: id,
  type,
  index: 0,
  position: 0,
})
const secretOf = (id: string): WalletSecret => ({
  mnemonic: [id, 'words'],
  nonce: 'ab',
  rootAddress: `0x${id}`,
})
const phraseWallet = (id: string) => ({ device: device(id, LOCAL_MNEMONIC), secret: secretOf(id) })
const ledger = { device: device('ledger', LEDGER) }
const WALLETS = [phraseWallet('one'), ledger, phraseWallet('two')]

async function oldPhone(content: OldWalletContent) {
  const phone = new TestPhone()
  await writeOldWallet(phone.platform, content)
  return phone
}

async function start(phone: Pick<TestPhone, 'platform'>) {
  const vault = createVault(phone.platform)
  await vault.applicationSecurity.setBiometrics({
    currentSecurityLevel: SecurityLevelType.BIOMETRIC,
    isDeviceEnrolled: true,
    isHardwareAvailable: true,
    accessControl: true,
  })
  await vault.applicationSecurity.setAppState(AppStateType.ACTIVE)
  return vault
}

const upgrade = ({ applicationSecurity }: Awaited<ReturnType<typeof start>>, pinCode?: string) =>
  applicationSecurity.upgradeOldWallet(dependencies => upgradeSecurityToV2(dependencies, pinCode))

/** The secrets of all wallets, by way of an ordinary unlock. */
async function readSecrets(
  { applicationSecurity, WalletEncryptionKeyHelper }: Awaited<ReturnType<typeof start>>,
  pinCode?: string,
) {
  if (pinCode) await applicationSecurity.unlock(pinCode)
  await vi.waitFor(() => expect(applicationSecurity.getState().walletStatus).toBe(UNLOCKED))
  const { instance, encryptionKey = '' } = applicationSecurity.getState().stateStore ?? {}
  const { devices } = decodeRootEntry(instance?.getString(ROOT_ENTRY) ?? '', encryptionKey)
  const secrets = []
  for (const { alias, wallet } of devices as Device[]) {
    const secret = wallet
      ? await WalletEncryptionKeyHelper.decryptWallet({ encryptedWallet: wallet, pinCode })
      : undefined
    secrets.push([alias, secret?.mnemonic])
  }
  return secrets
}

const ALL = [
  ['ledger', undefined],
  ['one', ['one', 'words']],
  ['two', ['two', 'words']],
]

it('reads the previous cipher as OpenSSL writes it, for ever', () => {
  const text = '2859f9a560f36e425de4569ef263dd20'
  const key = createHash('sha512').update('saltPIN').digest().subarray(0, 32)
  const cipher = createCipheriv('aes-256-cbc', key, Buffer.alloc(16))
  expect(cipher.update('{"a":"é"}', 'utf8', 'hex') + cipher.final('hex')).toBe(text)
  expect(CryptoUtils_Legacy.decrypt(text, 'PIN', 'salt')).toEqual({ a: 'é' })
  expect(() => CryptoUtils_Legacy.decrypt(text, 'PIN')).toThrow('Could not decrypt with this password')
})

describe.each([
  ['a PIN', PIN],
  ['biometrics', undefined],
])('an old wallet under %s', (_, pinCode) => {
  let before: TestPhone
  beforeEach(async () => {
    before = await oldPhone({ pinCode, wallets: WALLETS, slices: { accounts: { of: 'mine' } } })
  })

  it('keeps the other slices as they are stored, damaged ones too, and asks its owner no more than needed', async () => {
    const store = before.stores.get('user_encrypted_storage')
    const root = JSON.parse(store?.get(ROOT_ENTRY) ?? '')
    store?.set(ROOT_ENTRY, JSON.stringify({ ...root, browser: 'damaged' }))
    const vault = await start(before)
    await upgrade(vault, pinCode)
    const { accounts, browser } = JSON.parse(
      before.stores.get('user_encrypted_storage_V2')?.get(ROOT_ENTRY) ?? '',
    )
    expect([accounts, browser]).toEqual([root.accounts, 'damaged'])
    if (!pinCode)
      await vi.waitFor(() => expect(vault.applicationSecurity.getState().walletStatus).toBe(UNLOCKED))
    expect(before.prompts).toBe(pinCode ? 0 : 2)
  })

  it('is not taken for an earlier one, whose backup item was left', async () => {
    const keys = { wallet: { walletKey: 'a' }, storage: { stateKey: 'b', images: 'c', metadata: 'd' } }
    const key = PasswordUtils.hash(PIN, before.keychainItems.get('salt'))
    const stale = encryptText(JSON.stringify(keys), key, PasswordUtils.getIV())
    before.keychainItems.set(BACKUP_ITEM, stale)
    before.stores.get('SecurityStore')?.clear()
    const vault = await start(before)
    const method = pinCode ? SecurityLevelType.SECRET : SecurityLevelType.BIOMETRIC
    expect(vault.applicationSecurity.getState().securityType).toBe(method)
    await upgrade(vault, pinCode)
    expect(await readSecrets(vault, pinCode)).toEqual(ALL)
    expect(before.keychainItems.has(BACKUP_ITEM)).toBe(false)
  })
})

/** A kill in the middle of a change of PIN or method, under the previous scheme, leaves a backup of the keys. */
function cutChangeShort(phone: TestPhone, left: (sealed: (pinCode: string) => OldItems) => OldItems) {
  const { keychainItems } = phone
  const salt = keychainItems.get('salt')
  const open = (name: string) => CryptoUtils_Legacy.decrypt(keychainItems.get(name) ?? '', PIN, salt)
  const keys = { wallet: open(WALLET_ITEM), storage: open(STORAGE_ITEM) }
  const seal = (value: unknown, pinCode: string) =>
    encryptText(JSON.stringify(value), PasswordUtils.hash(pinCode, salt), PasswordUtils.getIV())
  keychainItems.set(BACKUP_ITEM, seal(keys, PIN))
  const items = left(pinCode => ({
    wallet: seal(keys.wallet, pinCode),
    storage: seal(keys.storage, pinCode),
  }))
  for (const [name, text] of [
    [WALLET_ITEM, items.wallet],
    [STORAGE_ITEM, items.storage],
    ['WALLET_BIOMETRIC_KEY_STORAGE', items.isBiometric && JSON.stringify(keys.wallet)],
    ['BIOMETRIC_KEY_STORAGE', items.isBiometric && JSON.stringify(keys.storage)],
  ] as const) {
    if (text) keychainItems.set(name, text)
    else keychainItems.delete(name)
  }
}

interface OldItems {
  wallet?: string
  storage?: string
  isBiometric?: boolean
}

const OTHER_PIN = '543210'

describe('two attempts, each killed at any write, lose nothing', () => {
  it.each<[string, string | undefined, Parameters<typeof cutChangeShort>[1]?]>([
    ['of a wallet under a PIN', PIN],
    ['of a wallet behind biometrics', undefined],
    ['with a backup of the keys beside them', PIN, sealed => sealed(PIN)],
    ['with the storage keys and the backup', PIN, sealed => ({ storage: sealed(PIN).storage })],
    ['with the backup alone', PIN, () => ({})],
    [
      'with the wallet key under another PIN',
      PIN,
      sealed => ({ ...sealed(PIN), wallet: sealed(OTHER_PIN).wallet }),
    ],
    ['with only the wallet key, under another PIN', PIN, sealed => ({ wallet: sealed(OTHER_PIN).wallet })],
    ['with all keys under another PIN, by the old one', PIN, sealed => sealed(OTHER_PIN)],
    ['with all keys under another PIN, by the new one', OTHER_PIN, sealed => sealed(OTHER_PIN)],
    ['with all keys behind biometrics already', PIN, () => ({ isBiometric: true })],
  ])('%s', async (_, pinCode, left) => {
    const before = await oldPhone({ pinCode: pinCode && PIN, wallets: WALLETS })
    if (left) cutChangeShort(before, left)
    const seen = new Set<string>()

    async function attempt(from: TestPhone, next: (wreck: TestPhone) => Promise<void>) {
      for (let kills = 1; ; kills++) {
        const phone = new TestPhone(from)
        const vault = await start(phone)
        const { walletStatus } = vault.applicationSecurity.getState()
        seen.add(walletStatus)
        if (walletStatus !== MIGRATING) return next(phone)
        const ending = await phone.run(() => upgrade(vault, pinCode), kills)
        await next(new TestPhone(phone))
        if (ending === 'ended') return
      }
    }
    await attempt(before, first =>
      attempt(first, async second => {
        const vault = await start(second)
        if (vault.applicationSecurity.getState().walletStatus === MIGRATING) await upgrade(vault, pinCode)
        expect(await readSecrets(vault, pinCode)).toEqual(ALL)
        expect(second.stores.get('user_encrypted_storage')?.size).toBe(0)
        expect(second.keychainItems.has(BACKUP_ITEM)).toBe(false)
      }),
    )
    expect([...seen]).toEqual([MIGRATING, pinCode ? LOCKED : UNLOCKED])
  })
})

it('changes nothing for a wrong PIN, or when no wallet opens', async () => {
  const phone = await oldPhone({ pinCode: PIN, wallets: WALLETS })
  const vault = await start(phone)
  const writes = phone.writes
  await expect(upgrade(vault, '999999')).rejects.toMatchObject({ name: 'WrongPinError' })
  expect(phone.writes).toBe(writes)
  expect(vault.applicationSecurity.getState().walletStatus).toBe(MIGRATING)

  const damaged = await oldPhone({
    pinCode: PIN,
    wallets: [{ device: { ...device('one', LOCAL_MNEMONIC), wallet: '00' } }],
  })
  const { applicationSecurity } = await start(damaged)
  // An empty list of phrases would pass for an answer.
  await expect(
    applicationSecurity.readOldWallet(given => MigrationToSecurity_v2.getMnemonicsFromStorage(given, PIN)),
  ).rejects.toThrow('No phrase can be read')
  await expect(upgrade(await start(damaged), PIN)).rejects.toThrow('No wallet opens')
  expect(damaged.stores.get('user_encrypted_storage')?.size).toBe(1)
})

it('upgrades once, however often it is asked', async () => {
  const vault = await start(await oldPhone({ wallets: WALLETS }))
  const both = await Promise.allSettled([upgrade(vault), upgrade(vault)])
  expect(both.map(({ status }) => status)).toEqual(['fulfilled', 'rejected'])
})

it.each([
  ['a reset', FIRST_TIME_ACCESS],
  ['the user’s leaving', UNLOCKED],
])('keys that wait for the first unlock don’t outlive %s', async (way, status) => {
  const phone = await oldPhone({ wallets: WALLETS })
  const { applicationSecurity } = await start(phone)
  await applicationSecurity.setAppState(AppStateType.INACTIVE)
  await applicationSecurity.upgradeOldWallet(dependencies => upgradeSecurityToV2(dependencies))
  const { prompts } = phone
  if (way === 'a reset') await applicationSecurity.resetApplication()
  else await applicationSecurity.setAppState(AppStateType.BACKGROUND)
  await applicationSecurity.setAppState(AppStateType.ACTIVE)
  expect(applicationSecurity.getState().walletStatus).toBe(status)
  if (status === UNLOCKED) expect(phone.prompts).toBe(prompts + 1)
  else await expect(applicationSecurity.unlock()).rejects.toThrow('No key found')
})

it('tells lost keys from a wrong PIN', async () => {
  const phone = await oldPhone({ pinCode: PIN, wallets: WALLETS })
  const vault = await start(phone)
  for (const name of phone.keychainItems.keys()) {
    if (!name.startsWith('salt')) phone.keychainItems.delete(name)
  }
  await expect(upgrade(vault, PIN)).rejects.toMatchObject({ name: 'MissingKeyError' })
})

it('without any key left, only a reset helps; with one, or an unreadable keychain, the owner may only try again', async () => {
  const before = await oldPhone({ pinCode: PIN, wallets: WALLETS })
  const items = [...before.keychainItems].filter(([name]) => !name.startsWith('salt'))
  for (const [name] of items) before.keychainItems.delete(name)
  const problemOf = async (phone: TestPhone) => (await start(phone)).applicationSecurity.getState().problem
  expect(await problemOf(before)).toBe('key-missing')

  const half = new TestPhone(before)
  half.keychainItems.set(WALLET_ITEM, 'text')
  expect(await problemOf(half)).toBe('keys-unreadable')

  const { platform } = before
  const fails = async (_: string): Promise<boolean> => Promise.reject(new Error('No answer'))
  const keychain = { ...platform.keychain, has: fails }
  const { applicationSecurity } = await start({ platform: { ...platform, keychain } })
  expect(applicationSecurity.getState().problem).toBe('keys-unreadable')
  keychain.has = platform.keychain.has
  for (const [name, text] of items) before.keychainItems.set(name, text)
  await applicationSecurity.retryUnlock()
  expect(applicationSecurity.getState()).toMatchObject({ walletStatus: MIGRATING, problem: undefined })
})

it('an old store without a state holds no wallet', async () => {
  const phone = new TestPhone()
  phone.platform.openStore('user_encrypted_storage').set('persist:nft', '{}')
  expect((await start(phone)).applicationSecurity.getState().walletStatus).toBe(FIRST_TIME_ACCESS)
})

it.each([
  ['one hardware wallet', [ledger], [true, false, []]],
  ['two hardware wallets', [ledger, ledger], [false, false, []]],
  [
    'one private key',
    [{ device: device('key', LOCAL_PRIVATE_KEY), secret: secretOf('key') }],
    [false, true, []],
  ],
  [
    'a damaged phrase',
    [phraseWallet('one'), { device: { ...device('two', LOCAL_MNEMONIC), wallet: '00' } }],
    [false, false, [['one', 'words'], undefined]],
  ],
])('the phrases of %s', async (_, wallets, expected) => {
  const { applicationSecurity } = await start(await oldPhone({ pinCode: PIN, wallets }))
  const found = await applicationSecurity.readOldWallet(dependencies =>
    MigrationToSecurity_v2.getMnemonicsFromStorage(dependencies, PIN),
  )
  const words = found.localWallets.map(({ mnemonic }) => mnemonic)
  expect([found.isOnlyLedger, found.inOnlyPrivateKey, words]).toEqual(expected)
})
