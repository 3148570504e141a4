/*
 * Gives the speed and token sheets a common heading: icon and title in one row, the description
 * below. It holds no state, and the title has the heading role, so that screen readers can
 * announce it as one.
 */
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import type { IconName } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'

type Props = { icon: IconName; title: string; description: string }

export function SheetHeading({ icon, title, description }: Props) {
  const { colors } = useTheme()
  return (
    <BaseView gap={8}>
      <BaseView flexDirection="row" gap={12}>
        <BaseIcon name={icon} size={20} color={colors.editSpeedBs.title} />
        <BaseText typographyFont="subTitleSemiBold" color={colors.editSpeedBs.title} role="heading">
          {title}
        </BaseText>
      </BaseView>
      <BaseText typographyFont="body" color={colors.editSpeedBs.subtitle}>
        {description}
      </BaseText>
    </BaseView>
  )
}
