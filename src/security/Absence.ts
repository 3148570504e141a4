import { AppStateType } from '@/types'

/**
 * Notices when the user leaves the application and how long it takes. Only "background" and "active" count:
 * an iPhone passes through "inactive" between them, both ways.
 */
export class Absence {
  #leftAt: number | undefined

  constructor(private readonly listener: { onLeave?: () => void; onReturn: (awayMs: number) => void }) {}

  onAppState = (appState: AppStateType): void => {
    if (appState === AppStateType.BACKGROUND && this.#leftAt === undefined) {
      this.#leftAt = Date.now()
      this.listener.onLeave?.()
    }
    if (appState === AppStateType.ACTIVE && this.#leftAt !== undefined) {
      const awayMs = Date.now() - this.#leftAt
      this.#leftAt = undefined
      this.listener.onReturn(awayMs)
    }
  }
}
