/*
 * Draws one pressable menu row: an icon, a title that takes the free width, an optional small
 * badge and a chevron. The title also serves as the test ID and as the start of the badge's ID, so
 * a changed or translated title changes both.
 */
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import type { IconName } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'

type Props = { title: string; icon: IconName; onPress: () => void; showBadge?: boolean }

export function SettingsRow({ title, icon, onPress, showBadge = false }: Props) {
  const { colors } = useTheme()
  // A minimum height and not a fixed one, so the row can grow when a long title wraps.
  return (
    <BaseTouchable
      action={onPress}
      haptics="Light"
      testID={title}
      style={{ minHeight: 56, flexDirection: 'row', alignItems: 'center' }}
    >
      <BaseIcon name={icon} size={24} color={colors.text} />
      <BaseText typographyFont="button" flex={1} px={12}>
        {title}
      </BaseText>
      {showBadge ? (
        <BaseView
          testID={`${title}-badge`}
          bg={colors.errorVariant.icon}
          borderRadius={4}
          mr={8}
          style={{ width: 8, height: 8 }}
        />
      ) : null}
      <BaseIcon name="icon-chevron-right" size={16} color={colors.text} />
    </BaseTouchable>
  )
}
