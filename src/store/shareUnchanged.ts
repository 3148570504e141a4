import { current, isDraft } from '@reduxjs/toolkit'

type Fields = Record<string, unknown>

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/**
 * `next`, with every part that equals the one in `previous` taken from there. A refresh that brings
 * nothing new thus keeps the identity of the stored value: nothing is drawn or written again.
 */
export function shareUnchanged<T>(previous: unknown, next: T): T
export function shareUnchanged(previous: unknown, next: unknown): unknown {
  const before = isDraft(previous) ? current(previous) : previous
  return share(before, next)
}

function share(before: unknown, next: unknown): unknown {
  const after = isDraft(next) ? current(next) : next
  if (Object.is(before, after)) return before
  if (Array.isArray(before) && Array.isArray(after)) {
    const shared = after.map((item, index) => share(before[index], item))
    return before.length === after.length && shared.every((item, i) => Object.is(item, before[i]))
      ? before
      : shared
  }
  if (!isRecord(before) || !isRecord(after)) return after
  const keys = Object.keys(after)
  const shared = Object.fromEntries(keys.map(key => [key, share(before[key], after[key])]))
  const isSame =
    Object.keys(before).length === keys.length &&
    keys.every(key => Object.hasOwn(before, key) && Object.is(shared[key], before[key]))
  return isSame ? before : shared
}
