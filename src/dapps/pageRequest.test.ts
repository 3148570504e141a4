/*
 * Checks how the message of a page becomes a request: readPageMessage takes the envelope from the
 * text, then parsePageRequest reads the method's own fields. The cases cover what is normalised,
 * what is dropped without harm and what refuses the whole request.
 */
import { describe, expect, it } from 'vitest'
import { RequestMethods } from '@/types'
import { parsePageRequest, readPageMessage } from './pageRequest'

const TO = `0x${'AB'.repeat(20)}`
const page = { url: 'https://shop.example/pay', title: 'Shop' }
/**
 * Goes through JSON as a real message does, so fields set to undefined are simply missing.
 * Undefined comes back if either stage refuses.
 */
const parse = (fields: object) => {
  const envelope = readPageMessage(JSON.stringify({ id: '1', genesisId: '0x1', ...fields }))
  return envelope && parsePageRequest(envelope, 'k', page)
}
const transaction = (clause: object, options?: unknown) =>
  parse({ method: RequestMethods.REQUEST_TRANSACTION, message: [clause], options })

describe('requests of pages', () => {
  it.each(['null', '7', '[]', '"text"', '{', '{"id":1,"method":"x"}'])('ignores the message %s', text => {
    expect(readPageMessage(text)).toBeUndefined()
  })

  it('reads a transaction as it will be signed', () => {
    // A comment that is no text and a gas that is no number are dropped, while the transaction
    // itself is still read.
    const clause = { to: TO, value: '1000', data: '0xA9059CBB', comment: { no: 'text' } }
    expect(
      transaction(clause, { signer: 5, gas: 'x', delegator: { url: 'https://pay.example' } }),
    ).toMatchObject({
      type: 'in-app',
      appUrl: page.url,
      message: [{ to: TO.toLowerCase(), value: '0x3e8', data: '0xa9059cbb', comment: undefined }],
      options: { signer: '5', gas: undefined, delegator: { url: 'https://pay.example' } },
    })
    expect(transaction({ to: null, value: '' }, { gas: 21_000 })).toMatchObject({
      message: [{ to: null, value: '0x0', data: '0x' }],
      options: { gas: 21_000 },
    })
    expect(transaction({ to: null, value: 0 }, null)).toBeDefined()
    // Converting this record to text or to a number throws, because neither method can be called.
    // The signer must therefore be kept as JSON, and the gas be dropped.
    const trap = { toString: 1, valueOf: 1 }
    expect(transaction({ to: null, value: 0 }, { signer: trap, gas: trap })).toMatchObject({
      options: { signer: JSON.stringify(trap), gas: undefined },
    })
  })

  // The amounts must be whole, not negative and below 2 to the power of 256, which is the value of
  // the 1 followed by 64 zeros. Data needs whole bytes, so three digits are refused.
  it.each([
    { to: TO, value: 'abc' },
    { to: TO, value: -1 },
    { to: TO, value: 0.5 },
    { to: TO, value: 1e78 },
    { to: TO, value: `0x1${'0'.repeat(64)}` },
    { to: TO, value: '9'.repeat(40_000) },
    { to: TO },
    { to: 'nobody', value: 0 },
    { value: 0 },
    { to: TO, value: 0, data: 'xyz' },
    { to: TO, value: 0, data: '0x123' },
  ])('refuses the clause %o', clause => {
    expect(transaction(clause)).toBeUndefined()
  })

  it('refuses certificates whose content is no text', () => {
    const certificate = (content: unknown) =>
      parse({
        method: RequestMethods.SIGN_CERTIFICATE,
        message: { purpose: 'agreement', payload: { type: 'text', content } },
      })
    expect(certificate('I agree')).toBeDefined()
    for (const content of ['', 1, { a: 1 }, undefined]) expect(certificate(content)).toBeUndefined()
  })

  it('keeps of typed data what is signed', () => {
    // Neither note nor total is described by the types, so neither would be covered by the
    // signature, and both have to disappear at their different depths.
    const typed = {
      method: RequestMethods.SIGN_TYPED_DATA,
      domain: { name: 'Shop', version: '1', chainId: 1 },
      types: { Order: [{ name: 'items', type: 'Item[]' }], Item: [{ name: 'price', type: 'uint256' }] },
      value: { items: [{ price: 3, note: 'free' }], total: 0 },
    }
    expect(parse(typed)).toMatchObject({ value: { items: [{ price: 3 }] } })
    expect(parse(typed)).not.toHaveProperty('value.total')
    expect(parse(typed)).not.toHaveProperty('value.items.0.note')
    // The chain id of the domain and the genesis id of the envelope are both required; without
    // either, nothing is read.
    expect(parse({ ...typed, domain: { name: 'Shop', version: '1' } })).toBeUndefined()
    expect(parse({ ...typed, genesisId: undefined })).toBeUndefined()
  })
})
