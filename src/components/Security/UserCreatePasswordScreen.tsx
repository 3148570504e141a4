/*
 * Lets the user type a new PIN twice and hands it on once both entries agree.
 * `useOnDigitPressWithConfirmation` collects the entries and reports the outcome; this screen adds
 * vibration, analytics and the error state around it. Both key handlers wrap those of the hook, so
 * the pad must get the wrapped ones.
 */
import { useEffect, useState } from 'react'
import { BackButtonHeader } from '@/components/Headers/BackButtonHeader'
import { Layout } from '@/components/Layout/Layout'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { triggerImpact, triggerNotification } from '@/design/HapticsService'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { AnalyticsEvent, PinVerificationError } from '@/types'
import { PinPad } from './PinPad'
import { NO_PIN_ERROR } from './pinMessage'
import { useOnDigitPressWithConfirmation } from './useOnDigitPressWithConfirmation'

interface Props {
  onSuccess: (pin: string) => void
  onBack: () => void
}

/** The user chooses the PIN that locks the application. */
export function UserCreatePasswordScreen({ onSuccess, onBack }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const track = useAnalyticTracking()
  const [isPinError, setIsPinError] = useState(NO_PIN_ERROR)

  // Counts one page view per mount, as long as `track` keeps its identity between renders.
  useEffect(() => track(AnalyticsEvent.PAGE_LOADED_SETUP_PASSWORD), [track])

  const { pin, isPinRetype, onDigitPress, onDigitDelete } = useOnDigitPressWithConfirmation({
    digitNumber: 6,
    // The owner is told last, once the event is tracked, because it may take the screen away in
    // response. The vibration is started but not awaited, so it can't hold up the result.
    onFinishCallback: newPin => {
      void triggerNotification({ level: 'Success' })
      track(AnalyticsEvent.PASSWORD_SETUP_SUBMITTED)
      onSuccess(newPin)
    },
    onConfirmationError: () => {
      void triggerNotification({ level: 'Error' })
      // Stays set until the next digit is pressed. While `isPinRetype` is true the pad shows the
      // retype request instead of this error.
      setIsPinError({ type: PinVerificationError.VALIDATE_PIN, value: true })
    },
  })
  const pressDigit = (digit: string) => {
    void triggerImpact({ level: 'Light' })
    // The error belongs to the previous attempt, so the first digit of a new one removes it.
    // Deleting leaves it in place.
    setIsPinError(NO_PIN_ERROR)
    onDigitPress(digit)
  }
  const pressDelete = () => {
    void triggerNotification({ level: 'Warning' })
    onDigitDelete()
  }

  return (
    <Layout
      hasSafeArea={false}
      noBackButton
      fixedHeader={
        <BackButtonHeader title={LL.TITLE_USER_PASSWORD()} action={onBack} hasBottomSpacer={false} />
      }
      body={
        <BaseView testID="UserCreatePasswordScreen">
          <BaseText typographyFont="body" color={colors.subtitle} align="left">
            {LL.SB_USER_PASSWORD()}
          </BaseText>
          <PinPad
            pin={pin}
            isPINRetype={isPinRetype}
            isPinError={isPinError}
            onDigitPress={pressDigit}
            onDigitDelete={pressDelete}
          />
        </BaseView>
      }
    />
  )
}
