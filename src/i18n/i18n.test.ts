/*
 * Checks the translation layer without drawing anything: filling placeholders, wording durations,
 * recognising and detecting locales, and cutting messages at their slot. The texts come from the
 * detected language and are compared with English wording, so detection has to settle on English
 * here.
 */
import { describe, expect, it } from 'vitest'
import { en } from './en'
import { initFormatters } from './formatters'
import { isLocale } from './locales'
import { fillText } from './textFunctions'
import { detectLocale, i18n } from './translations'
import { splitAtSlot } from './WrapTranslation'

const LL = i18n()[detectLocale()]

describe('texts', () => {
  it('fills placeholders however they are written, and each occurrence of a name', () => {
    expect(LL.NOTIFICATION_received_token_transfer({ amount: '1.00', token: 'QSK' })).toContain('1.00 QSK')
    const dapp = 'https://a.example'
    // Three pieces mean that the value was put in twice.
    expect(LL.CONNECTED_APP_CHANGE_ACCOUNT_REQUEST_DESCRIPTION({ dapp }).split(dapp)).toHaveLength(3)
    expect(LL.ABOUT_BRIDGE_TOKEN({ name: 'A', label: 'B', symbol: 'C', url: '' })).toMatch(/\[\]\(\)$/)
    // @ts-expect-error a placeholder without a value fails the build
    expect(() => LL.SETTINGS_LABEL_name_max_length()).not.toThrow()
  })

  it('keeps values as they are, also when they look like markup of ours', () => {
    // A second pass over the result would fill {name} again, and a plain string replacement would
    // give $& and $1 a special meaning.
    expect(LL.NOTIFICATION_COPIED_CLIPBOARD({ name: '{name} $& $1' })).toContain('{name} $& $1')
  })

  it('counts seconds up to the first minute', () => {
    // 44 is the last value counted in seconds, and 45 the first one that dayjs words.
    expect([15, 44, 45].map(seconds => LL.UNDER_SECONDS({ seconds }))).toEqual([
      '~ 15 seconds',
      '~ 44 seconds',
      '~ a minute',
    ])
    expect(initFormatters('en').toSecondsDuration(7200)).toBe('2 hours')
  })

  // The columns are the results for 1, 40 and 7200 seconds. The made-up locale shows the fallback
  // to English.
  it.each([
    ['de', '1 Sekunde', '40 Sekunden', '2 Stunden'],
    ['fr', '1 seconde', '40 secondes', '2 heures'],
    ['pl', '1 sekunda', '40 sekund', '2 godziny'],
    ['ru', '1 секунда', '40 секунд', '2 часа'],
    ['tw', '1 秒', '40 秒', '2 小時'],
    ['zh', '1 秒', '40 秒', '2 小时'],
    ['elvish', '1 second', '40 seconds', '2 hours'],
  ])('words durations in %s', (locale, ...expected) => {
    // The formatter is handed to map by itself, so it must work without its object and ignore the
    // index that map adds.
    expect([1, 40, 7200].map(initFormatters(locale).toSecondsDuration)).toEqual(expected)
    // 11 and 12 end like one and few but take the form for many, while 21 counts as one.
    if (locale === 'ru')
      expect([2, 11, 21, 12].map(initFormatters(locale).toSecondsDuration)).toEqual([
        '2 секунды',
        '11 секунд',
        '21 секунда',
        '12 секунд',
      ])
  })

  it('leaves no placeholder open', () => {
    // Answers 1 to whatever name is asked for, so each text can be filled without listing its
    // placeholders. A number also suits the formatters.
    const anything = new Proxy({}, { get: () => 1 })
    for (const [key, text] of Object.entries(en))
      expect(fillText(text, anything, initFormatters('en')), key).not.toMatch(/[{}]/)
  })
})

it('accepts only languages that have their table', () => {
  // The match is exact in case and form, and an inherited name such as toString doesn't count as a
  // language.
  expect(['en', 'EN', 'fr', 'zh-TW', '', 'toString'].filter(isLocale)).toEqual(['en', 'fr'])
  // The first preference has no table, so the next one that has is taken, ahead of English.
  expect(detectLocale(() => ['fi', 'fr', 'en'])).toBe('fr')
})

// Two markers side by side give an empty middle. In the last case the split yields four pieces,
// and the fourth, d, is dropped.
it.each([
  ['Claim your <><> for free now', 'Claim your ', '', ' for free now'],
  ['<><> putting your assets at risk', '', '', ' putting your assets at risk'],
  ['Your own <><>', 'Your own ', '', ''],
  ['no marker', '', 'no marker', ''],
  ['a<>b', 'a', 'b', ''],
  ['a<>b<>c<>d', 'a', 'b', 'c'],
])('cuts %j at its slot', (message, prefix, middle, suffix) => {
  expect(splitAtSlot(message)).toEqual({ prefix, middle, suffix })
})
