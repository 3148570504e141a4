import type { KeyValueStore } from '@/platform/keyValueStore'
import { joinRootEntry, ROOT_ENTRY, sealMember, sealMemberInSteps } from '@/security/rootEntry'
import { ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import type { RootState } from '../reducer'
import type { ActivitiesState } from '../slices/activitiesSlice'
import { findNewest } from './newestActivities'
import { NFT_ENTRY, nftEntryText, type StoredNftLists } from './nftEntry'
import {
  CHANGES_ENTRY,
  NEWEST_MEMBER,
  PERSISTED_SLICES,
  type PersistedSlice,
  type PersistenceRecord,
  RECORD_MEMBER,
} from './schema'

/** A slice's state and the cipher text for it. */
export interface SealedSlice {
  state: unknown
  hex: string
  /** Whether the entry itself holds it, and not only the entry of changes beside it. */
  isInRoot: boolean
}

export type SealedSlices = Partial<Record<PersistedSlice, SealedSlice>>

/** The history's state and the cipher text for what it has beyond the entry. */
export interface SealedNewest {
  state: ActivitiesState
  hex: string
}

export interface StateWriterOptions {
  instance: KeyValueStore
  encryptionKey: string
  getState: () => RootState
  record: PersistenceRecord
  /** The record's cipher text, as the entry holds it. */
  recordHex?: string
  /** What is stored already. */
  sealed?: SealedSlices
  newest?: SealedNewest
  /** The entry is there, and of this version. */
  isRootCurrent: boolean
  /** The hidden and reported collections, as they are stored. */
  nftLists: StoredNftLists
  /** How long the first write may wait, in ms: at the start the screen needs the time. */
  firstRest?: number
}

/** How long one turn may encrypt before it lets the screen draw. */
const TURN_MS = 5
/** After a write the writer rests this many times as long, so that a burst of changes costs little. */
const REST_FACTOR = 10
const RETRY_MS = 5000
/** Digits of cipher text from which on a slice is encrypted in turns. */
const HEAVY = 64 * 1024
/** Digits from which on the entry isn't written anew for every small change. */
const LARGE = 512 * 1024
/** Stored at once and together: an account without its wallet, or the reverse, must not reach the store. */
const INSEPARABLE: readonly PersistedSlice[] = ['devices', 'accounts', 'delegation']

/**
 * Keeps the stored state up with the store. Only slices that changed are encrypted again, large ones in
 * turns; beside a long history, small changes first go into an entry of their own. No changed setting
 * thus holds up the screen, and no payment has the whole history encrypted. A flush brings everything into
 * the one entry, and into the form, that the vault knows.
 */
export class StateWriter {
  readonly #options: StateWriterOptions
  #sealed: SealedSlices
  #newest: SealedNewest | undefined
  #record: PersistenceRecord
  #recordHex: string
  #isRootCurrent: boolean
  #hasUnwritten = false
  #storedNftLists: StoredNftLists
  #heavyWork: Generator<void, void> | undefined
  #timer: ReturnType<typeof setTimeout> | undefined
  #restUntil = 0
  #isStopped = false

  constructor(options: StateWriterOptions) {
    this.#options = options
    this.#record = options.record
    this.#recordHex = options.recordHex ?? ''
    this.#sealed = { ...options.sealed }
    this.#newest = options.newest
    this.#isRootCurrent = options.isRootCurrent
    this.#storedNftLists = options.nftLists
    this.#restUntil = performance.now() + (options.firstRest ?? 0)
  }

  /** To be called after every change of the store. */
  onChange = (): void => {
    if (this.#timer === undefined) this.#schedule(this.#restUntil - performance.now())
  }

  /** Writes at once whatever isn't written yet. Throws when the store refuses it. */
  save(): void {
    this.#writeAll(() => this.#writeChangesOrRoot())
  }

  /** The same, and leaves nothing beside the one entry. */
  flush(): void {
    this.#writeAll(() => {
      if (this.#newest) this.#seal(['activities'])
      this.#writeRoot()
    })
  }

  #writeAll(write: () => void): void {
    if (this.#isStopped) return
    this.#cancelTurn()
    this.#heavyWork = undefined
    // Stands only if the rest fails.
    this.#schedule(RETRY_MS)
    this.#sealNewest()
    this.#seal(this.#changedSlices())
    this.#writeNftLists()
    write()
    this.#cancelTurn()
  }

  /** Nothing is written until `resume`. */
  stop(): void {
    this.#isStopped = true
    this.#heavyWork = undefined
    this.#cancelTurn()
  }

  /** Goes on where it stopped: only while nobody else has written into the store. */
  resume(): void {
    this.#isStopped = false
    this.onChange()
  }

  #cancelTurn(): void {
    clearTimeout(this.#timer)
    this.#timer = undefined
  }

  #schedule(delay: number): void {
    if (!this.#isStopped) this.#timer = setTimeout(this.#takeTurn, Math.max(0, delay))
  }

  #takeTurn = (): void => {
    this.#timer = undefined
    try {
      const start = performance.now()
      this.#sealNewest()
      this.#seal(this.#changedSlices().filter(slice => !this.#isHeavy(slice)))
      this.#workUntil(start + TURN_MS)
      this.#writeNftLists()
      this.#writeChangesOrRoot()
      if (this.#heavyWork || this.#changedSlices().length > 0) this.#schedule(0)
    } catch (cause) {
      // A full disk, most likely. The state in memory is whole, so it is tried again.
      error(ERROR_EVENTS.ENCRYPTION, 'Failed to store the state: ', cause)
      this.#schedule(RETRY_MS)
    }
  }

  #changedSlices(): PersistedSlice[] {
    const state = this.#options.getState()
    return PERSISTED_SLICES.filter(
      slice =>
        this.#sealed[slice]?.state !== state[slice] &&
        !(slice === 'activities' && this.#newest?.state === state.activities),
    )
  }

  /** Beside a long history that is stored, its newest records are all that needs to be encrypted. */
  #sealNewest(): void {
    const { activities: state } = this.#options.getState()
    const sealed = this.#sealed.activities
    if (!sealed?.isInRoot || !this.#isRootCurrent || this.#length(PERSISTED_SLICES) < LARGE) return
    if (state === (this.#newest?.state ?? sealed.state)) return
    const newest = findNewest(sealed.state as ActivitiesState, state)
    if (!newest) return
    this.#newest = { state, hex: sealMember(newest, this.#options.encryptionKey) }
    this.#hasUnwritten = true
  }

  #isHeavy(slice: PersistedSlice): boolean {
    return (this.#sealed[slice]?.hex.length ?? 0) >= HEAVY && !INSEPARABLE.includes(slice)
  }

  #seal(slices: PersistedSlice[]): void {
    const state = this.#options.getState()
    for (const slice of slices) {
      this.#keep(slice, state[slice], sealMember(state[slice], this.#options.encryptionKey))
    }
  }

  #keep(slice: PersistedSlice, state: unknown, hex: string): void {
    this.#sealed[slice] = { state, hex, isInRoot: false }
    if (slice === 'activities') this.#newest = undefined
    this.#hasUnwritten = true
  }

  #workUntil(end: number): void {
    this.#heavyWork ??= this.#sealHeavySlices()
    let isDone = false
    while (!isDone && performance.now() < end) isDone = this.#heavyWork.next().done ?? false
    if (isDone) this.#heavyWork = undefined
  }

  *#sealHeavySlices(): Generator<void, void> {
    const state = this.#options.getState()
    for (const slice of this.#changedSlices().filter(name => this.#isHeavy(name))) {
      const hex = yield* sealMemberInSteps(state[slice], this.#options.encryptionKey)
      this.#keep(slice, state[slice], hex)
    }
  }

  #writeNftLists(): void {
    const { blackListedCollections, reportedCollections } = this.#options.getState().nft
    const stored = this.#storedNftLists
    if (
      stored.blackListedCollections === blackListedCollections &&
      stored.reportedCollections === reportedCollections
    ) {
      return
    }
    const lists = { blackListedCollections, reportedCollections }
    this.#options.instance.set(NFT_ENTRY, nftEntryText(lists))
    this.#storedNftLists = lists
  }

  #changesToRoot(): PersistedSlice[] {
    return PERSISTED_SLICES.filter(slice => !this.#sealed[slice]?.isInRoot)
  }

  #writeChangesOrRoot(): void {
    if (this.#canWriteChanges()) this.#writeChanges()
    else this.#writeRoot()
  }

  #canWriteChanges(): boolean {
    const changes = this.#changesToRoot()
    if (!this.#isRootCurrent || changes.some(slice => INSEPARABLE.includes(slice))) return false
    const whole = this.#length(PERSISTED_SLICES)
    return whole >= LARGE && this.#length(changes) < whole / 4
  }

  #length = (slices: readonly PersistedSlice[]): number =>
    slices.reduce((sum, slice) => sum + (this.#sealed[slice]?.hex.length ?? 0), 0)

  #writeChanges(): void {
    if (!this.#hasUnwritten) return
    this.#options.instance.set(CHANGES_ENTRY, this.#entryText(this.#changesToRoot(), this.#recordHex))
    this.#hasUnwritten = false
  }

  #writeRoot(): void {
    if (this.#isRootCurrent && !this.#hasUnwritten && this.#changesToRoot().length === 0) return
    const { instance, encryptionKey } = this.#options
    const start = performance.now()
    // Changes that were stored beside the last revision say nothing about this one.
    const record = { ...this.#record, revision: (this.#record.revision ?? 0) + 1 }
    const recordHex = sealMember(record, encryptionKey)
    instance.set(ROOT_ENTRY, this.#entryText(PERSISTED_SLICES, recordHex))
    this.#record = record
    this.#recordHex = recordHex
    this.#isRootCurrent = true
    this.#hasUnwritten = false
    for (const slice of PERSISTED_SLICES) {
      const sealed = this.#sealed[slice]
      if (sealed) this.#sealed[slice] = { ...sealed, isInRoot: true }
    }
    if (instance.contains(CHANGES_ENTRY)) instance.delete(CHANGES_ENTRY)
    const end = performance.now()
    this.#restUntil = end + (end - start) * REST_FACTOR
  }

  #entryText(slices: readonly PersistedSlice[], recordHex: string): string {
    const members: Record<string, string> = this.#newest ? { [NEWEST_MEMBER]: this.#newest.hex } : {}
    for (const slice of slices) members[slice] = this.#sealed[slice]?.hex ?? ''
    return joinRootEntry({ ...members, [RECORD_MEMBER]: recordHex })
  }
}
