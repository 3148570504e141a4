/*
 * Checks arithmetic and display of amounts against exact values. Amounts go in as decimal or
 * hexadecimal text, `bigint` or number, and come out as plain digits, hex, `bigint` or locale
 * text. Expected values computed with `bigint` stay exact where a floating-point number would lose
 * digits.
 */
import { describe, expect, it } from 'vitest'
import { BigNumberUtils, BigNutils } from './BigNutils'

const WORD = `0x${'f'.repeat(64)}`

describe('BigNutils', () => {
  it('keeps every digit between the forms of an amount', () => {
    expect(BigNutils(WORD).toBigInt).toBe(2n ** 256n - 1n)
    expect(BigNutils(2n ** 256n - 1n).toHex).toBe('f'.repeat(64))
    expect(BigNutils('1000000000000000000').toHuman(18).toString).toBe('1')
    // One base unit at 18 decimals has 17 zeros after the point; the library's default text for it
    // would be `1e-18`.
    expect(BigNutils('1').toHuman(18).toString).toBe(`0.${'0'.repeat(17)}1`)
    expect(BigNutils(1e30).toString).toBe(`1${'0'.repeat(30)}`)
    expect(BigNutils('1.5').addTrailingZeros(18).toHex).toBe(1_500_000_000_000_000_000n.toString(16))
    expect(BigNutils('0.1').plus('0.2').toString).toBe('0.3')
    expect(BigNutils('1.999').toBigInt).toBe(1n)
    expect([BigNutils(), BigNutils(''), BigNutils('0x'), BigNutils('0x0')].every(n => n.isZero)).toBe(true)
  })

  it('drops the fraction of a fee coefficient before the base price is added', () => {
    const base = 10_000_000_000_000n
    // 10^13 × 127 / 255 is 4,980,392,156,862.7…, which `idiv` cuts to 4,980,392,156,862; with the
    // base added the price is 14,980,392,156,862.
    const price = BigNutils(base.toString()).times(127).idiv(255).plus(base.toString())
    expect(price.toBigInt).toBe((base * 127n) / 255n + base)
  })

  it('changes in place, and a clone leaves the original alone', () => {
    const shared = BigNutils('10')
    expect(shared.clone().multiply(2).toString).toBe('20')
    expect(shared.toString).toBe('10')
    expect(shared.multiply(2)).toBe(shared)
    expect(shared.toNumber).toBe(20)
    // `toString` is a getter here, so a template text works only through `Symbol.toPrimitive`;
    // without that it would throw a TypeError.
    expect(`${shared} wei`).toBe('20 wei')
  })

  it('cuts to places and never rounds an amount up', () => {
    expect(BigNutils('1.99999').decimals(4).toString).toBe('1.9999')
    expect(BigNutils('0.999').toTokenFormat_string(2)).toBe('0.99')
    // Cutting leaves a negative zero, whose sign must not be shown.
    expect(BigNutils('-0.001').toTokenFormat_string(2)).toBe('0')
  })

  // Spanish groups digits only from five on, Hindi in pairs after the first three, and an invalid
  // locale tag falls back to the English form.
  it.each([
    ['1234567.891', 2, undefined, '1,234,567.89'],
    ['1234567.891', 2, 'nl-BE', '1.234.567,89'],
    ['123456789', 0, 'hi', '12,34,56,789'],
    ['1234.5', 2, 'es', '1234,5'],
    ['12345.5', 2, 'es', '12.345,5'],
    ['1234.5', 2, 'no such locale', '1,234.5'],
    ['0', 0, undefined, '0'],
  ])('shows %s with %i places in %s', (value, places, locale, text) => {
    expect(BigNutils(value).toTokenFormat_string(places, locale)).toBe(text)
  })

  it('converts to fiat, from display texts too, and marks amounts below a cent', () => {
    const convert = (amount: string, rate: number) => BigNutils().toCurrencyConversion(amount, rate)
    expect(convert('1234.56', 2)).toEqual({
      value: '2469.12',
      preciseValue: '2469.12',
      isLeesThan_0_01: false,
    })
    expect(convert(BigNutils('1234567.8').toTokenFormat_string(18), 1).preciseValue).toBe('1234567.8')
    expect(convert(BigNutils('1234.56').toTokenFormat_string(2, 'nl-BE'), 1).value).toBe('1234.56')
    // The display text is `0,125`: its comma must be read as the decimal sign, though three digits
    // follow it as in a thousands group.
    expect(convert(BigNutils('0.125').toTokenFormat_string(3, 'nl-BE'), 1).preciseValue).toBe('0.125')
    expect(convert('0.001', 2)).toEqual({ value: '0.01', preciseValue: '0.002', isLeesThan_0_01: true })
    expect(convert('0', 2)).toMatchObject({ value: '0.00', isLeesThan_0_01: false })
    expect(BigNutils().toTokenConversion('10', '0.04').toString).toBe('250')
  })

  it('picks and averages', () => {
    expect(BigNumberUtils.min(3n, 2n ** 70n, 5n).toBigInt).toBe(3n)
    expect(BigNumberUtils.max(3n, 2n ** 70n, 5n).toBigInt).toBe(2n ** 70n)
    expect(BigNumberUtils.average(['0x1', '0x2', '0x6']).toString).toBe('3')
    // Dividing the empty sum by a length of 0 would give NaN, so the sum is returned undivided.
    expect(BigNumberUtils.average([]).isZero).toBe(true)
  })
})
