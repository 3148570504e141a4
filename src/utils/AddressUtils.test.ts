/*
 * Pins down how addresses are compared, validated, shown, derived and looked up by name. Two
 * checksummed addresses are varied in letter case and prefix, since one address can arrive in
 * different spellings. The name cache is a stub reader passed as an argument, and crash reporting
 * is a mock whose recorded calls show what a failed derivation logs.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { ExplorerLinkType } from '@/constants/endpoints'
import { defaultMainNetwork, defaultTestNetwork } from '@/constants/networks'
import { TEST_B4LT_ADDRESS, ZEMT } from '@/constants/tokens'
import { captureException } from '@/platform/crashReports'
import { NETWORK_TYPE } from '@/types'
import { AddressUtils } from './AddressUtils'

vi.mock('@/platform/crashReports', () => ({ captureException: vi.fn() }))
// The last test compares the complete list of reports, so calls recorded by earlier tests must not
// carry over.
beforeEach(() => vi.mocked(captureException).mockClear())

// From the standard that defines the checksum
const ADDRESS = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed'
const OTHER = '0xfB6916095ca1df60bB79Ce92cE3Ea74c37c5d359'
const entry = { name: 'anna.nembra.qsk', address: ADDRESS.toLowerCase() }

describe('comparing addresses', () => {
  // Two missing values don't count as equal. `'0x0'` is too short for an address but matches
  // itself, because identical texts are accepted before they are normalized.
  it.each([
    [ADDRESS, ADDRESS.toLowerCase(), true],
    [ADDRESS.toUpperCase(), ADDRESS.slice(2), true],
    ['0x0', '0x0', true],
    [ADDRESS, OTHER, false],
    [ADDRESS, '', false],
    [undefined, undefined, false],
    ['anna.qsk', ADDRESS, false],
  ])('%s and %s: %s', (a, b, equal) => {
    expect(AddressUtils.compareAddresses(a, b)).toBe(equal)
  })

  it('compares lists whatever their order, letter case and prefixes', () => {
    const { compareListOfAddresses } = AddressUtils
    expect(compareListOfAddresses([ADDRESS, OTHER], [OTHER.slice(2).toUpperCase(), ADDRESS])).toBe(true)
    // Duplicates count: after sorting, the second `ADDRESS` is paired with `OTHER`, so the lists
    // differ although the first holds nothing that the second lacks.
    expect(compareListOfAddresses([ADDRESS, ADDRESS], [ADDRESS, OTHER])).toBe(false)
    expect(compareListOfAddresses([ADDRESS], [ADDRESS, ADDRESS])).toBe(false)
  })

  it("knows the ecosystem's tokens on either network", () => {
    const known = ['0x0', ZEMT.address.toUpperCase(), TEST_B4LT_ADDRESS].map(AddressUtils.isOskaneToken)
    expect(known).toEqual([true, true, true])
    expect(AddressUtils.isOskaneToken(ADDRESS)).toBe(false)
  })
})

it('tells addresses from other values', () => {
  const valid = [ADDRESS, ADDRESS.slice(2), ADDRESS.toLowerCase()]
  const invalid = ['0x12', `${ADDRESS}0`, 'anna.qsk', '', undefined, 7]
  expect(valid.map(AddressUtils.isValid)).toEqual(valid.map(() => true))
  expect(invalid.map(AddressUtils.isValid)).toEqual(invalid.map(() => false))
})

it('writes addresses for display', () => {
  const { humanAddress, showAddressOrName, leftPadWithZeros, coinbaseQRcodeAddress } = AddressUtils
  expect(humanAddress('abcdefghijkl')).toBe('abcdef…ijkl')
  // With `after` at 0 the tail starts at `text.length` and is empty; a plain `slice(-0)` would
  // repeat the whole text.
  expect(humanAddress('abc', 2, 0)).toBe('ab…')
  expect(showAddressOrName(OTHER, entry, { ellipsed: true })).toBe(entry.name)
  // An entry without a name still replaces the first argument by its own address, so `ADDRESS` is
  // shortened here, not `OTHER`.
  expect(showAddressOrName(OTHER, { address: ADDRESS }, { ellipsed: true })).toBe('0x5aAe…eAed')
  expect(showAddressOrName(OTHER)).toBe(OTHER)
  expect(leftPadWithZeros('0xff', 4)).toBe('0x00ff')
  expect(() => leftPadWithZeros('fffff', 4)).toThrow('Input string is longer than the specified length')
  expect(coinbaseQRcodeAddress(`oskane:${ADDRESS}`)).toBe(ADDRESS)
  // The prefix is removed only at the very start, so a link that contains it further on stays
  // whole.
  const link = `https://pay.example/?to=oskane:${ADDRESS}`
  expect(coinbaseQRcodeAddress(link)).toBe(link)
})

it('links every network but the main chain to the test explorer', () => {
  const link = (network?: typeof defaultMainNetwork) =>
    AddressUtils.getExplorerLink(network, ExplorerLinkType.TRANSACTION)
  const test = `${defaultTestNetwork.explorerUrl}/transactions`
  expect(link({ ...defaultMainNetwork, id: 'custom', explorerUrl: undefined })).toBe(
    `${defaultMainNetwork.explorerUrl}/transactions`,
  )
  expect([link(), link({ ...defaultMainNetwork, type: NETWORK_TYPE.SOLO })]).toEqual([test, test])
})

it('finds cached names by name and by address', () => {
  const read = vi.fn().mockReturnValue([{ name: 'ben.qsk', address: OTHER }, entry])
  const find = (text: string) => AddressUtils.loadQnsFromCache(text, defaultMainNetwork, read)
  expect(find(entry.name)).toBe(entry)
  // The entry holds its address in lower case, so this lookup depends on a comparison that ignores
  // letter case.
  expect(find(ADDRESS)).toBe(entry)
  expect(find('carl.qsk')).toBeUndefined()
  expect(read).toHaveBeenCalledWith(['qns_names', defaultMainNetwork.genesis.id])
  expect(AddressUtils.loadQnsFromCache('ben.qsk', defaultMainNetwork, () => undefined)).toBeUndefined()
})

it('reports a failed derivation without the key in the log or in the error', () => {
  // Sixty hex digits and then `zz`: decoding fails at the last pair, and the library's own error
  // could quote part of the input.
  const secret = `${'c0ffee'.repeat(10)}zz`
  const message = 'getAddressFromPrivateKey: Invalid private key'
  expect(() => AddressUtils.getAddressFromPrivateKey(secret)).toThrow(new Error(message))
  expect(() => AddressUtils.getAddressFromXPub({ publicKey: secret, chainCode: '' }, 0)).toThrow(
    'getAddressFromXPub: Invalid XPub',
  )
  expect(vi.mocked(captureException).mock.calls.map(([logged]) => logged)).toEqual([
    message,
    'getAddressFromXPub: Invalid XPub',
  ])
})
