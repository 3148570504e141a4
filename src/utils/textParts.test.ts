/*
 * Checks that textParts loses no character when it splits, and that cutValue shortens large values
 * but gives small ones back equal.
 */
import { expect, it } from 'vitest'
import { cutValue } from './cutContent'
import { textParts } from './textParts'

// The counts follow from at most 600 UTF-16 units and 12 lines a part: 5,000 units of words need 9
// parts, 120 lines need 10. Endless marks offer no clean cut, so their 3,001 units are cut at
// every 600.
it.each([
  ['nothing', '', 1],
  ['a sentence', 'I agree.', 1],
  ['words', 'word '.repeat(1000), 9],
  ['one word', 'a'.repeat(6000), 10],
  ['lines', 'a\n'.repeat(120), 10],
  ['blank lines', '\n'.repeat(120), 10],
  ['emoji with their colours', '👍🏽'.repeat(1500), 10],
  ['marks without end', `a${'\u0301'.repeat(3000)}`, 6],
])('%s: in parts that together are the text', (_name, text, count) => {
  const parts = textParts(text)
  expect(parts.join('')).toBe(text)
  expect(parts).toHaveLength(count)
  for (const part of parts) expect(part.isWellFormed()).toBe(true)
})

it('keeps the beginning of what is large, deep or long, and says so', () => {
  const list = Array.from({ length: 1000 }, (_, index) => index)
  const kept = cutValue({ list, after: 1 }) as { list: unknown[] }
  expect(kept.list.slice(0, 2)).toEqual([0, 1])
  expect(kept.list.at(-1)).toBe('…')
  expect(JSON.stringify(kept).length).toBeLessThan(1000)
  const small = { buyer: '0x12', items: [{ price: 5 }, null, true] }
  expect(cutValue(small)).toEqual(small)
})
