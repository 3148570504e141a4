import { ERROR_EVENTS } from '@/types'
import { debug, error } from '@/utils/logger'
import { migrationUpdates } from './migrations/migrationUpdates'
import { isRecord, type StoredTree } from './migrations/tree'
import { SCHEMA_VERSION } from './schema'

/** Missing: the state is older than its record. Damaged: it can be of any version, the present one included. */
export type StoredVersion = number | 'missing' | 'damaged'

/** Migrations that turn an old shape into a new one, and do nothing to the new one. */
const CONVERSIONS = [3, 4, 11, 17, 20]
/** Migrations that only sort or drop entries. */
const CLEANINGS = [12, 13]

export interface MigratedTree {
  tree: StoredTree
  /** Numbers of the migrations that failed; each left the tree as it was. */
  failed: number[]
}

export function migrateTree(stored: StoredTree, version: StoredVersion): MigratedTree {
  const from = typeof version === 'number' ? version : -1
  const numbers = Object.keys(migrationUpdates)
    .map(Number)
    .filter(number => number > from && number <= SCHEMA_VERSION)
    .sort((a, b) => a - b)
  const failed: number[] = []
  const tree = numbers.reduce((before, number) => {
    debug(ERROR_EVENTS.SECURITY, `Performing migration ${number}`)
    try {
      const after = migrationUpdates[number](before)
      return version === 'damaged' ? keepingValues(before, after, number) : after
    } catch (cause) {
      error(ERROR_EVENTS.SECURITY, `Migration ${number} failed: `, cause)
      failed.push(number)
      return before
    }
  }, stored)
  return { tree, failed }
}

function keepingValues(before: StoredTree, after: StoredTree, number: number): StoredTree {
  if (CONVERSIONS.includes(number)) return after
  return CLEANINGS.includes(number) ? before : { ...after, ...withAbsent(before, after) }
}

/** `before` with what only `after` has. */
function withAbsent(before: StoredTree, after: StoredTree): StoredTree {
  const result: StoredTree = { ...before }
  for (const [name, value] of Object.entries(after)) {
    const stored = before[name]
    if (stored === undefined) result[name] = value
    else if (isRecord(stored) && isRecord(value)) result[name] = withAbsent(stored, value)
  }
  return result
}
