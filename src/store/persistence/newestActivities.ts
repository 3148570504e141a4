import type { ActivitiesState } from '../slices/activitiesSlice'
import { isRecord } from './migrations/tree'

/** What stands before the stored history, and how many of its records that replaces. */
export interface NewestActivities {
  records: unknown[]
  replaced: number
}

const MOST = 100

/** Nothing when the two differ in more than the newest records. Unchanged records are known by their identity. */
export function findNewest(stored: ActivitiesState, state: ActivitiesState): NewestActivities | undefined {
  const [before, after] = [stored.activities, state.activities]
  let shared = 0
  while (shared < Math.min(before.length, after.length) && before.at(-1 - shared) === after.at(-1 - shared)) {
    shared++
  }
  const records = after.slice(0, after.length - shared)
  return records.length > MOST ? undefined : { records, replaced: before.length - shared }
}

/** The stored history brought up to date. */
export function withNewest(stored: unknown, newest: unknown): unknown {
  if (!isRecord(newest) || !Array.isArray(newest.records)) return stored
  const before = isRecord(stored) && Array.isArray(stored.activities) ? stored.activities : []
  return { activities: [...newest.records, ...before.slice(Number(newest.replaced))] }
}
