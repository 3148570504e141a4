/*
 * Checks that transactions encode, decode, hash and recover their signers as the protocol module
 * lays down. Two fixtures, one for each fee scheme, run through `Transaction`, and ethers serves
 * as a second implementation for reading RLP, deriving addresses and recovering keys. The signer
 * tests follow the real order: hash the unsigned body, sign the hash, then build a second
 * transaction from the same body and the signature. The keys are fixed patterns, used only here.
 */
import { concatBytes } from '@noble/hashes/utils.js'
import { computeAddress, decodeRlp, SigningKey } from 'ethers'
import { describe, expect, test } from 'vitest'
import { bytesToHex, hexToBytes } from './hex'
import { secp256k1 } from './secp256k1'
import { Transaction, type TransactionBody } from './transaction'

const RECIPIENT = `0x${'ab'.repeat(20)}`
const SENDER_KEY = `0x${'11'.repeat(32)}`
const PAYER_KEY = `0x${'22'.repeat(32)}`

/**
 * Amounts and nonce are written just as the decoder writes them, in hexadecimal without leading
 * zeros, and `gas` as a plain number. Otherwise the round trip would give equal bytes but an
 * unequal body.
 */
const legacy: TransactionBody = {
  chainTag: 74,
  blockRef: '0x00000000aabbccdd',
  expiration: 100,
  clauses: [
    { to: RECIPIENT, value: '0xde0b6b3a7640000', data: '0x' },
    { to: null, value: '0x0', data: '0x6000' },
  ],
  gas: 21000,
  dependsOn: null,
  nonce: '0x1234567890123456',
  gasPriceCoef: 127,
}
/**
 * The coefficient has to be taken out, not just outweighed: `hasDynamicFees` throws when it stands
 * beside both maxima.
 */
const { gasPriceCoef: _, ...withoutFee } = legacy
const dynamic: TransactionBody = {
  ...withoutFee,
  dependsOn: `0x${'cd'.repeat(32)}`,
  reserved: { features: 1 },
  maxFeePerGas: '0x9184e72a000',
  maxPriorityFeePerGas: '0xff',
}

const sign = (hash: Uint8Array, key: string) => secp256k1.sign(hash, hexToBytes(key))

describe('bytes', () => {
  test.each([
    ['legacy', legacy],
    ['dynamic', dynamic],
  ])('a %s body survives the way out and back', (_name, body) => {
    expect(Transaction.decode(Transaction.of(body).encoded, false).body).toEqual(body)
    // No key made these 65 sevens. Encoding and decoding carry a signature as plain bytes; its
    // length and signer are looked at only when `origin`, `gasPayer` or `id` is read.
    const signature = new Uint8Array(65).fill(7)
    const signed = Transaction.decode(Transaction.of(body, signature).encode(), true)
    expect(signed.body).toEqual(body)
    expect(signed.signature).toEqual(signature)
  })

  test('an independent reader finds the fields', () => {
    const fields = decodeRlp(Transaction.of(legacy).encoded)
    // 74 is 0x4a and 100 is 0x64: numbers take as few bytes as they can, while the block reference
    // keeps its leading zeros.
    expect(fields.slice(0, 3)).toEqual(['0x4a', legacy.blockRef, '0x64'])
    // The amount's 15 digits are padded to 8 whole bytes. A null recipient, a zero amount and
    // empty data all become the empty string.
    expect(fields[3]).toEqual([
      [RECIPIENT, '0x0de0b6b3a7640000', '0x'],
      ['0x', '0x', '0x6000'],
    ])
  })

  test('equal amounts, nonces and loose clauses give equal bytes', () => {
    // 10^18 in decimal equals 0xde0b6b3a7640000. Below, '0x' counts as zero, a missing `to` as
    // null, and the nonce without its prefix is still read as hexadecimal.
    const bare = { to: RECIPIENT, value: '1000000000000000000' }
    const loose = {
      ...legacy,
      clauses: [bare, { value: '0x', data: '0x6000' }],
      nonce: '1234567890123456',
    } as unknown as TransactionBody
    expect(Transaction.of(loose).encoded).toEqual(Transaction.of(legacy).encoded)
  })

  test('damaged or foreign bytes are refused', () => {
    const bytes = Transaction.of(dynamic).encoded
    // In turn: nothing at all, a list cut short, a byte left over, a list without its type byte,
    // and an RLP string instead of a list. Without the type byte the list counts as legacy, which
    // needs 9 items, but it holds 10.
    for (const bad of [
      new Uint8Array(),
      bytes.subarray(0, -1),
      concatBytes(bytes, Uint8Array.of(0)),
      bytes.subarray(1),
      Uint8Array.of(0x80),
    ]) {
      expect(() => Transaction.decode(bad, false)).toThrow()
    }
    // A signed dynamic transaction needs 11 items, and these bytes hold 10.
    expect(() => Transaction.decode(bytes, true)).toThrow()
  })

  test.each<[string, Partial<TransactionBody>]>([
    ['a chain tag above a byte', { chainTag: 256 }],
    ['a short block reference', { blockRef: '0x00' }],
    ['a nonce above 8 bytes', { nonce: `0x1${'0'.repeat(16)}` }],
    ['a negative amount', { clauses: [{ to: RECIPIENT, value: '-1', data: '0x' }] }],
    ['a fraction', { clauses: [{ to: RECIPIENT, value: 0.5, data: '0x' }] }],
    ['a name as recipient', { clauses: [{ to: 'friend.qsk', value: 1, data: '0x' }] }],
    ['an empty recipient', { clauses: [{ to: '', value: 1, data: '0x' }] }],
    ['both fee schemes', { maxFeePerGas: 1, maxPriorityFeePerGas: 1 }],
    ['half a fee scheme', { maxFeePerGas: 1, gasPriceCoef: undefined }],
  ])('%s is refused', (_name, change) => {
    // The constructor checks nothing; the error comes from reading `encoded`, so that has to
    // happen inside the callback. Each change is laid over `legacy`, whose coefficient therefore
    // stays unless the change clears it.
    expect(() => Transaction.of({ ...legacy, ...change }).encoded).toThrow()
  })
})

describe('signers', () => {
  test('an unsigned transaction has no sender, payer or id', () => {
    const { origin, gasPayer, id } = Transaction.of(legacy)
    expect([origin, gasPayer, id]).toEqual([undefined, undefined, undefined])
  })

  test('the sender pays when nobody else does', () => {
    const unsigned = Transaction.of(legacy)
    const signed = Transaction.of(legacy, sign(unsigned.getTransactionHash(), SENDER_KEY))
    expect(signed.origin).toBe(computeAddress(SENDER_KEY).toLowerCase())
    expect(signed.gasPayer).toBe(signed.origin)
    expect(signed.id).toMatch(/^0x[0-9a-f]{64}$/)
    // The signing hash leaves the signature out, so it is the same before and after signing.
    expect(signed.getTransactionHash()).toEqual(unsigned.getTransactionHash())
  })

  test('a delegator signs for one sender only', () => {
    const unsigned = Transaction.of(dynamic)
    const sender = computeAddress(SENDER_KEY)
    const bySender = sign(unsigned.getTransactionHash(), SENDER_KEY)
    // The payer signs another hash than the sender does: the signing hash, hashed again with the
    // sender's 20 address bytes.
    const byPayer = sign(unsigned.getTransactionHash(sender), PAYER_KEY)
    const signed = Transaction.of(dynamic, concatBytes(bySender, byPayer))
    expect(signed.isDelegated).toBe(true)
    expect(signed.origin).toBe(sender.toLowerCase())
    expect(signed.gasPayer).toBe(computeAddress(PAYER_KEY).toLowerCase())

    // A payer's signature made for another sender doesn't fail here. Recovery runs over a
    // different hash and so yields a different address.
    const stolen = sign(unsigned.getTransactionHash(RECIPIENT), PAYER_KEY)
    const payer = Transaction.of(dynamic, concatBytes(bySender, stolen)).gasPayer
    expect(payer).not.toBe(signed.gasPayer)
    // With the delegation feature set, 130 bytes are required, and the sender's 65 alone are
    // refused.
    expect(() => Transaction.of(dynamic, bySender).gasPayer).toThrow('130 bytes')
  })

  test('replacing the reserved field changes this transaction and no other', () => {
    const body = { ...legacy }
    const transaction = new Transaction(body)
    const before = transaction.encode()
    // The constructor copied the outer object, so this assignment doesn't reach `body`. Nothing is
    // cached either, which is why the next `encode` shows the change.
    transaction.body.reserved = { features: 1 }
    expect(transaction.isDelegated).toBe(true)
    expect(transaction.encode()).not.toEqual(before)
    expect(body.reserved).toBeUndefined()
  })

  test('an independent library recovers the same key', () => {
    const hash = Transaction.of(legacy).getTransactionHash()
    const signature = sign(hash, SENDER_KEY)
    expect(signature[64]).toBeLessThan(2)
    // ethers expects 27 or 28 as the last byte, so recovery id 0 becomes 1b and 1 becomes 1c.
    // `recover` takes this form too.
    const standard = `${bytesToHex(signature.subarray(0, 64))}${(27 + signature[64]).toString(16)}`
    expect(SigningKey.recoverPublicKey(hash, standard)).toBe(new SigningKey(SENDER_KEY).publicKey)
    expect(bytesToHex(secp256k1.recover(hash, hexToBytes(standard)))).toBe(
      new SigningKey(SENDER_KEY).publicKey,
    )
  })
})

test('intrinsic gas counts clauses and the bytes of their data', () => {
  const call = { to: RECIPIENT, value: 0, data: '0x' }
  const empty = Transaction.intrinsicGas([])
  expect(Transaction.intrinsicGas([call])).toBe(empty)
  expect(Transaction.intrinsicGas([call, call])).toBe(2 * empty)
  // One zero byte costs 4 and one other byte 68, so the sum is 21000 + 72 = 21072.
  expect(Transaction.intrinsicGas([{ ...call, data: '0x00ff' }])).toBe(empty + 4 + 68)
  expect(Transaction.intrinsicGas([{ ...call, to: null }])).toBeGreaterThan(empty)
})
