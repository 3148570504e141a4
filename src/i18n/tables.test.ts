/*
 * Holds every other language's table against the English one. `marks` reduces a text to what
 * doesn't depend on its language, and `exceptions` changes single expectations. A failure names
 * the keys concerned, because the tests compare whole lists and objects instead of stopping at the
 * first text.
 */
import { describe, expect, it } from 'vitest'
import { tables } from './allTables'
import { en } from './en'
import { baseLocale, locales } from './locales'
import { sameTexts } from './testing/sameTexts'
import type { TextKey } from './textFunctions'

const keys = Object.keys(en) as TextKey[]

/** Each name with its formatter, as often as it stands in the text. */
const placeholders = (text: string) =>
  [...text.matchAll(/\{\s*(\w+)\s*(?::\s*\w+\s*)?(\|\s*\w+\s*)?\}/g)]
    .map(([, name, formatter = '']) => name + formatter.replace(/\s/g, ''))
    .sort()

/**
 * 'a<>b<>c' splits into three pieces, which makes two marks.
 */
const count = (text: string, mark: string) => text.split(mark).length - 1

/** What the screens read off a text, whatever its language. */
const marks = (text: string) => ({
  placeholders: placeholders(text),
  slots: count(text, '<>'),
  bold: count(text, '**'),
  links: [...text.matchAll(/\]\(([^)]*)\)/g)].map(([, target]) => target),
  bullets: count(text, '●'),
  lines: count(text, '\n'),
  blankBefore: /^\s/.test(text),
  blankAfter: /\s$/.test(text),
})

/** Where a language has good reasons to say it with other marks. */
const exceptions: Record<string, Partial<Record<TextKey, Partial<ReturnType<typeof marks>>>>> = {
  ja: { BANNER_MOSSBAY_DESC: { bold: 0 } },
  tr: { BANNER_TAMSEL_DESC: { bold: 2 } },
}

describe.each(locales.filter(locale => locale !== baseLocale))('the texts in %s', locale => {
  const table = tables[locale]

  it('has every text in the order of the English table, and none empty', () => {
    expect(Object.keys(table)).toEqual(keys)
    // A blank translation passes only where the English text is blank too.
    expect(keys.filter(key => !table[key].trim() && en[key].trim())).toEqual([])
  })

  it('keeps what the screens fill in or draw', () => {
    // Exceptions are spread last and replace only the marks they name: in `ja`,
    // BANNER_MOSSBAY_DESC must have no bold marks but still the English links and lines.
    const wanted = Object.fromEntries(
      keys.map(key => [key, { ...marks(en[key]), ...exceptions[locale]?.[key] }]),
    )
    expect(Object.fromEntries(keys.map(key => [key, marks(table[key])]))).toEqual(wanted)
  })

  it('speaks English only where that is meant', () => {
    // This works both ways: a text listed in `sameTexts` must really equal the English one.
    expect(keys.filter(key => table[key] === en[key])).toEqual(
      keys.filter(key => sameTexts[locale]?.includes(key)),
    )
  })
})
