/*
 * Holds the wallet helpers against ethers, which derives the same keys and addresses on its own. A
 * phrase or a private key goes through DeviceUtils, which gives a wallet with the secret and a
 * device with the public part; AccountUtils then makes accounts from the device alone. The rest
 * covers the numbering and naming of accounts and the slow-device check, whose memory figures come
 * from a mock.
 */
import { HDNodeWallet, Wallet } from 'ethers'
import { describe, expect, it, vi } from 'vitest'
import { getDeviceMemory } from '@/platform/deviceInfo'
import { DEVICE_TYPE, DerivationPath, IMPORT_TYPE } from '@/types'
import { AccountUtils } from './AccountUtils'
import { AddressUtils } from './AddressUtils'
import { DeviceUtils } from './DeviceUtils'

// Vitest hoists this above the imports, so the real platform module is not loaded. Until a test
// sets a value, the mock returns undefined.
vi.mock('@/platform/deviceInfo', () => ({ getDeviceMemory: vi.fn() }))

const PHRASES = [
  `${'abandon '.repeat(11)}about`,
  'legal winner thank year wave sausage worth useful legal winner thank yellow',
  `${'abandon '.repeat(23)}art`,
]
const KEY = '7a28b5ba57c53603b0b07b56bba752f7784bf506fa95edc395f5cf6c7514fe9d'
const { generateDeviceForMnemonic, generateDeviceForPrivateKey, isSlowDevice } = DeviceUtils

describe('wallets from a phrase', () => {
  // Three phrases, two of 12 words and one of 24, times two paths make six cases.
  it.each(
    PHRASES.flatMap(phrase => [DerivationPath.QSK, DerivationPath.ETH].map(path => ({ phrase, path }))),
  )('has the addresses that another library derives: $phrase, $path', async ({ phrase, path }) => {
    const { wallet, device } = await generateDeviceForMnemonic(phrase.split(' '), 0, 'Wallet 1', path)
    const expected = HDNodeWallet.fromPhrase(phrase, '', path)
    expect(device.rootAddress).toBe(expected.address.toLowerCase())
    // ethers writes a 0x prefix, while the device keeps both parts of the extended public key
    // without it.
    expect(device.xPub).toEqual({
      publicKey: expected.publicKey.slice(2),
      chainCode: expected.chainCode.slice(2),
    })
    expect(wallet).toMatchObject({
      mnemonic: phrase.split(' '),
      derivationPath: path,
      rootAddress: device.rootAddress,
    })
    // Accounts are direct children of the node at the path, and the device's public key and chain
    // code are enough to derive them. The index counts from 0, the number in the alias from 1.
    for (const index of [0, 1, 7]) {
      const account = AccountUtils.getAccountForIndex(index, device, index + 1)
      expect(account).toEqual({
        alias: `Account ${index + 1}`,
        address: expected.deriveChild(index).address,
        rootAddress: device.rootAddress,
        index,
        visible: true,
      })
    }
  })

  // A fixed address also catches a mistake that a comparison of two computed values would miss.
  it('gives the published first account of the best-known phrase', async () => {
    const { device } = await generateDeviceForMnemonic(PHRASES[0].split(' '), 0, '', DerivationPath.ETH)
    expect(AccountUtils.getAccountForIndex(0, device, 1).address).toBe(
      '0x9858EfFD232B4033E47d90003D41EC34EcaEda94',
    )
  })

  it('tells how the phrase is backed up, and makes each secret unique', async () => {
    const generate = (type?: IMPORT_TYPE) =>
      generateDeviceForMnemonic(PHRASES[0].split(' '), 2, 'Wallet 3', undefined, type)
    const [fresh, typed, restored] = await Promise.all(
      [undefined, IMPORT_TYPE.MNEMONIC, IMPORT_TYPE.GOOGLE_DRIVE].map(generate),
    )
    // Each pair holds the manual backup first, then the cloud one: a typed phrase counts as
    // written down, a restored one as stored in the drive, a fresh one as neither.
    const flags = [fresh, typed, restored].map(({ device }) => [device.isBackedUpManual, device.isBuckedUp])
    expect(flags).toEqual([
      [false, false],
      [true, false],
      [false, true],
    ])
    // The same phrase gives an equal device each time, so what differs between runs may only be in
    // the wallet: its nonce of 512 hex digits, which is 256 bytes.
    expect((await generate()).device).toEqual(fresh.device)
    expect(fresh.wallet.nonce).toMatch(/^[0-9a-f]{512}$/)
    expect(typed.wallet.nonce).not.toBe(fresh.wallet.nonce)
  })

  it('refuses a phrase with a wrong checksum', async () => {
    // The last word of a phrase carries checksum bits: eleven times 'abandon' is valid with
    // 'about' at the end, but not with a twelfth 'abandon'.
    await expect(generateDeviceForMnemonic(Array(12).fill('abandon'), 0, '')).rejects.toThrow()
  })
})

describe('wallets from a private key', () => {
  it('takes the key in every form', () => {
    // Bare, prefixed, in capitals and with white space around it: each form ends as the same
    // lower-case key with 0x.
    const forms = [KEY, `0x${KEY}`, `0x${KEY.toUpperCase()}`, ` ${KEY}\n`]
    const made = forms.map(form => generateDeviceForPrivateKey(form, 0, 'Wallet 1'))
    for (const { device, wallet } of made) {
      expect(device).toEqual({
        alias: 'Wallet 1',
        rootAddress: new Wallet(KEY).address.toLowerCase(),
        type: DEVICE_TYPE.LOCAL_PRIVATE_KEY,
        index: 0,
        position: 0,
        isBackedUpManual: true,
      })
      expect(wallet.privateKey).toBe(`0x${KEY}`)
    }
    // This address keeps its checksum capitals, unlike the device's rootAddress, which is in lower
    // case.
    expect(AddressUtils.getAddressFromPrivateKey(KEY)).toBe(new Wallet(KEY).address)
    // A single key has no extended public key, so no further accounts can be derived from such a
    // device.
    expect(() => AccountUtils.getAccountForIndex(0, made[0].device, 1)).toThrow(
      "The XPub can't be null for HD devices",
    )
    expect(() => generateDeviceForPrivateKey('00'.repeat(32), 0, '')).toThrow(
      'getAddressFromPrivateKey: Invalid private key',
    )
  })
})

it('names and numbers accounts', () => {
  const next = (...used: number[]) => AccountUtils.getNextIndex(used.map(index => ({ index })))
  // The lowest free index from 0 up is taken, so gaps are filled: 0, 1, 3 gives 2, and 1, 2 gives
  // 0. A negative index takes up no place.
  expect([next(), next(0, 1, 3), next(1, 2), next(-1)]).toEqual([0, 2, 0, 0])
  expect([AccountUtils.nextAlias(3, 'Savings'), AccountUtils.nextAlias(3)]).toEqual([
    'Savings 3',
    'Account 3',
  ])
  const values = [{ type: DEVICE_TYPE.LOCAL_WATCHED }, { type: DEVICE_TYPE.LEDGER }, {}, null, 'x']
  expect(values.map(AccountUtils.isObservedAccount)).toEqual([true, false, false, false, false])
  // The two addresses differ only in letter case and still have to match. Without a match the very
  // same object comes back, not a copy.
  const account = { address: `0x${'AB'.repeat(20)}` }
  const names = [{ name: 'anna.qsk', address: `0x${'ab'.repeat(20)}` }]
  expect(AccountUtils.updateAccountQns(account, names)).toEqual({ ...account, qnsName: 'anna.qsk' })
  expect(AccountUtils.updateAccountQns(account, [])).toBe(account)
})

// Each slow row has just one reason, with the other two figures sufficient, so no condition can
// hide behind another. Figures are in gigabytes here and become bytes below.
it.each([
  ['little memory in all', { isLowRam: false, applicationLimit: 0.5, total: 4 }, true],
  ['little memory for the app', { isLowRam: false, applicationLimit: 0.25, total: 8 }, true],
  ['the system says so', { isLowRam: true, applicationLimit: 1, total: 8 }, true],
  ['enough of everything', { isLowRam: false, applicationLimit: 0.5, total: 6 }, false],
])('slow device: %s', async (_, { isLowRam, applicationLimit, total }, slow) => {
  const gigabyte = 1024 ** 3
  vi.mocked(getDeviceMemory).mockResolvedValue({
    isLowRam,
    applicationLimit: applicationLimit * gigabyte,
    total: total * gigabyte,
  })
  expect(await isSlowDevice()).toBe(slow)
})

it('does not guess when the memory is unknown', async () => {
  // A total of one byte would mean slow by itself, yet the unknown limit has to reject instead of
  // giving an answer.
  vi.mocked(getDeviceMemory).mockResolvedValue({ isLowRam: false, applicationLimit: Number.NaN, total: 1 })
  await expect(isSlowDevice()).rejects.toThrow('Input must be a number : [bytesToGigabytes]')
})
