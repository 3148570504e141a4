/*
 * Covers the merging of stored lists with freshly loaded ones, and the token helpers built on the
 * same idea. Stored items decide the order and fresh ones bring the values, except in fields the
 * caller protects.
 */
import { describe, expect, it } from 'vitest'
import { QSK, R3AP } from '@/constants/tokens'
import { mergeArrays, mergeObjects } from './mergeArrays'
import { TokenUtils } from './TokenUtils'

interface Row {
  id: string
  isHidden?: boolean
  balance?: string
  nested?: { a?: number; isHidden?: boolean; list?: (number | undefined)[] }
}

describe('mergeArrays', () => {
  it('updates stored items in place, keeps the marks of the user and appends new items', () => {
    const stored: Row[] = [
      { id: 'a', isHidden: true, balance: '1' },
      { id: 'b', balance: '2' },
      { id: 'c', isHidden: true },
    ]
    const fresh: Row[] = [
      { id: 'd' },
      { id: 'a', isHidden: false, balance: '5' },
      { id: 'a', balance: 'duplicate' },
      { id: 'c', balance: '7' },
      { id: 'B' },
    ]
    // `a` takes balance 5 from the first of its two fresh entries, but stays hidden because
    // `isHidden` is protected. `B` is appended as new, since keys are compared with their letter
    // case.
    expect(mergeArrays(stored, fresh, 'id', ['isHidden'])).toEqual([
      { id: 'a', isHidden: true, balance: '5' },
      { id: 'b', balance: '2' },
      { id: 'c', isHidden: true, balance: '7' },
      { id: 'd' },
      { id: 'B' },
    ])
    // The stored items themselves are not changed.
    expect(stored[0]?.balance).toBe('1')
  })

  it('sorts by several fields, equal items keeping their order', () => {
    const rows = [
      { id: 1, group: 'b' },
      { id: 2, group: 'a' },
      { id: 3, group: 'b' },
    ]
    // Group `a` puts 2 first; within `b` the descending id puts 3 before 1.
    expect(mergeArrays(rows, [], 'id', [], ['group', ['id', 'desc']]).map(row => row.id)).toEqual([2, 3, 1])
    expect(mergeArrays(rows, [], 'id', [], [['group', 'desc']]).map(row => row.id)).toEqual([1, 3, 2])
  })

  it('merges nested records by field and lists by position', () => {
    const first: Row = { id: 'a', nested: { a: 1, isHidden: false, list: [1, 2, 3] } }
    const second: Row = { id: 'a', balance: undefined, nested: { isHidden: true, list: [9, undefined] } }
    // Undefined never overwrites, so position 1 of the list keeps 2, and position 2 keeps 3 as the
    // second list is shorter. A protected `false` counts as set and stays.
    expect(mergeObjects(first, second, ['isHidden'])).toEqual({
      id: 'a',
      nested: { a: 1, isHidden: false, list: [9, 2, 3] },
    })
  })
})

describe('TokenUtils', () => {
  it('merges tokens whatever the letter case of their addresses', () => {
    const registry = { ...R3AP, address: R3AP.address.toUpperCase(), icon: 'new' }
    const merged = TokenUtils.mergeTokens([QSK, R3AP], [registry, { ...R3AP, address: '0xAB' }])
    // Addresses are normalised before matching, so the upper-case entry updates the stored token
    // instead of adding a second one.
    expect(merged.map(token => token.address)).toEqual(['0x0', R3AP.address.toLowerCase(), '0xab'])
    expect(merged[1]?.icon).toBe('new')
  })

  it('compares symbols apart from case and outer blanks', () => {
    expect(TokenUtils.compareSymbols('QSK ', 'qsk')).toBe(true)
    expect(TokenUtils.compareSymbols('QSK', undefined)).toBe(false)
    // Two unknown symbols do not count as equal.
    expect(TokenUtils.compareSymbols(undefined, undefined)).toBe(false)
    expect(['qsk', 'B4LT', 'USDT', undefined].map(TokenUtils.isOskaneToken)).toEqual([
      true,
      true,
      false,
      false,
    ])
  })
})
