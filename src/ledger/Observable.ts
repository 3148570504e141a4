/** A state that screens can follow: the same object until something in it changes. */
export class Observable<State extends object> {
  #state: State
  readonly #listeners = new Set<() => void>()

  constructor(state: State) {
    this.#state = state
  }

  getState = (): State => this.#state

  subscribe = (listener: () => void): (() => void) => {
    this.#listeners.add(listener)
    return () => {
      this.#listeners.delete(listener)
    }
  }

  protected change(change: Partial<State>): void {
    const keys = Object.keys(change) as (keyof State)[]
    if (keys.every(key => change[key] === this.#state[key])) return
    this.#state = { ...this.#state, ...change }
    for (const listener of [...this.#listeners]) listener()
  }
}
