/*
 * Checks typed data hashing and signing, and the text form of certificates. The first test uses
 * the mail example of EIP-712 with its known hash and signature; the next compares a wider range
 * of types with ethers; the last group feeds in types and values that must throw. `hash` finds the
 * primary type by itself, so no test names it.
 */
import { id, TypedDataEncoder, Wallet } from 'ethers'
import { describe, expect, test } from 'vitest'
import { Certificate } from './certificate'
import { bytesToHex, hexToBytes } from './hex'
import { typedData } from './typedData'

const domain = {
  name: 'Ether Mail',
  version: '1',
  chainId: 1,
  verifyingContract: '0xCcCCccccCCCCcCCCCCCcCcCccCcCCCcCcccccccC',
}
const Person = [
  { name: 'name', type: 'string' },
  { name: 'wallet', type: 'address' },
]
const Mail = [
  { name: 'from', type: 'Person' },
  { name: 'to', type: 'Person' },
  { name: 'contents', type: 'string' },
]
const cow = { name: 'Cow', wallet: '0xCD2a3d9F938E13CD947Ec05AbC7FE734Df8DD826' }
const bob = { name: 'Bob', wallet: '0xbBbBBBBbbBBBbbbBbbBbbbbBBbBbbbbBbBbbBBbB' }
const mail = { from: cow, to: bob, contents: 'Hello, Bob!' }

describe('typed data', () => {
  test('the published hash and signature', () => {
    expect(bytesToHex(typedData.hash(domain, { Person, Mail }, mail))).toBe(
      '0xbe609aee343fb3c4b28e1df9e632fca64fcfaede20f02e86244efddf30957bd2',
    )
    // The private key is the Keccak-256 hash of the text 'cow'. The final 1c is 28, recovery id 1
    // plus the 27 that `sign` adds.
    expect(typedData.sign(hexToBytes(id('cow')), domain, { Person, Mail }, mail)).toBe(
      '0x4355c47d63924e8a72e509b65029052eb6c299d53a04e167c5775fd466751c9d' +
        '07299936d304c153f6443dfa05f40ff007d72911b6f72307f996231605b915621c',
    )
  })

  test('lists, numbers, bytes and a sparse domain, as an independent library signs them', async () => {
    // `Order` is the primary type because no other struct refers to it; `Person` is reached
    // through its list.
    const types = {
      Order: [
        { name: 'people', type: 'Person[]' },
        { name: 'pair', type: 'uint8[2]' },
        { name: 'grid', type: 'int64[][]' },
        { name: 'note', type: 'bytes' },
        { name: 'tag', type: 'bytes4' },
        { name: 'open', type: 'bool' },
      ],
      Person,
    }
    // Numbers come as number, hexadecimal and decimal text. The empty inner list still counts: it
    // adds the hash of no bytes.
    const value = {
      people: [cow, bob],
      pair: [1, '0x2'],
      grid: [['-5'], []],
      note: '0xabcd',
      tag: '0x01020304',
      open: true,
    }
    // Absent domain fields drop out of the domain's type as well, leaving only `name` and
    // `chainId` to be hashed.
    const sparse = { name: 'Oskane', chainId: '74' }
    const key = id('cow')
    expect(bytesToHex(typedData.hash(sparse, types, value))).toBe(TypedDataEncoder.hash(sparse, types, value))
    expect(typedData.sign(hexToBytes(key), sparse, types, value)).toBe(
      await new Wallet(key).signTypedData(sparse, types, value),
    )
  })

  test.each<[string, Record<string, { name: string; type: string }[]>, Record<string, unknown>]>([
    ['two primary types', { Person, Other: Person }, cow],
    ['no type', {}, {}],
    ['a missing field', { Person }, { name: 'Cow' }],
    ['a missing struct', { Person, Mail }, { contents: 'x', from: cow }],
    ['an unknown type', { Thing: [{ name: 'a', type: 'Missing' }] }, { a: {} }],
    ['a list of another length', { Thing: [{ name: 'a', type: 'uint8[2]' }] }, { a: [1] }],
  ])('%s is refused', (_name, types, value) => {
    // `Person` and `Other` don't refer to each other, which leaves two roots, and an empty record
    // of types leaves none; exactly one is required.
    expect(() => typedData.hash(domain, types, value)).toThrow()
  })
})

test('a certificate has one text, whatever the order of its fields', () => {
  // The capital letters in `signer` are there on purpose: the expected text has them in lower
  // case. Keys are sorted inside `payload` too.
  const fields = { purpose: 'agreement', timestamp: 1001, domain: 'dapp.example', signer: '0xAb' }
  const text = Certificate.encode({ payload: { type: 'text', content: 'I "agree"' }, ...fields })
  expect(Certificate.encode({ ...fields, payload: { content: 'I "agree"', type: 'text' } })).toBe(text)
  expect(text).toBe(
    '{"domain":"dapp.example","payload":{"content":"I \\"agree\\"","type":"text"},' +
      '"purpose":"agreement","signer":"0xab","timestamp":1001}',
  )
})
