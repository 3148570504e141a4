/*
 * Checks how text from strangers is shown: strangersText makes one short line of it and drops
 * characters that turn its direction, while visibleText keeps the line breaks and writes such
 * characters out by their code.
 */
import { describe, expect, it } from 'vitest'
import { strangersText } from './strangersText'
import { visibleText } from './visibleText'

describe('Texts of strangers', () => {
  it.each([
    ['Plain name', 'Plain name'],
    ['  One\r\n\n two\u2028three\tfour\u0000 ', 'One two three four'],
    ['Pay \u202e0001\u202c QSK', 'Pay 0001 QSK'],
    ['\u2066a\u2069\u200eb\u200fc\u061cd\u200be', 'abcde'],
    // Right-to-left languages, joiners inside words, letters with marks.
    ['שלום עולם', 'שלום עולם'],
    ['می‌خواهم', 'می‌خواهم'],
    ['क्‍ष हिन्दी', 'क्‍ष हिन्दी'],
    ['👩‍👩‍👧‍👦 🏴󠁧󠁢󠁳󠁣󠁴󠁿 👍🏽 🇨🇭 ❤️ 1️⃣', '👩‍👩‍👧‍👦 🏴󠁧󠁢󠁳󠁣󠁴󠁿 👍🏽 🇨🇭 ❤️ 1️⃣'],
    ['half \ud83d emoji', 'half emoji'],
    [`a${'\u0301'.repeat(50)}b`, `a${'\u0301'.repeat(8)}b`],
    ['', ''],
  ])('shows %j as %j', (text, shown) => expect(strangersText(text)).toBe(shown))

  // The ellipsis takes one of the allowed UTF-16 units. A flag takes four, so a limit of 8 leaves
  // room for one: two would fill it and leave none for the ellipsis.
  it.each([
    ['abcdef', 6, 'abcdef'],
    ['abcdefg', 6, 'abcde…'],
    ['abcd efg', 6, 'abcd…'],
    // Never a part of an emoji, a flag, or a letter without its marks.
    ['ab👩‍👩‍👧‍👦cd', 8, 'ab…'],
    ['🇨🇭🇨🇭🇨🇭', 8, '🇨🇭…'],
    ['abe\u0301\u0301xyz', 5, 'ab…'],
    ['👍🏽👍🏽👍🏽', 8, '👍🏽…'],
    [`${'a\u200d'.repeat(99)}`, 10, 'a\u200da\u200da\u200da\u200d…'],
  ])('cuts %j at %i', (text, longest, shown) => expect(strangersText(text, longest)).toBe(shown))

  it('takes no time for the longest texts', () => {
    const start = performance.now()
    // Only the first 800 units, ten times the default limit, are cleaned, so the length of the
    // input hardly matters.
    for (const part of ['a', '\n', '\u0301', '\u200d', '👍', '\u202e']) {
      expect(strangersText(part.repeat(2_000_000)).length).toBeLessThanOrEqual(80)
    }
    expect(performance.now() - start).toBeLessThan(500)
  })

  it.each([
    ['Pay \u202e0001\u202c', 'Pay [U+202E]0001[U+202C]'],
    ['\u2067x\u2069 \u200f\u061c', '[U+2067]x[U+2069] [U+200F][U+061C]'],
    ['שלום\n👩‍👧 می‌خواهم', 'שלום\n👩‍👧 می‌خواهم'],
  ])('lets the signer see %j as %j', (text, shown) => expect(visibleText(text)).toBe(shown))
})
