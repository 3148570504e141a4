/*
 * Shows a timer icon with the number of seconds that SPEED_MAP gives for a speed, put into a
 * translated sentence. Both the fee card and the speed sheet use it, so the two take their figures
 * from the same table.
 */
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { GasPriceCoefficient } from '@/types'
import { SPEED_MAP } from './speedMap'

type Props = { speed: GasPriceCoefficient }

export function ExpectedTime({ speed }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  return (
    <BaseView flexDirection="row" gap={8}>
      <BaseIcon name="icon-timer" size={16} color={colors.subtitle} />
      <BaseText typographyFont="bodySemiBold" testID="EXPECTED_TIME">
        {LL.UNDER_SECONDS({ seconds: SPEED_MAP[speed] })}
      </BaseText>
    </BaseView>
  )
}
