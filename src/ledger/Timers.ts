/** The part of the global object that keeps time; tests turn it by hand. */
export type Clock = Pick<typeof globalThis, 'setTimeout' | 'clearTimeout'>

/** Named delays, each planned at most once at a time, that end together. */
export class Timers<Name extends string> {
  private readonly planned = new Map<Name, ReturnType<typeof setTimeout>>()

  constructor(private readonly clock: Clock) {}

  plan(name: Name, delay: number, action: () => void): void {
    if (this.planned.has(name)) return
    const timer = this.clock.setTimeout(() => {
      this.planned.delete(name)
      action()
    }, delay)
    this.planned.set(name, timer)
  }

  has = (name: Name): boolean => this.planned.has(name)

  cancel(name: Name): void {
    this.clock.clearTimeout(this.planned.get(name))
    this.planned.delete(name)
  }

  cancelAll(): void {
    for (const name of [...this.planned.keys()]) this.cancel(name)
  }
}
