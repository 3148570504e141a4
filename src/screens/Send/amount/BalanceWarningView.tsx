/*
 * Shows the notice that the balance is too low, sliding in from the right and fading out.
 */
import Animated, { FadeInRight, FadeOut } from 'react-native-reanimated'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

export function BalanceWarningView() {
  const { danger } = useTheme().colors
  const { LL } = useI18nContext()
  // The fade plays when the parent stops rendering this view, so show and hide it by mounting. The
  // polite live region lets a screen reader finish speaking first.
  return (
    <Animated.View entering={FadeInRight.springify(300).mass(1)} exiting={FadeOut}>
      <BaseView flexDirection="row" gap={4} aria-live="polite" testID="BalanceWarningView">
        <BaseIcon name="icon-alert-circle" size={16} color={danger} />
        <BaseText typographyFont="captionMedium" color={danger}>
          {LL.SEND_INSUFFICIENT_BALANCE()}
        </BaseText>
      </BaseView>
    </Animated.View>
  )
}
