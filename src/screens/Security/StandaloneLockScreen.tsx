import { useEffect, useState } from 'react'
import { BackButtonHeader } from '@/components/Headers/BackButtonHeader'
import { Layout } from '@/components/Layout/Layout'
import { PinPad } from '@/components/Security/PinPad'
import { NO_PIN_ERROR } from '@/components/Security/pinMessage'
import { useOnDigitPress } from '@/components/Security/useOnDigitPress'
import { BaseText } from '@/design/components/BaseText'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { hideSplash } from '@/platform/splash'
import { PinVerificationError } from '@/types'

interface Props {
  /** Fails when the PIN does not open the wallet. */
  onPinInserted: (pin: string) => Promise<void>
  /** Where the user may leave it: it stands in a window of its own then. */
  onBack?: () => void
}

/** Asks for the PIN at start, when neither the state store nor the navigation exists. */
export function StandaloneLockScreen({ onPinInserted, onBack }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const [isPinError, setIsPinError] = useState(NO_PIN_ERROR)

  useEffect(() => {
    hideSplash({ fade: true }).catch(() => {})
  }, [])

  const { pin, onDigitPress, onDigitDelete } = useOnDigitPress({
    digitNumber: 6,
    resetPinOnFinishTimer: 300,
    onFinishCallback: async typed => {
      try {
        await onPinInserted(typed)
      } catch {
        setIsPinError({ type: PinVerificationError.VALIDATE_PIN, value: true })
      }
    },
  })
  const pressDigit = (digit: string) => {
    setIsPinError(NO_PIN_ERROR)
    onDigitPress(digit)
  }

  return (
    <Layout
      noBackButton
      hasSafeArea={!onBack}
      safeAreaTestID="StandaloneLockScreen"
      title={onBack ? undefined : LL.TITLE_USER_PIN()}
      fixedHeader={
        onBack ? (
          <BackButtonHeader title={LL.TITLE_USER_PIN()} action={onBack} hasBottomSpacer={false} />
        ) : undefined
      }
      // It scrolls on a low screen: a digit out of reach would lock the owner out.
      body={
        <>
          <BaseText typographyFont="body" color={colors.subtitle}>
            {LL.SB_UNLOCK_WALLET_PIN()}
          </BaseText>
          <PinPad pin={pin} isPinError={isPinError} onDigitPress={pressDigit} onDigitDelete={onDigitDelete} />
        </>
      }
    />
  )
}
