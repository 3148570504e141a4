/*
 * Checks that `test` hands back a fitting value, that a failure names the argument and the path
 * inside it, and which values each schema accepts or turns away.
 */
import { expect, test } from 'vitest'
import { BadParameter, validators as v } from './validators'

const ADDRESS = `0x${'Ab'.repeat(20)}`

test('a fitting value comes back, a wrong one names its argument', () => {
  const criteria = v.list(v.record({ address: v.optional(v.address), topic0: v.optional(v.bytes32) }))
  expect(v.test([{ address: ADDRESS }], criteria, 'arg1')).toEqual([{ address: ADDRESS }])
  expect(v.test(null, v.nullable(v.address), 'arg0')).toBeNull()
  // The path is the label, the index, then the field: arg1, 0, topic0.
  expect(() => v.test([{ topic0: '0x00' }], criteria, 'arg1')).toThrow('arg1.0.topic0: expected bytes32')
  expect(() => v.test('friend', v.address, 'arg0')).toThrow(BadParameter)
  expect(() => v.ensure(false, "arg0: expected 'asc' or 'desc'")).toThrow(/^arg0: expected 'asc' or 'desc'$/)
})

test.each([
  [v.uint64, 0, -1],
  [v.uint64, 2 ** 32, 2.5],
  [v.bigInt, 5n, -5n],
  [v.bigInt, '0x5', 'five'],
  [v.bytes, '0x', '0xabc'],
])('schemas draw their borders', (schema, good, bad) => {
  // toBe shows that nothing is converted: '0x5' must come back as that string, not as 5n.
  expect(v.test(good, schema, 'arg0')).toBe(good)
  expect(() => v.test(bad, schema, 'arg0')).toThrow('arg0')
})
