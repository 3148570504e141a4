import type { RootState } from '../reducer'

export const SCHEMA_VERSION = 22

/** The slices of the entry "persist:root", in its order. */
export const PERSISTED_SLICES = [
  'currencies',
  'tokens',
  'userPreferences',
  'devices',
  'accounts',
  'networks',
  'balances',
  'contacts',
  'activities',
  'delegation',
  'discovery',
  'sessions',
  'analytics',
  'browser',
  'versionUpdate',
  'notification',
] as const satisfies readonly (keyof RootState)[]

export type PersistedSlice = (typeof PERSISTED_SLICES)[number]

/** The member beside the slices that says which version wrote them. */
export const RECORD_MEMBER = '_persist'

export interface PersistenceRecord {
  version: number
  rehydrated: boolean
  /** Grows with every writing of the entry. */
  revision?: number
}

/**
 * Members that are newer than those of "persist:root", in the same form. They count only beside the
 * entry that they were written for: the records of both are then the same text.
 */
export const CHANGES_ENTRY = 'persist:changes'

/** The newest activities, which would else be encrypted with the whole history. Stands in either entry. */
export const NEWEST_MEMBER = 'activities:newest'
