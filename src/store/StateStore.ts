import { ROOT_ENTRY } from '@/security/rootEntry'
import type { EncryptedStorageHandle } from '@/security/SecurityState'
import type { StateOwner } from '@/security/StateOwner'
import { type BrowserTab, ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import { resetActions } from './actions/appActions'
import { type AppStore, createAppStore } from './createAppStore'
import { readNftState } from './persistence/nftEntry'
import { bareHex, readRootEntry, type StoredEntry } from './persistence/readRootEntry'
import { restoreState } from './persistence/restoreState'
import { type SealedNewest, type SealedSlices, StateWriter } from './persistence/StateWriter'
import { NEWEST_MEMBER, PERSISTED_SLICES, RECORD_MEMBER, SCHEMA_VERSION } from './persistence/schema'
import { setAside } from './persistence/setAside'
import { type RootState, reducer } from './reducer'
import { resetCacheState } from './slices/cacheSlice'
import { initialStateNft } from './slices/nftSlice'
import { movePictures, tabPictures } from './tabPictures'

/** States whose application left the screen while the vault stayed open, by the handle that it stayed open with. */
const waiting = new WeakMap<EncryptedStorageHandle, StateStore>()

/** The application's state and its stored copy, wherever the vault wants that to be. */
export class StateStore implements StateOwner {
  readonly store: AppStore
  /** Both absent once it is closed. */
  #handle: EncryptedStorageHandle | undefined
  #writer: StateWriter | undefined
  /** Where the pictures of the browser's tabs lie; a new user has none. */
  #images: EncryptedStorageHandle | undefined
  #tabs: readonly BrowserTab[] | undefined

  private constructor(store: AppStore, handle: EncryptedStorageHandle, writer: StateWriter) {
    this.store = store
    this.#handle = handle
    this.#writer = writer
    store.subscribe(() => {
      this.#writer?.onChange()
      this.#dropPictures()
    })
  }

  /** A picture goes with its tab. */
  #dropPictures(): void {
    const { tabs } = this.store.getState().discovery.tabsManager
    const isDue = !this.#tabs || tabs.length < this.#tabs.length
    this.#tabs = tabs
    if (!this.#images || !this.#writer || !isDue) return
    try {
      tabPictures.keepOnly(this.#images, tabs)
    } catch (cause) {
      // The next start tries it again.
      error(ERROR_EVENTS.DAPP, "A closed tab's picture remains: ", cause)
    }
  }

  /** The state that waits for this handle, else the stored one. */
  static enter(handle: EncryptedStorageHandle, images?: EncryptedStorageHandle): StateStore {
    const state = waiting.get(handle) ?? StateStore.open(handle, images)
    if (waiting.delete(handle)) {
      state.store.dispatch(resetCacheState())
      state.#writer?.resume()
    }
    return state
  }

  /**
   * Stops writing until the application is back. What was on its way reaches the state meanwhile: a
   * transaction that was sent as the connection broke must not be missing, or it would be sent again.
   */
  leave(): void {
    this.stop()
    if (this.#handle) waiting.set(this.#handle, this)
  }

  /**
   * Reads the stored state. Throws when the list of wallets, or the whole entry, can't be read; nothing
   * has been written then.
   */
  static open(handle: EncryptedStorageHandle, images?: EncryptedStorageHandle): StateStore {
    const { instance, encryptionKey } = handle
    const entry = readRootEntry(instance, encryptionKey)
    const restored = entry && restoreState(entry, reducer(undefined, { type: '' }))
    if (entry && restored) {
      const isNewestLost = entry.unreadable.includes(NEWEST_MEMBER)
      for (const name of isNewestLost ? [...restored.lost, NEWEST_MEMBER] : restored.lost) {
        setAside(instance, name, JSON.stringify({ [name]: entry.members[name] }))
      }
      if (restored.hasFailedMigration) setAside(instance, 'root', entry.text)
      if (entry.unreadableChanges) setAside(instance, 'changes', entry.unreadableChanges)
    }
    const slices = restored && images ? withPicturesApart(restored.slices, images) : restored?.slices
    const store = createAppStore({ ...slices, nft: readNftState(instance) })
    const version = typeof entry?.version === 'number' ? entry.version : 0
    const writer = new StateWriter({
      instance,
      encryptionKey,
      getState: store.getState,
      // The mark of a newer version stays, or that version would migrate its own state once more.
      record: { version: Math.max(version, SCHEMA_VERSION), rehydrated: true, revision: entry?.revision },
      recordHex: bareHex(entry?.members[RECORD_MEMBER]),
      sealed: entry && sealedSlices(entry, store.getState()),
      newest: entry && sealedNewest(entry, store.getState()),
      // Pictures that have left the state still fill the entry until that is written anew.
      isRootCurrent: version >= SCHEMA_VERSION && slices === restored?.slices,
      nftLists: store.getState().nft,
      // Nothing is lost with a new user's empty state.
      firstRest: entry ? 0 : 1000,
    })
    writer.onChange()
    const state = new StateStore(store, handle, writer)
    state.#images = images
    return state
  }

  /**
   * Goes on in another store with the state in memory: the vault has moved the wallet there. A store
   * without an entry is that of a reset, after which nothing of the old wallet may come back.
   */
  moveTo(handle: EncryptedStorageHandle, images?: EncryptedStorageHandle): void {
    if (handle === this.#handle) return
    this.stop()
    this.#images = images
    if (!handle.instance.contains(ROOT_ENTRY)) this.clear()
    this.#handle = handle
    this.#writer = new StateWriter({
      ...handle,
      getState: this.store.getState,
      record: { version: SCHEMA_VERSION, rehydrated: true },
      isRootCurrent: false,
      nftLists: initialStateNft,
    })
    this.#writer.onChange()
  }

  flush = (): void => this.#writer?.flush()

  save = (): void => this.#writer?.save()

  stop = (): void => this.#writer?.stop()

  /** Cached answers and selectors may hold this object long after the wallet is locked. */
  close = (): void => {
    const [handle, writer] = [this.#handle, this.#writer]
    this.#handle = undefined
    this.#writer = undefined
    if (handle) waiting.delete(handle)
    try {
      // Offline it had stopped, while the answers to what was on its way still came in.
      writer?.resume()
      writer?.save()
    } finally {
      writer?.stop()
    }
  }

  clear = (): void => {
    for (const reset of resetActions) this.store.dispatch(reset())
  }
}

/** Earlier versions kept the pictures of the browser's tabs in the state. */
function withPicturesApart(slices: Partial<RootState>, images: EncryptedStorageHandle): Partial<RootState> {
  const { discovery } = slices
  if (!discovery) return slices
  const tabs = movePictures(images, discovery.tabsManager.tabs)
  if (tabs === discovery.tabsManager.tabs) return slices
  return { ...slices, discovery: { ...discovery, tabsManager: { ...discovery.tabsManager, tabs } } }
}

/** The slices that came through unchanged, so that they needn't be encrypted anew. */
function sealedSlices(
  { members, tree, unreadable, changed, olderActivities }: StoredEntry,
  state: RootState,
): SealedSlices {
  const sealed: SealedSlices = {}
  for (const slice of PERSISTED_SLICES) {
    const hex = bareHex(members[slice])
    // Of an unreadable history its newest records can be left.
    if (hex === undefined || unreadable.includes(slice)) continue
    if (tree[slice] === undefined || tree[slice] !== state[slice]) continue
    const held = (slice === 'activities' && olderActivities) || state[slice]
    sealed[slice] = { state: held, hex, isInRoot: !changed.includes(slice) }
  }
  return sealed
}

function sealedNewest(
  { members, tree, unreadable }: StoredEntry,
  state: RootState,
): SealedNewest | undefined {
  const hex = bareHex(members[NEWEST_MEMBER])
  const isWhole = !unreadable.includes('activities') && !unreadable.includes(NEWEST_MEMBER)
  return hex && isWhole && tree.activities === state.activities ? { state: state.activities, hex } : undefined
}
