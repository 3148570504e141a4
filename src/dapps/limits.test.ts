/*
 * Sends large but honest requests and excessive ones through both entrances, the message of a page
 * and the request of a session, and expects the same verdict from each. The builders at the top
 * make the payloads, readBothWays runs them, and the excessive ones must also be refused within a
 * bound of processor time. Personal messages have a test of their own at the end.
 */
import { expect, it } from 'vitest'
import { typedData } from '@/chainkit/typedData'
import { RequestMethods } from '@/types'
import { parsePageRequest, readPageMessage } from './pageRequest'
import { readSessionRequest } from './walletConnect/readSessionRequest'

const TO = `0x${'ab'.repeat(20)}`
const text = (length: number) => 'x'.repeat(length)
const list = <T>(length: number, item: (index: number) => T) => Array.from({ length }, (_, i) => item(i))

interface Asked {
  method: RequestMethods
  message?: unknown
  options?: unknown
}

const transaction = (message: unknown, options?: unknown): Asked => ({
  method: RequestMethods.REQUEST_TRANSACTION,
  message,
  options,
})
const certificate = (content: string, options?: unknown): Asked => ({
  method: RequestMethods.SIGN_CERTIFICATE,
  message: { purpose: 'agreement', payload: { type: 'text', content } },
  options,
})
/**
 * Names the fields by position, f0, f1 and so on, which is why the values below use f0.
 */
const fields = (...types: string[]) => types.map((type, index) => ({ name: `f${index}`, type }))
const typed = (types: Record<string, object[]>, value: object) => ({
  method: RequestMethods.SIGN_TYPED_DATA,
  domain: { name: 'Shop', version: '1', chainId: 1 },
  types,
  value,
})
/**
 * Wraps a value in lists: nested(2, 1) gives [[1]].
 */
const nested = (levels: number, innermost: unknown): unknown =>
  levels ? [nested(levels - 1, innermost)] : innermost

/**
 * The abi isn't among the four fields that are read of a clause, so it doesn't count. Each clause
 * then comes to 5 values and 205 letters, and 500 of them to 2,501 values with their list and
 * 102,500 letters, within 10,000 and 500,000.
 */
const transfer = {
  to: TO,
  value: 0,
  data: `0xa9059cbb${'0'.repeat(128)}`,
  comment: 'Airdrop',
  abi: { name: 'transfer', inputs: list(2, () => ({ name: 'a', type: 'uint256', internalType: 'uint256' })) },
}
const order = {
  offerer: TO,
  offer: list(3, () => ({ token: TO, amount: '9'.repeat(77) })),
  salt: `0x${'f'.repeat(64)}`,
}
const orderTypes = {
  Order: [
    { name: 'offerer', type: 'address' },
    { name: 'offer', type: 'Item[]' },
    { name: 'salt', type: 'uint256' },
  ],
  Item: [
    { name: 'token', type: 'address' },
    { name: 'amount', type: 'uint256' },
  ],
}
/**
 * The last bracket of the type is the outermost list: two entries, each an order inside 21 lists
 * of one. The items of an offer are then records at level 26, where 40 are allowed.
 */
const bulkOrder = typed(
  { BulkOrder: [{ name: 'tree', type: `Order${'[1]'.repeat(21)}[2]` }], ...orderTypes },
  { tree: list(2, () => nested(21, order)) },
)

const good: [string, Asked][] = [
  ['an airdrop with the whole interface at each clause', transaction(list(500, () => transfer))],
  ['a bulk order', bulkOrder],
  ['a contract', transaction([{ to: null, value: 0, data: `0x${'60'.repeat(49_152)}` }])],
  ['a long contract text', certificate(text(400_000))],
  ['many numbers', typed({ Thing: fields('uint8[]') }, { f0: list(9000, () => 1) })],
]

const small = { f0: '' }
const many = 1000
/**
 * Most cases exceed a plain count, such as 10,001 numbers or 600 levels. Four stay below those
 * counts and are costly only once types and values are worked through: fields named twice double
 * the paths at each type, up to 2 to the power of 38; a name of 300,000 letters is reachable from
 * 1,000 types; 5,000 empty records of 1,500 fields each stand for 7.5 million fields; and a number
 * has 400,000 digits.
 */
const bad: [string, Asked][] = [
  ['clauses without end', transaction(list(150_000, () => transfer))],
  ['a long comment', transaction([transfer], { comment: text(600_000) })],
  ['a signer that is a large record', certificate('Yes', { signer: list(20_000, () => ({})) })],
  ['a certificate of a million letters', certificate(text(1_000_000))],
  ['a deep value', typed({ Thing: fields(`uint8${'[]'.repeat(600)}`) }, { f0: nested(600, 1) })],
  ['a long list', typed({ Thing: fields('uint8[]') }, { f0: list(10_001, () => 1) })],
  ['types without end', typed(Object.fromEntries(list(8000, i => [`T${i}`, fields('string')])), small)],
  [
    'types that name a field twice',
    typed(
      Object.fromEntries(
        list(39, i => [`T${i}`, list(2, () => ({ name: 'f', type: i < 38 ? `T${i + 1}` : 'string' }))]),
      ),
      list(39, () => 0).reduce<object>(f => ({ f }), { f: 'x' }),
    ),
  ],
  [
    'types that each contain a long other one',
    typed(
      {
        Root: list(many, i => ({ name: `f${i}`, type: `T${i}[]` })),
        ...Object.fromEntries(list(many, i => [`T${i}`, [{ name: 'f', type: 'Long[]' }]])),
        Long: [{ name: text(300_000), type: 'string' }],
      },
      Object.fromEntries(list(many, i => [`f${i}`, []])),
    ),
  ],
  [
    'many empty records of a large type',
    typed(
      { Root: fields('Large[]'), Large: fields(...list(1500, () => 'string')) },
      {
        f0: list(5000, () => ({})),
      },
    ),
  ],
  ['a number of many digits', typed({ Thing: fields('uint256') }, { f0: '9'.repeat(400_000) })],
]

const session = { peer: { metadata: {} }, namespaces: { oskane: { accounts: [`oskane:1:${TO}`] } } }

/**
 * The page's way goes through JSON text, the session's takes the object as it is. The result holds
 * the parsed page request, or undefined if either of its two stages refuses, and then whether the
 * session's reading has a request.
 */
function readBothWays(asked: Asked) {
  const envelope = readPageMessage(JSON.stringify({ id: '1', genesisId: '0x1', ...asked }))
  const request = { method: asked.method, params: [asked] }
  const reading = readSessionRequest(
    { id: 1, topic: 't', params: { chainId: 'oskane:1', request } },
    session,
    'VALID',
  )
  return [envelope && parsePageRequest(envelope, 'k', { url: '', title: '' }), 'request' in reading]
}

it.each(good)('reads %s', (_, asked) => {
  expect(readBothWays(asked)).toEqual([expect.objectContaining({ method: asked.method }), true])
})

it('signs the bulk order as it was read', () => {
  const [read] = readBothWays(bulkOrder)
  if (typeof read !== 'object' || read.method !== RequestMethods.SIGN_TYPED_DATA) throw new Error('not read')
  // Reading cuts the value down to what the types describe, so this shows that types and value
  // still fit together well enough to be hashed.
  expect(typedData.hash(read.domain, read.types, read.value)).toHaveLength(32)
})

it.each(bad)('refuses %s at once', (_, asked) => {
  // Working time: on a busy machine the clock runs on while others have the processor.
  const start = process.cpuUsage()
  expect(readBothWays(asked)).toEqual([undefined, false])
  // cpuUsage counts microseconds, so this allows two seconds for both ways together.
  expect(process.cpuUsage(start).user / 1000).toBeLessThan(2000)
})

it('refuses personal messages beyond measure', () => {
  const ask = (message: string) =>
    readSessionRequest(
      {
        id: 1,
        topic: 't',
        params: {
          chainId: 'oskane:1',
          request: { method: RequestMethods.PERSONAL_SIGN, params: [message, TO] },
        },
      },
      session,
      'VALID',
    )
  // Two letters a byte and the prefix: 400,002 letters pass the limit of 500,000, and 600,002
  // below don't.
  expect(ask(`0x${'61'.repeat(200_000)}`)).toHaveProperty('request')
  expect(ask(`0x${'61'.repeat(300_000)}`)).toEqual({ error: 'invalidParams' })
})
