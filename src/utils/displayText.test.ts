/*
 * Covers the helpers that turn dates, percentages, prices, names and addresses into text for the
 * screen, and the choice of the app's language. The device's languages come from a mock that each
 * language case fills before it asks. One case removes `Intl` altogether to reach the fallbacks,
 * and the hook after each test brings it back for the others.
 */
import { afterEach, describe, expect, it, vi } from 'vitest'
import { AnimationUtils } from './AnimationUtils'
import { DateUtils } from './DateUtils'
import { FormattingUtils } from './FormattingUtils'
import { LocaleUtils } from './LocaleUtils'
import { StringUtils } from './StringUtils'

/**
 * Vitest moves `vi.mock` above the imports, so the object its factory uses must be hoisted as
 * well. The mock reads `locales` at each call, which lets a test replace the list.
 */
const device = vi.hoisted(() => ({ locales: [] as string[] }))
vi.mock('@/platform/deviceInfo', () => ({ getDeviceLocales: () => device.locales }))
afterEach(() => vi.unstubAllGlobals())

/**
 * Months count from zero in `Date.UTC`, so 11 is December.
 */
const AFTERNOON = Date.UTC(2026, 11, 17, 15, 5)

describe('formatDateTime', () => {
  it('tells the half of the day, in the asked zone', () => {
    expect(DateUtils.formatDateTime(AFTERNOON, 'en', 'UTC')).toBe('Dec 17, 2026 - 3:05 PM')
    // Tokyo is nine hours ahead: 15:05 becomes 00:05 of the next day, written as 12:05 AM.
    expect(DateUtils.formatDateTime(AFTERNOON, 'en', 'Asia/Tokyo')).toBe('Dec 18, 2026 - 12:05 AM')
    expect(DateUtils.formatDateTime(AFTERNOON, 'tw', 'UTC')).toBe('2026年12月17日 - 下午3:05')
  })

  it('refuses what the platform does not know', () => {
    expect(() => DateUtils.formatDateTime(AFTERNOON, 'en', 'Mars/Base')).toThrow(
      'Invalid timezone: Mars/Base.',
    )
    // With both wrong, the locale is the one reported.
    expect(() => DateUtils.formatDateTime(AFTERNOON, 'no such', 'Mars/Base')).toThrow(
      'Invalid locale: no such.',
    )
  })

  it('still works on a platform without formatters', () => {
    vi.stubGlobal('Intl', undefined)
    // Without formatters the Italian request gets the English form.
    expect(DateUtils.formatDateTime(AFTERNOON, 'it', 'UTC')).toBe('Dec 17, 2026 - 3:05 PM')
    expect(AnimationUtils.numberToPercentWorklet(1.5)).toBe('1.50%')
  })
})

it.each([
  [1.5, {}, '1.50%'],
  [-2.5, { precision: 0, absolute: true }, '2%'],
  [-0.001, {}, '0.00%'],
  [1234.5, { locale: 'de-DE' }, '1.234,50%'],
  [Number.NaN, {}, '-'],
  [undefined, {}, '-'],
])('writes the percentage %d with %j', (value, options, text) => {
  // A half is not rounded up here: -2.5 without decimals gives 2. A value that rounds to zero
  // loses its minus sign, and an absent or NaN value becomes a dash.
  expect(AnimationUtils.numberToPercentWorklet(value, options)).toBe(text)
})

it('refuses a negative precision', () => {
  expect(() => AnimationUtils.numberToPercentWorklet(1, { precision: -1 })).toThrow('negative precision')
})

it.each([
  [0.5, '0.5000'],
  [1e-7, '0.0000001000'],
  [0.0000001234, '0.0000001234'],
  [-0.0000001234, '-0.0000001234'],
  [Number.NaN, '-'],
])('writes the price %d in full', (value, text) => {
  // Small prices keep four significant digits instead of an exponent, so 1e-7 takes ten decimals.
  expect(AnimationUtils.convertSmallSciNotationToDecimal(value)).toBe(text)
})

describe('names and addresses', () => {
  it('shortens an alias only where that helps', () => {
    expect(FormattingUtils.formatAlias('a'.repeat(18))).toHaveLength(18)
    // The limit of 18 is inclusive. One letter more leaves six at each end, while keeping 9 and 8
    // of 19 would hide just two, so that alias stays whole.
    expect(FormattingUtils.formatAlias('a'.repeat(19))).toBe('aaaaaa…aaaaaa')
    expect(FormattingUtils.formatAlias('a'.repeat(19), 18, 9, 8)).toHaveLength(19)
    expect(StringUtils.truncateTextIfSizeIsGreaterThan(8, 'seven77 9')).toBe('seven77...')
    expect(StringUtils.capitalize('buy now')).toBe('Buy now')
    expect(FormattingUtils.humanUrl('https://example.com/page')).toBe('https://…m/page')
    expect(FormattingUtils.removeUrlProtocolAndPath('https://a.example:80/x')).toBe('a.example:80')
    expect(() => FormattingUtils.removeUrlProtocolAndPath('nonsense')).toThrow()
  })

  it('does not take an unknown amount for zero', () => {
    expect(['0', 0, '0x0', '0.0'].every(FormattingUtils.isZero)).toBe(true)
    // An amount not loaded yet must not look like an empty balance.
    expect([undefined, null, '', '1'].some(FormattingUtils.isZero)).toBe(false)
  })
})

it.each([
  [['ca-ES', 'fr-CH', 'en-GB'], 'fr', 'fr-CH'],
  [['zh-Hant-TW'], 'zh', 'zh-Hant-TW'],
  [['ca-ES'], 'en', undefined],
])('picks from the device languages %j', (locales, locale, tag) => {
  device.locales = locales
  // The first device language that the app supports wins, and the tag keeps its region. Without a
  // match the app speaks English and has no tag.
  expect([LocaleUtils.getLocale(), LocaleUtils.getLanguageTag()]).toEqual([locale, tag])
})
