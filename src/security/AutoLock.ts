import { AppStateType } from '@/types'

export const AUTO_LOCK_AFTER_MS = 300_000

interface AutoLockActions {
  now: () => number
  lock: () => void
  /** The loader lies over the application while it is in the background. */
  cover: (isCovered: boolean) => void
}

/**
 * Measures how long the user is away. Only "background" and "active" count: an iPhone passes through
 * "inactive" between them, both ways.
 */
export class AutoLock {
  readonly #actions: AutoLockActions
  #backgroundedAt: number | undefined

  constructor(actions: AutoLockActions) {
    this.#actions = actions
  }

  onAppState = (appState: AppStateType): void => {
    const { now, lock, cover } = this.#actions
    if (appState === AppStateType.BACKGROUND && this.#backgroundedAt === undefined) {
      this.#backgroundedAt = now()
      cover(true)
    }
    if (appState === AppStateType.ACTIVE && this.#backgroundedAt !== undefined) {
      const isAwayTooLong = now() - this.#backgroundedAt > AUTO_LOCK_AFTER_MS
      this.#backgroundedAt = undefined
      cover(false)
      if (isAwayTooLong) lock()
    }
  }
}
