/*
 * Draws the PIN question as a page: a back header, a subtitle that follows the scenario, and the
 * pad. `useLockScreen` does the typing, checking and error keeping; the component hands it the
 * rules and shows what comes back. An accepted PIN leaves through `onSuccess` inside those rules,
 * while `onBack` is split off and goes to the header alone.
 */
import { BackButtonHeader } from '@/components/Headers/BackButtonHeader'
import { Layout } from '@/components/Layout/Layout'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { lockScreenSubtitle } from './lockScreenSubtitle'
import { PinPad } from './PinPad'
import { type LockScreenRules, useLockScreen } from './useLockScreen'

interface Props extends LockScreenRules {
  onBack: () => void
}

/** Asks for the PIN inside the application; `RequireUserPassword` holds it. */
export function LockScreen({ onBack, ...rules }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  // `pin` empties itself shortly after a full entry, whatever the verdict, so an error is shown
  // over empty dots.
  const { pin, isPinError, isConfirming, onDigitPress, onDigitDelete } = useLockScreen(rules)
  return (
    <Layout
      hasSafeArea={false}
      noBackButton
      fixedHeader={<BackButtonHeader title={LL.TITLE_USER_PIN()} action={onBack} hasBottomSpacer={false} />}
      body={
        <BaseView testID="LockScreen">
          <BaseText typographyFont="body" color={colors.subtitle} align="left">
            {LL[lockScreenSubtitle(rules.scenario, isConfirming)]()}
          </BaseText>
          <PinPad
            pin={pin}
            isPinError={isPinError}
            onDigitPress={onDigitPress}
            onDigitDelete={onDigitDelete}
          />
        </BaseView>
      }
    />
  )
}
