import { useEffect, useState } from 'react'
import { BackButtonHeader } from '@/components/Headers/BackButtonHeader'
import { NumPad } from '@/components/Keypad/NumPad'
import { Layout } from '@/components/Layout/Layout'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { triggerImpact, triggerNotification } from '@/design/HapticsService'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { AnalyticsEvent, PinVerificationError } from '@/types'
import { PasswordPins } from './PasswordPins'
import { PIN_GAPS } from './pinGaps'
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

  useEffect(() => track(AnalyticsEvent.PAGE_LOADED_SETUP_PASSWORD), [track])

  const { pin, isPinRetype, onDigitPress, onDigitDelete } = useOnDigitPressWithConfirmation({
    digitNumber: 6,
    onFinishCallback: newPin => {
      void triggerNotification({ level: 'Success' })
      track(AnalyticsEvent.PASSWORD_SETUP_SUBMITTED)
      onSuccess(newPin)
    },
    onConfirmationError: () => {
      void triggerNotification({ level: 'Error' })
      setIsPinError({ type: PinVerificationError.VALIDATE_PIN, value: true })
    },
  })
  const pressDigit = (digit: string) => {
    void triggerImpact({ level: 'Light' })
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
          <BaseSpacer height={PIN_GAPS.above} />
          <PasswordPins pin={pin} digitNumber={6} isPINRetype={isPinRetype} isPinError={isPinError} />
          <BaseSpacer height={PIN_GAPS.below} />
          <NumPad onDigitPress={pressDigit} onDigitDelete={pressDelete} />
        </BaseView>
      }
    />
  )
}
