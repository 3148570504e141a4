/*
 * Runs a lock screen: `useOnDigitPress` collects six digits, `PinExamination` judges them, and the
 * verdict becomes an error, a request to confirm or a call of `onSuccess`. The examination lives
 * as long as the component, because it remembers the first entry of a new PIN between two
 * judgements.
 */
import { useEffect, useRef, useState } from 'react'
import { StorageEncryptionKeyHelper } from '@/security/vault'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { LOCKSCREEN_SCENARIO, PinVerificationError } from '@/types'
import { PinExamination } from './PinExamination'
import { NO_PIN_ERROR } from './pinMessage'
import { useOnDigitPress } from './useOnDigitPress'

export interface LockScreenRules {
  scenario: LOCKSCREEN_SCENARIO
  /** True: the PIN must be the stored one. False: it must differ from it. */
  isValidatePassword?: boolean
  onSuccess: (pin: string) => void
}

const { EDIT_OLD_PIN, EDIT_NEW_PIN } = LOCKSCREEN_SCENARIO

export function useLockScreen({ scenario, isValidatePassword = true, onSuccess }: LockScreenRules) {
  const track = useAnalyticTracking()
  const [examination] = useState(
    () => new PinExamination({ validatePinCode: StorageEncryptionKeyHelper.validatePinCode, track }),
  )
  const [isPinError, setIsPinError] = useState(NO_PIN_ERROR)
  const [isConfirming, setIsConfirming] = useState(false)

  // Compares scenarios while rendering, so the error appears together with the new scenario. The
  // remembered value must be updated in the same branch, or the component would render without
  // end.
  const [lastScenario, setLastScenario] = useState(scenario)
  if (scenario !== lastScenario) {
    setLastScenario(scenario)
    // Only a new PIN that equals the old one leads back to the start.
    if (lastScenario === EDIT_NEW_PIN && scenario === EDIT_OLD_PIN) {
      setIsPinError({ type: PinVerificationError.EDIT_PIN, value: true })
    }
  }

  // The owner may have drawn anew while the PIN was checked.
  const report = useRef(onSuccess)
  useEffect(() => {
    report.current = onSuccess
  })
  // On unmount this makes running checks return `undefined`, so a late answer can't report
  // success.
  useEffect(() => examination.close, [examination])

  const onFinishCallback = async (pin: string) => {
    const verdict = await examination.judge(pin, { scenario, isValidatePassword })
    if (verdict === undefined) return
    if (verdict !== 'accepted' && verdict !== 'confirm') {
      setIsPinError({ type: verdict, value: true })
      return
    }
    // A mismatch returns above and leaves this true, as the first entry still waits for its match;
    // acceptance sets it back to false.
    setIsConfirming(verdict === 'confirm')
    if (verdict === 'accepted') report.current(pin)
  }

  const { pin, onDigitPress, onDigitDelete } = useOnDigitPress({
    digitNumber: 6,
    resetPinOnFinishTimer: 300,
    onFinishCallback,
  })
  const pressDigit = (digit: string) => {
    // Clears the error of the last attempt before the new digit shows.
    setIsPinError(NO_PIN_ERROR)
    onDigitPress(digit)
  }
  return { pin, isPinError, isConfirming, onDigitPress: pressDigit, onDigitDelete }
}
