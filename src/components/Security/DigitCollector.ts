import { createEmitter } from '@/platform/emitter'

export interface DigitCollectorOptions {
  /** The number of digits of a complete entry. */
  digitNumber: number
  /** Milliseconds from completion until the digits are emptied; without it they stay. */
  resetPinOnFinishTimer?: number
}

/** Holds the digits that the user types, as texts: leading zeros count. */
export class DigitCollector {
  readonly #options: DigitCollectorOptions
  readonly #changes = createEmitter<string[]>()
  #pin: string[] = []
  #completion: ReturnType<typeof setTimeout> | undefined
  #clearing: ReturnType<typeof setTimeout> | undefined
  onFinish: ((pin: string) => void) | undefined

  constructor(options: DigitCollectorOptions) {
    this.#options = options
  }

  getPin = (): string[] => this.#pin

  subscribe = (listener: (pin: string[]) => void): (() => void) => this.#changes.subscribe(listener)

  setPin = (pin: string[]): void => {
    this.#pin = pin
    this.#changes.emit(pin)
  }

  onDigitPress = (digit: string): void => {
    if (this.#pin.length >= this.#options.digitNumber) return
    const pin = [...this.#pin, digit]
    this.setPin(pin)
    if (pin.length < this.#options.digitNumber) return
    // The last dot is drawn filled before anything else happens.
    this.#completion = setTimeout(() => this.#finish(pin.join('')), 0)
  }

  onDigitDelete = (): void => {
    if (this.#pin.length > 0) this.setPin(this.#pin.slice(0, -1))
  }

  /** The screen went away: what was typed on it leaves the memory. */
  close = (): void => {
    clearTimeout(this.#completion)
    clearTimeout(this.#clearing)
    this.setPin([])
  }

  #finish(pin: string) {
    this.onFinish?.(pin)
    const delay = this.#options.resetPinOnFinishTimer
    if (!delay) return
    clearTimeout(this.#clearing)
    this.#clearing = setTimeout(() => this.setPin([]), delay)
  }
}
