import { createEmitter } from '@/platform/emitter'
import { DigitCollector } from './DigitCollector'

export interface ConfirmedPinView {
  /** The entry on display. */
  pin: string[]
  /** The first entry is complete and its repetition has not begun. */
  isPinRetype: boolean
}

const TURN_DELAY = 300

/** Asks for a new PIN twice, with one entry on display at a time. */
export class ConfirmedPinCollector {
  readonly #digitNumber: number
  readonly #first: DigitCollector
  readonly #second: DigitCollector
  readonly #changes = createEmitter<ConfirmedPinView>()
  #isRetyping = false
  #view: ConfirmedPinView = { pin: [], isPinRetype: false }
  #turn: ReturnType<typeof setTimeout> | undefined
  onFinish: ((pin: string) => void) | undefined
  onConfirmationError: (() => void) | undefined

  constructor(digitNumber: number) {
    this.#digitNumber = digitNumber
    this.#first = new DigitCollector({ digitNumber })
    this.#second = new DigitCollector({ digitNumber, resetPinOnFinishTimer: TURN_DELAY })
    this.#second.onFinish = this.#compare
    this.#first.subscribe(this.#onFirstChange)
    this.#second.subscribe(this.#refresh)
  }

  getView = (): ConfirmedPinView => this.#view

  subscribe = (listener: (view: ConfirmedPinView) => void): (() => void) => this.#changes.subscribe(listener)

  onDigitPress = (digit: string): void => this.#current.onDigitPress(digit)

  onDigitDelete = (): void => this.#current.onDigitDelete()

  close = (): void => {
    this.#second.close()
    this.#startOver()
  }

  get #current(): DigitCollector {
    return this.#isRetyping ? this.#second : this.#first
  }

  #onFirstChange = (pin: string[]) => {
    clearTimeout(this.#turn)
    if (pin.length === this.#digitNumber) {
      this.#turn = setTimeout(() => {
        this.#isRetyping = true
        this.#refresh()
      }, TURN_DELAY)
    }
    this.#refresh()
  }

  #compare = (pin: string) => {
    if (pin === this.#first.getPin().join('')) {
      this.onFinish?.(pin)
      return
    }
    this.onConfirmationError?.()
    this.#turn = setTimeout(this.#startOver, TURN_DELAY)
  }

  // Both entries and the phase change together: a digit typed in between would end up in the wrong entry.
  #startOver = () => {
    this.#isRetyping = false
    this.#first.close()
  }

  #refresh = () => {
    const isPinRetype =
      this.#first.getPin().length === this.#digitNumber && this.#second.getPin().length === 0
    this.#view = { pin: this.#current.getPin(), isPinRetype }
    this.#changes.emit(this.#view)
  }
}
