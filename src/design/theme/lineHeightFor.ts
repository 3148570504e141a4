import type { Locale } from '@/i18n'

/**
 * The least height of a line, in parts of the font size, for letters that reach further up or down than the
 * Latin ones that the type scale is made for. The text faces lack most of them: the system's face draws those.
 */
const tallest: Partial<Record<Locale, number>> = { hi: 1.55, ja: 1.4, ko: 1.4, tw: 1.4, vi: 1.5, zh: 1.4 }

/** Without a height of its own a line already fits whatever face it is drawn with. */
export function lineHeightFor(locale: Locale, font: { fontSize: number; lineHeight?: number }) {
  return font.lineHeight && Math.max(font.lineHeight, font.fontSize * (tallest[locale] ?? 0))
}
