type Value = bigint | string

/**
 * The world as a table of amounts and texts. A child reads through to its parent and keeps its own
 * changes until `commit`; dropping it undoes them, which is how a revert or a simulation ends.
 */
export class State {
  private readonly changes = new Map<string, Value>()

  constructor(private readonly parent?: State) {}

  amount(key: string): bigint {
    const value = this.read(key)
    return typeof value === 'bigint' ? value : 0n
  }

  text(key: string): string {
    const value = this.read(key)
    return typeof value === 'string' ? value : ''
  }

  set(key: string, value: Value): void {
    this.changes.set(key, value)
  }

  add(key: string, amount: bigint): void {
    this.set(key, this.amount(key) + amount)
  }

  child(): State {
    return new State(this)
  }

  commit(): void {
    if (!this.parent) return
    for (const [key, value] of this.changes) this.parent.set(key, value)
    this.changes.clear()
  }

  private read(key: string): Value | undefined {
    return this.changes.get(key) ?? this.parent?.read(key)
  }
}

/** Keys end in lower-case addresses, so callers may pass any letter case. */
export const coinKey = (account: string) => `coin:${account.toLowerCase()}`
export const gasTokenKey = (account: string) => `gas-token:${account.toLowerCase()}`
