/** Refusals that follow each other more slowly leave the user time to turn away. */
const IN_A_ROW_MS = 10_000
const MOST_IN_A_ROW = 3
const SILENCE_MS = 60_000

/**
 * One browser tab, or one session of a dApp outside. Whoever goes on asking after each refusal would leave the
 * user no way out: for a while nothing of it is shown.
 */
export class Asker {
  private refusals = 0
  private lastRefusal = 0
  private silentUntil = 0

  get isSilenced(): boolean {
    const left = this.silentUntil - Date.now()
    // More than that is left only if the clock was set back.
    return left > 0 && left <= SILENCE_MS
  }

  /** What the user decided. */
  note(isRefused: boolean): void {
    const now = Date.now()
    const isInARow = now - this.lastRefusal <= IN_A_ROW_MS
    this.refusals = isRefused ? (isInARow ? this.refusals : 0) + 1 : 0
    this.lastRefusal = now
    if (this.refusals < MOST_IN_A_ROW) return
    this.silentUntil = now + SILENCE_MS
    this.refusals = 0
  }

  /** The user turned to it. */
  welcome(): void {
    this.refusals = 0
    this.silentUntil = 0
  }
}
