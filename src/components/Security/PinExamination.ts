import { AnalyticsEvent, LOCKSCREEN_SCENARIO, PinVerificationError } from '@/types'

interface Dependencies {
  /** Whether the PIN opens the wallet. */
  validatePinCode: (options: { pinCode: string }) => Promise<boolean>
  track: (event: AnalyticsEvent) => void
}

interface Question {
  scenario: LOCKSCREEN_SCENARIO
  /** True: the PIN must be the stored one. False: it must differ from it. */
  isValidatePassword: boolean
}

export type PinVerdict = 'accepted' | 'confirm' | PinVerificationError

/** Judges the entries of one lock screen. */
export class PinExamination {
  readonly #deps: Dependencies
  #firstEntry: string | undefined
  #round = 0

  constructor(dependencies: Dependencies) {
    this.#deps = dependencies
  }

  /**
   * Nothing for an entry that no longer counts. Typing goes on during a check, so a second one may be on its
   * way when the first passes: it must not confirm the operation once more.
   */
  async judge(pin: string, question: Question): Promise<PinVerdict | undefined> {
    if (question.scenario === LOCKSCREEN_SCENARIO.EDIT_NEW_PIN) return this.#judgeNewPin(pin)
    const round = this.#round
    const isStoredPin = await this.#deps.validatePinCode({ pinCode: pin })
    if (round !== this.#round) return undefined
    const isAccepted = isStoredPin === question.isValidatePassword
    if (question.isValidatePassword) {
      this.#deps.track(isAccepted ? AnalyticsEvent.APP_PIN_UNLOCKED : AnalyticsEvent.APP_WRONG_PIN)
    }
    if (isAccepted) {
      this.close()
      return 'accepted'
    }
    return question.isValidatePassword ? PinVerificationError.VALIDATE_PIN : PinVerificationError.EDIT_PIN
  }

  /** Checks that are still running come to nothing. */
  close = (): void => {
    this.#round += 1
  }

  #judgeNewPin(pin: string): PinVerdict {
    if (this.#firstEntry === undefined) {
      this.#firstEntry = pin
      return 'confirm'
    }
    if (this.#firstEntry !== pin) return PinVerificationError.VALIDATE_PIN
    this.#firstEntry = undefined
    return 'accepted'
  }
}
