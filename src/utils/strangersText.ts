/** What fits a title, a row or a button. */
export const LONGEST_NAME = 80
export const LONGEST_DESCRIPTION = 2000

/** They turn the direction of the text around them, or are never seen. Joiners stay: letters and emoji need them. */
const HIDDEN = /[\u00ad\u061c\u180e\u200b\u200e\u200f\u202a-\u202e\u2060-\u206f\ufeff\ufff9-\ufffb]/g
const HALVES = /\p{Cs}/gu
const SPACE = /[\s\p{Cc}]+/gu
/** No language piles up more marks on one letter. Hundreds would cover the lines above and below. */
const PILED_MARKS = /(\p{M}{8})\p{M}+/gu
/** What is seen as one character: a flag, a letter with its marks, an emoji with its colour and companions. */
const CHARACTERS =
  /[\u{1f1e6}-\u{1f1ff}]{2}|[\s\S](?:\p{M}|[\u{1f3fb}-\u{1f3ff}\u{e0020}-\u{e007f}]|\u200d[\u2190-\u2bff\u{1f000}-\u{1faff}]?)*/gu

/**
 * A name or description that a stranger wrote, as one line that may stand beside the wallet's own words. What is
 * longer ends with an ellipsis, between two characters.
 */
export function strangersText(text: string, longest = LONGEST_NAME): string {
  // Nobody needs to clean the whole of a million letters.
  const clean = text
    .slice(0, longest * 10)
    .replace(HIDDEN, '')
    .replace(HALVES, '')
    .replace(PILED_MARKS, '$1')
    .replace(SPACE, ' ')
    .trim()
  if (clean.length <= longest) return clean
  let kept = ''
  for (const [character] of clean.matchAll(CHARACTERS)) {
    if (kept.length + character.length >= longest) break
    kept += character
  }
  return `${kept.trimEnd()}…`
}
