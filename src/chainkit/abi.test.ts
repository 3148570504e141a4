/*
 * Holds the ABI coder against ethers as an independent reference. Values are encoded by both and
 * the texts compared, then the ethers encoding is decoded and must give the starting value back.
 * Functions and events are checked the same way through their fragments. The remaining cases feed
 * in broken or hostile data and unsuitable values, which must throw and not yield a wrong result.
 */
import { AbiCoder, Interface, id } from 'ethers'
import { describe, expect, test } from 'vitest'
import { abi } from './abi'

const coder = AbiCoder.defaultAbiCoder()
/**
 * Begins with 19 zero bytes, so a decoder that forgets to pad the number back to 40 digits fails.
 */
const ACCOUNT = `0x${'00'.repeat(19)}a1`
const OTHER = `0x${'cd'.repeat(20)}`

const app = {
  name: 'apps',
  type: 'tuple[]',
  components: [
    { name: 'id', type: 'bytes32' },
    { name: 'name', type: 'string' },
    { name: 'createdAt', type: 'uint256' },
    { name: 'votable', type: 'bool' },
  ],
}
/**
 * The same tuple as app, in the notation that ethers reads. The two must be changed together.
 */
const APP_TYPE = 'tuple(bytes32 id, string name, uint256 createdAt, bool votable)[]'
const APPS = [
  { id: `0x${'11'.repeat(32)}`, name: 'Grünwald 🌳', createdAt: '1700000000', votable: true },
  { id: `0x${'22'.repeat(32)}`, name: '', createdAt: '0', votable: false },
]

// Values are in the form that decoding gives, such as decimal text and lower-case hex, because
// each one is also the expected result. Many sit on an edge: -32768 is the lowest int16, and 33
// bytes need a second, padded word.
test.each<[string, unknown, unknown?]>([
  ['uint256', (2n ** 256n - 1n).toString()],
  ['uint8', '255'],
  ['int16', '-32768'],
  ['int256', '-1'],
  ['address', ACCOUNT],
  ['bool', true],
  ['bytes4', '0xdeadbeef'],
  ['bytes', `0x${'ab'.repeat(33)}`],
  ['bytes', '0x'],
  ['string', 'name · 名前'],
  ['address[]', [ACCOUNT, OTHER]],
  ['uint256[]', []],
  ['string[2]', ['a', 'b'.repeat(40)]],
  [
    'uint8[2][]',
    [
      ['1', '2'],
      ['3', '4'],
    ],
  ],
  ['string[][]', [['a'], [], ['b', 'c']]],
])('%s is written and read as an independent library does', (type, value) => {
  const expected = coder.encode([type], [value])
  expect(abi.encodeParameter(type, value)).toBe(expected)
  expect(abi.decodeParameter(type, expected)).toEqual(value)
})

test('several parameters, tuples among them, by name', () => {
  // The bare uint must act as uint256, and the last parameter has no name, so its value comes back
  // under its place, 2.
  const inputs = [{ name: 'round', type: 'uint' }, app, { name: '', type: 'string' }]
  const expected = coder.encode(['uint256', APP_TYPE, 'string'], [7, APPS, 'tail'])
  expect(abi.encodeParameters(inputs, ['0x7', APPS, 'tail'])).toBe(expected)
  expect(abi.decodeParameters(inputs, expected)).toEqual({ round: '7', apps: APPS, 2: 'tail' })
})

test('functions: selector, call data and outputs', () => {
  const transfer = new abi.Function({
    type: 'function',
    name: 'transfer',
    inputs: [
      { name: 'to', type: 'address' },
      { name: 'amount', type: 'uint256' },
    ],
    outputs: [{ name: '', type: 'bool' }],
  })
  const reference = new Interface(['function transfer(address to, uint256 amount) returns (bool)'])
  expect(transfer.signature).toBe('0xa9059cbb')
  // Four spellings of one thousand must all give the same call data.
  for (const amount of ['1000', '0x3e8', 1000, 1000n]) {
    // Upper-case digits are accepted as well; only the x of the prefix is put back to lower case,
    // as the address pattern is given here as 0x.
    expect(transfer.encode([OTHER.toUpperCase().replace('X', 'x'), amount])).toBe(
      reference.encodeFunctionData('transfer', [OTHER, 1000]),
    )
  }
  expect(transfer.decode(coder.encode(['bool'], [true]))).toEqual({ 0: true })

  const tuples = new abi.Function({ name: 'set', inputs: [app, { type: 'uint' }] })
  // The selector is hashed over the tuple's field types in brackets, without the word tuple or any
  // names, and with uint written out as uint256.
  expect(tuples.signature).toBe(id('set((bytes32,string,uint256,bool)[],uint256)').slice(0, 10))
})

describe('events', () => {
  const swap = new abi.Event({
    name: 'Swap',
    inputs: [
      { name: 'sender', type: 'address', indexed: true },
      { name: 'amount0In', type: 'uint256' },
      { name: 'note', type: 'string', indexed: true },
      { name: 'to', type: 'address', indexed: true },
    ],
  })
  const reference = new Interface([
    'event Swap(address indexed sender, uint256 amount0In, string indexed note, address indexed to)',
  ])

  test('are written and read as an independent library does', () => {
    const log = reference.encodeEventLog('Swap', [ACCOUNT, 5, 'hello', OTHER])
    expect(swap.signature).toBe(log.topics[0])
    expect(swap.encode([ACCOUNT, 5, 'hello', OTHER])).toEqual(log)
    // The indexed text cannot be recovered from the log, so its hash is expected in its place.
    expect(swap.decode(log.data, log.topics)).toEqual({
      sender: ACCOUNT,
      amount0In: '5',
      note: id('hello'),
      to: OTHER,
    })
  })

  test('with missing topics are refused', () => {
    const log = reference.encodeEventLog('Swap', [ACCOUNT, 5, 'hello', OTHER])
    // Three topics are the signature, sender and note; the one for the last indexed input is gone.
    expect(() => swap.decode(log.data, log.topics.slice(0, 3))).toThrow('topics')
  })
})

// The length case holds an offset of 32 followed by a length of 2^200, far more than the bytes
// that are there.
test.each<[string, string, string]>([
  ['cut short', 'uint256', '0x00'],
  ['nothing at all', 'address', '0x'],
  ['a length beyond the data', 'bytes', coder.encode(['uint256', 'uint256'], [32, 2n ** 200n])],
  ['an address with more than 20 bytes', 'address', `0x${'ff'.repeat(32)}`],
  ['a number too large for its type', 'uint8', coder.encode(['uint256'], [256])],
])('data with %s is refused', (_name, type, data) => {
  expect(() => abi.decodeParameter(type, data)).toThrow()
})

test('a small reply cannot unfold into a huge one', () => {
  // Every element of the list points at the same text.
  const text = '61'.repeat(32_000)
  const count = 1000
  const word = (value: number) => value.toString(16).padStart(64, '0')
  // Each head holds 32000, the distance from the first head to the single text. The data has 64096
  // bytes, and each element costs 32064 of them, so the second one already exceeds what is left.
  // Without that limit the result would hold 32 million letters.
  const heads = word(count * 32).repeat(count)
  const data = `0x${word(32)}${word(count)}${heads}${word(32_000)}${text}`
  expect(() => abi.decodeParameter('string[]', data)).toThrow('folded')
})

// The empty text matters because a plain conversion would turn it into 0, and the text false
// because it would count as true.
test.each<[string, unknown]>([
  ['address', 'friend.qsk'],
  ['uint256', '-1'],
  ['uint256', 1.5],
  ['uint256', ''],
  ['uint8', 256],
  ['bytes4', '0xdeadbe'],
  ['bool', 'false'],
  ['uint256[2]', [1]],
  ['word', 1],
])('%s does not take %s', (type, value) => {
  expect(() => abi.encodeParameter(type, value)).toThrow()
})
