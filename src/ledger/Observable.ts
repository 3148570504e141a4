import { createEmitter } from '@/platform/emitter'

/** A state that screens can follow: the same object until something in it changes. */
export class Observable<State extends object> {
  #state: State
  readonly #changes = createEmitter<void>()

  constructor(state: State) {
    this.#state = state
  }

  getState = (): State => this.#state

  subscribe = this.#changes.subscribe

  protected change(change: Partial<State>): void {
    const keys = Object.keys(change) as (keyof State)[]
    if (keys.every(key => change[key] === this.#state[key])) return
    this.#state = { ...this.#state, ...change }
    this.#changes.emit()
  }
}
