/*
 * Fixes which texts `HexUtils` accepts and the exact form it returns, on which the keys of stored
 * state depend.
 */
import { describe, expect, it } from 'vitest'
import { HexUtils } from './HexUtils'

const ADDRESS = '0x5ef79995FE8a89e0812330E4378eB2660ceDe699'

describe('HexUtils', () => {
  it('gives one form for every way to write a value', () => {
    // Upper case also turns the prefix into "0X", so that spelling is covered as well.
    const forms = [ADDRESS, ADDRESS.toLowerCase(), ADDRESS.toUpperCase(), ADDRESS.slice(2)]
    expect(new Set(forms.map(HexUtils.normalize))).toEqual(new Set([ADDRESS.toLowerCase()]))
    expect(HexUtils.normalize('0x0')).toBe('0x0')
  })

  it('refuses other texts without repeating them', () => {
    // The pattern is anchored at both ends, so a message that added the refused text would fail.
    expect(() => HexUtils.normalize('secret words')).toThrow(/^Not a hexadecimal text$/)
    expect(() => HexUtils.normalize('')).toThrow()
  })

  it('adds and removes the prefix once', () => {
    expect([HexUtils.addPrefix('ab'), HexUtils.addPrefix('0xab')]).toEqual(['0xab', '0xab'])
    expect([HexUtils.removePrefix('ab'), HexUtils.removePrefix('0xab')]).toEqual(['ab', 'ab'])
  })

  // Each row gives the text, then `isValid`, then `isInvalid`. The two are not opposites: "0x" is
  // true for both, as an empty byte string without digits. A trailing line break is refused.
  it.each([
    ['0xAB', true, false],
    ['ab', true, false],
    ['0x', true, true],
    ['', false, true],
    ['0xg', false, true],
    ['ab\n', false, true],
  ])('judges %j', (text, valid, invalid) => {
    expect([HexUtils.isValid(text), HexUtils.isInvalid(text)]).toEqual([valid, invalid])
  })

  it('compares digits only', () => {
    expect(HexUtils.compare('0xAB', 'ab')).toBe(true)
    // Digits are compared as text, not as a number, so a leading zero counts.
    expect(HexUtils.compare('ab', '0ab')).toBe(false)
    expect(HexUtils.isInvalid(undefined)).toBe(true)
  })

  it('makes random texts of the asked number of bytes', () => {
    const nonces = new Set(Array.from({ length: 100 }, () => HexUtils.generateRandom(8)))
    expect(nonces.size).toBe(100)
    expect([...nonces].every(nonce => /^[0-9a-f]{16}$/.test(nonce))).toBe(true)
    // Two digits for each byte.
    expect(HexUtils.generateRandom(256)).toHaveLength(512)
  })
})
