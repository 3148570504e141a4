/** What follows more slowly leaves the user time to turn away. */
const IN_A_ROW_MS = 10_000
const MOST_IN_A_ROW = 3
const SILENCE_MS = 60_000

/** Counts how often the same was done in a row. After the third time enough is enough, for a while. */
class Row {
  private count = 0
  private last = 0
  private closedUntil = 0

  get isClosed(): boolean {
    const left = this.closedUntil - Date.now()
    // More than that is left only if the clock was set back.
    return left > 0 && left <= SILENCE_MS
  }

  add(): void {
    const now = Date.now()
    this.count = (now - this.last <= IN_A_ROW_MS ? this.count : 0) + 1
    this.last = now
    if (this.count < MOST_IN_A_ROW) return
    this.closedUntil = now + SILENCE_MS
    this.count = 0
  }

  interrupt(): void {
    this.count = 0
  }

  open(): void {
    this.count = 0
    this.closedUntil = 0
  }
}

/**
 * One browser tab, or one session of a dApp outside. Whoever goes on asking after each refusal would leave the
 * user no way out: for a while nothing of it is shown.
 */
export class Asker {
  private readonly refusals = new Row()
  private readonly departures = new Row()

  get isSilenced(): boolean {
    return this.refusals.isClosed
  }

  /** What the user decided, or the wallet in the user's place and in plain sight. */
  note(isRefused: boolean): void {
    if (isRefused) this.refusals.add()
    else {
      this.refusals.interrupt()
      // The user went along: those weren't ways to hold anybody.
      this.departures.open()
    }
  }

  /** Whether it may lead the user to another part of the wallet, or to another dApp, once more. */
  mayLeadAway(): boolean {
    if (this.departures.isClosed) return false
    this.departures.add()
    return true
  }

  /** The user turned to it. */
  welcome(): void {
    this.refusals.open()
    this.departures.open()
  }
}
