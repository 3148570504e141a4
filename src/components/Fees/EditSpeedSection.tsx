/*
 * Shows the expected time of the current speed beside a button that asks the parent to open the
 * speed sheet. It keeps no state: the speed and the permission to change it come in as props, and
 * onOpen is the one way out.
 */
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { GasPriceCoefficient } from '@/types'
import { ExpectedTime } from './ExpectedTime'

type Props = { speedChangeEnabled: boolean; selectedFeeOption: GasPriceCoefficient; onOpen: () => void }

/**
 * Milliseconds, used for both the fade in and the fade out.
 */
const FADE = 300

export function EditSpeedSection({ speedChangeEnabled, selectedFeeOption, onOpen }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // The hooks above run even when nothing is shown, since React needs the same hooks in the same
  // order on each render.
  if (!speedChangeEnabled) return null
  return (
    <Animated.View entering={FadeIn.duration(FADE)} exiting={FadeOut.duration(FADE)}>
      <BaseView
        flexDirection="row"
        justifyContent="space-between"
        gap={12}
        pb={16}
        style={{ borderBottomWidth: 1, borderBottomColor: colors.cardDivider }}
      >
        <BaseView gap={4} flexShrink={1}>
          <BaseText typographyFont="captionMedium" color={colors.subtitle}>
            {LL.SEND_ESTIMATED_TIME()}
          </BaseText>
          <ExpectedTime speed={selectedFeeOption} />
        </BaseView>
        <BaseButton
          testID="GAS_FEE_SPEED"
          size="md"
          px={12}
          haptics="Light"
          typographyFont="captionSemiBold"
          title={LL.EDIT_SPEED()}
          action={onOpen}
        />
      </BaseView>
    </Animated.View>
  )
}
