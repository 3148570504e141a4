import { Migration11, Migration12 } from './activities'
import { Migration6, Migration13, Migration14, Migration16 } from './discovery'
import { Migration3 } from './sessions'
import {
  Migration2,
  Migration5,
  Migration7,
  Migration8,
  Migration9,
  Migration10,
  Migration15,
  Migration18,
  Migration19,
  Migration21,
  Migration22,
} from './settings'
import { Migration4, Migration17, Migration20 } from './tokens'
import type { StoredTree } from './tree'

/**
 * From the number's predecessor to the number. Each is frozen: it calls none of the app's living code,
 * since it must go on doing to old states what it did on the day that it was written.
 *
 * Numbers 2 and 20 still read genesis ids and contracts from the build's settings: only a release knows the
 * real ones.
 */
export const migrationUpdates: Record<number, (tree: StoredTree) => StoredTree> = {
  2: Migration2,
  3: Migration3,
  4: Migration4,
  5: Migration5,
  6: Migration6,
  7: Migration7,
  8: Migration8,
  9: Migration9,
  10: Migration10,
  11: Migration11,
  12: Migration12,
  13: Migration13,
  14: Migration14,
  15: Migration15,
  16: Migration16,
  17: Migration17,
  18: Migration18,
  19: Migration19,
  20: Migration20,
  21: Migration21,
  22: Migration22,
}
