/*
 * Covers the order of choice, with regions cut off (`en-GB` gives `en`) and unknown languages
 * falling through to English.
 */
import { expect, it } from 'vitest'
import { chooseLocale } from './chooseLocale'

it('speaks the stored language, else the first one of the device that it knows, else English', () => {
  expect(chooseLocale('en', ['de-DE'])).toBe('en')
  expect(chooseLocale(undefined, ['xx-YY', 'en-GB'])).toBe('en')
  expect(chooseLocale(undefined, ['xx'])).toBe('en')
  expect(chooseLocale('xx', [])).toBe('en')
})
