/*
 * Covers the choice of language and the removal of tags.
 */
import { expect, it } from 'vitest'
import { plainDescription } from './plainDescription'

it('keeps the words of a description, in the language or in English', () => {
  // "1 < 2" must survive because no letter follows the bracket.
  const texts = { en: ' <strong>Coin</strong> of <a href="https://x.example">Oskane</a>, 1 < 2\r\n', it: '' }
  expect(plainDescription(texts, 'de')).toBe('Coin of Oskane, 1 < 2')
  expect(plainDescription(texts, 'it')).toBe('')
  expect(plainDescription(undefined, 'en')).toBe('')
})
