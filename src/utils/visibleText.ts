/** Marks, embeddings, overrides and isolates: after them, text may stand in another order than it has. */
const TURNING = /[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g

/** A text that will be signed as it is: what would show it in another order stands there as its code. */
export const visibleText = (text: string): string =>
  text.replace(
    TURNING,
    character => `[U+${character.charCodeAt(0).toString(16).toUpperCase().padStart(4, '0')}]`,
  )
