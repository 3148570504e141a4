import type { KeyValueStore } from '@/platform/keyValueStore'
import { openMember, ROOT_ENTRY } from '@/security/rootEntry'
import { ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import type { StoredVersion } from './migrateTree'
import { isRecord, type StoredTree } from './migrations/tree'
import { withNewest } from './newestActivities'
import { CHANGES_ENTRY, NEWEST_MEMBER, RECORD_MEMBER } from './schema'

type Members = Record<string, unknown>

export interface StoredEntry {
  /** The whole entry as it was stored. */
  text: string
  /** The newest text of each member. */
  members: Members
  /** Names of the members that stand in the entry of changes, not yet in the entry itself. */
  changed: string[]
  /** The entry of changes, when it can't be read. */
  unreadableChanges?: string
  /** The slices that could be read. */
  tree: StoredTree
  /** Names of the slices that could not. */
  unreadable: string[]
  version: StoredVersion
  revision?: number
  /** The history as the entry itself holds it, when newer activities stand beside it. */
  olderActivities?: unknown
}

/** The cipher text of a member, without the quotes that it has inside the entry. */
export const bareHex = (stored: unknown): string | undefined =>
  typeof stored === 'string' ? stored.replace(/^["']|["']$/g, '').replace(/^0x/, '') : undefined

/** Nothing when nothing is stored; throws when the entry as a whole can't be read. Writes nothing. */
export function readRootEntry(instance: KeyValueStore, encryptionKey: string): StoredEntry | undefined {
  const text = instance.getString(ROOT_ENTRY)
  if (!text) return undefined
  const root = parseEntry(text)
  const changesText = instance.getString(CHANGES_ENTRY)
  const changes = changesText ? readChanges(changesText, encryptionKey, root[RECORD_MEMBER]) : NO_CHANGES
  // A whole history among the changes is younger than what the entry has beside its own.
  if (changes && 'activities' in changes.members) delete root[NEWEST_MEMBER]
  const members = { ...root, ...changes?.members }
  const { tree, unreadable } = openMembers(members, encryptionKey, changes?.tree)
  const { [RECORD_MEMBER]: record, [NEWEST_MEMBER]: newest, ...slices } = tree
  const olderActivities = newest && slices.activities
  if (newest) slices.activities = withNewest(slices.activities, newest)
  return {
    text,
    members,
    changed: Object.keys(changes?.members ?? {}),
    unreadableChanges: changes ? undefined : changesText,
    tree: slices,
    unreadable: unreadable.filter(name => name !== RECORD_MEMBER),
    version: versionOf(record, RECORD_MEMBER in members),
    olderActivities,
    revision: isRecord(record) && typeof record.revision === 'number' ? record.revision : undefined,
  }
}

function parseEntry(text: string): Members {
  let members: unknown
  try {
    members = JSON.parse(text)
  } catch {
    // Told below. The message of a parsing error quotes the text.
  }
  if (!isRecord(members)) throw new Error('The stored state is no record of slices')
  return members
}

interface Changes {
  members: Members
  tree: StoredTree
}

const NO_CHANGES: Changes = { members: {}, tree: {} }

/** None when they belong to another root; nothing when they can't be read. */
function readChanges(text: string, encryptionKey: string, rootRecord: unknown): Changes | undefined {
  try {
    const { [RECORD_MEMBER]: record, ...members } = parseEntry(text)
    if (record === undefined || bareHex(record) !== bareHex(rootRecord)) return NO_CHANGES
    const tree: StoredTree = {}
    for (const [name, stored] of Object.entries(members)) tree[name] = openMember(stored, encryptionKey)
    return { members, tree }
  } catch {
    error(ERROR_EVENTS.ENCRYPTION, "The latest changes of the state can't be read")
    return undefined
  }
}

function openMembers(
  members: Members,
  encryptionKey: string,
  opened: StoredTree = {},
): { tree: StoredTree; unreadable: string[] } {
  const tree = { ...opened }
  const unreadable: string[] = []
  for (const [name, stored] of Object.entries(members)) {
    if (Object.hasOwn(opened, name)) continue
    try {
      tree[name] = openMember(stored, encryptionKey)
    } catch (cause) {
      const problem = cause instanceof Error ? cause.message : ''
      error(ERROR_EVENTS.ENCRYPTION, `Stored state, ${name} : ${problem}`)
      unreadable.push(name)
    }
  }
  return { tree, unreadable }
}

function versionOf(record: unknown, isStored: boolean): StoredVersion {
  if (!isStored) return 'missing'
  return isRecord(record) && Number.isInteger(record.version) ? Number(record.version) : 'damaged'
}
