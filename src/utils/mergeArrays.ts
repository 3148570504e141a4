import type { NftCollection } from '@/types'
import { HexUtils } from './HexUtils'

type Field<T> = Extract<keyof T, string>
/** Field names or [name, direction] pairs; earlier ones decide first. */
export type Order<T> = (Field<T> | [Field<T>, 'asc' | 'desc'])[]

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

function mergeValues(first: unknown, second: unknown, keepKeys: readonly string[]): unknown {
  if (second === undefined) return first
  if (Array.isArray(first) && Array.isArray(second)) {
    const length = Math.max(first.length, second.length)
    return Array.from({ length }, (_, i) => mergeValues(first[i], second[i], keepKeys))
  }
  if (!isRecord(first) || !isRecord(second)) return second
  const names = [...new Set([...Object.keys(first), ...Object.keys(second)])]
  return Object.fromEntries(
    names.map(name => {
      const isKept = keepKeys.includes(name) && first[name] !== undefined
      return [name, isKept ? first[name] : mergeValues(first[name], second[name], keepKeys)]
    }),
  )
}

/**
 * A deep merge in which the second record wins, but for what it leaves unset and for the fields
 * named in `keepKeys`, at any depth, that the first one has.
 */
export function mergeObjects<T extends object>(
  first: T,
  second: Partial<T>,
  keepKeys: readonly string[] = [],
): T {
  return mergeValues(first, second, keepKeys) as T
}

function compare(a: unknown, b: unknown): number {
  if (a === b) return 0
  if (a === undefined || a === null) return 1
  if (b === undefined || b === null) return -1
  return a < b ? -1 : a > b ? 1 : 0
}

function sortBy<T>(list: T[], order: Order<T>): T[] {
  const fields = order.map(entry => (Array.isArray(entry) ? entry : ([entry, 'asc'] as const)))
  return [...list].sort((a, b) => {
    for (const [field, direction] of fields) {
      const result = compare(a[field], b[field])
      if (result !== 0) return direction === 'desc' ? -result : result
    }
    return 0
  })
}

/**
 * Brings a stored list up to date: each stored item merged with the fresh one of the same key, then
 * the fresh items that are new. Keys are compared as they stand, so normalise addresses first.
 */
export function mergeArrays<T extends object>(
  first: readonly T[],
  second: readonly T[],
  key: keyof T,
  keepKeys: readonly string[] = [],
  order?: Order<T>,
): T[] {
  const fresh = new Map<unknown, T>()
  for (const item of second) if (!fresh.has(item[key])) fresh.set(item[key], item)
  const stored = new Set<unknown>(first.map(item => item[key]))
  const merged = [
    ...first.map(item => {
      const match = fresh.get(item[key])
      return match ? mergeObjects(item, match, keepKeys) : item
    }),
    ...second.filter(item => !stored.has(item[key])),
  ]
  return order ? sortBy(merged, order) : merged
}

/** Merges lists whose items are known by their address, in whatever form it was written. */
export function mergeByAddress<T extends { address: string }>(
  first: readonly T[],
  second: readonly T[],
): T[] {
  const normalized = (list: readonly T[]) =>
    list.map(item => ({ ...item, address: HexUtils.normalize(item.address) }))
  return mergeArrays(normalized(first), normalized(second), 'address')
}

export const mergeNftCollections = (
  first: readonly NftCollection[],
  second: readonly NftCollection[],
): NftCollection[] => mergeByAddress(first, second)
