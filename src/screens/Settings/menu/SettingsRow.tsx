import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import type { IconName } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'

type Props = { title: string; icon: IconName; onPress: () => void }

export function SettingsRow({ title, icon, onPress }: Props) {
  const { colors } = useTheme()
  return (
    <BaseTouchable
      action={onPress}
      haptics="Light"
      testID={title}
      style={{ height: 56, flexDirection: 'row', alignItems: 'center' }}
    >
      <BaseIcon name={icon} size={24} color={colors.text} />
      <BaseText typographyFont="button" flex={1} px={12}>
        {title}
      </BaseText>
      <BaseIcon name="icon-chevron-right" size={16} color={colors.text} />
    </BaseTouchable>
  )
}
