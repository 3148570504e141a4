/*
 * Pins down helpers for versions, form lists, address filters, identicons, byte encoding, thrown
 * values and analytics events. The tests can run in any order: they share nothing but a constant
 * address.
 */
import { describe, expect, it } from 'vitest'
import { createBloom } from '@/chainkit/bloom'
import { AnalyticsEvent } from '@/types'
import { BloomUtils } from './BloomUtils'
import { creteAnalyticsEvent } from './creteAnalyticsEvent'
import { ErrorMessageUtils } from './ErrorMessageUtils'
import { FormUtils } from './FormUtils'
import { GlyphonUtils } from './GlyphonUtils'
import { PasswordUtils } from './PasswordUtils'
import { SemanticVersionUtils } from './SemanticVersionUtils'

const ADDRESS = '0x5ef79995FE8a89e0812330E4378eB2660ceDe699'

// A missing part counts as zero, so 2.1 equals 2.1.0, and what follows a dash is ignored. For
// 'unknown' both answers are false, so a false doesn't prove the opposite order.
it.each([
  ['2.1.10', '2.1.9', true, true],
  ['2.1.3', '2.1.3', false, true],
  ['2.1', '2.1.0', false, true],
  ['2.0.9', '2.1.3', false, false],
  ['2.1.3-7f3a-release', '2.1.3', false, true],
  ['unknown', '2.1.3', false, false],
  ['', '', false, false],
])('compares version %s with %s', (a, b, more, moreOrEqual) => {
  expect(SemanticVersionUtils.moreThan(a, b)).toBe(more)
  expect(SemanticVersionUtils.moreThanOrEqual(a, b)).toBe(moreOrEqual)
})

it('finds another record with the same value, but not the edited one itself', () => {
  const [first, second] = [{ alias: 'Ann' }, { alias: 'Bob' }]
  const list = [first, second]
  expect(FormUtils.alreadyExists('Ann', list, 'alias')).toBe(true)
  expect(FormUtils.alreadyExists('Ann', list, 'alias', first)).toBe(false)
  // The edited record is told by identity: a copy with the same alias excludes nothing, and Ann is
  // still found.
  expect(FormUtils.alreadyExists('Ann', list, 'alias', { alias: 'Ann' })).toBe(true)
})

it('rules an address out only by an empty filter', () => {
  expect(BloomUtils.testBloomForAddress(createBloom([ADDRESS]), 7, ADDRESS)).toBe(true)
  expect(BloomUtils.testBloomForAddress('0x0000', 7, ADDRESS)).toBe(false)
})

describe('identicon', () => {
  it('depends on the address alone, not on how it is written', () => {
    const picture = GlyphonUtils.getGlyphonImgSrc(ADDRESS)
    expect(picture).toMatch(/^<svg .*<\/svg>$/)
    expect(GlyphonUtils.getGlyphonImgSrc(ADDRESS.toLowerCase())).toBe(picture)
    expect(GlyphonUtils.getGlyphonImgSrc(ADDRESS.replace('5', '6'))).not.toBe(picture)
  })
})

it('keeps an IV through its text form', () => {
  const iv = PasswordUtils.getRandomIV(16)
  expect(iv).toHaveLength(16)
  expect(PasswordUtils.base64ToBuffer(PasswordUtils.bufferToBase64(iv))).toEqual(iv)
  // The 24 bits split into 63, 63, 59 and 61, which the standard alphabet writes with slashes; the
  // URL-safe one would give underscores.
  expect(PasswordUtils.bufferToBase64(new Uint8Array([255, 254, 253]))).toBe('//79')
})

it('reads any thrown value', () => {
  const circular: Record<string, unknown> = {}
  circular.self = circular
  const values = [new Error('why'), 'text', { code: 4 }, undefined, circular]
  // `map` hands the method over without its object, so it must work without `this`. JSON can't
  // hold a cycle, hence the last text.
  expect(values.map(ErrorMessageUtils.getErrorMessage)).toEqual([
    'why',
    'text',
    '{"code":4}',
    'undefined',
    'Unknown error',
  ])
})

it('gives an operation all seven properties', () => {
  const event = creteAnalyticsEvent({ medium: AnalyticsEvent.SEND, network: 'mainnet' })
  // Object.keys also counts properties set to undefined, so `failed` must be present even when
  // nobody gives it.
  expect(Object.keys(event)).toHaveLength(7)
  expect(event).toMatchObject({ medium: 'SEND', network: 'mainnet', failed: undefined })
})
