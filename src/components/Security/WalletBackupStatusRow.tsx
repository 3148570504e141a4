/*
 * Draws one pressable row for a backup, with an icon, a one-line title and an optional element at
 * the right end. `variant` settles the whole look: the theme supplies background, border and icon
 * colour, and `LOOKS` the icon and title colour.
 */
import type { ReactNode } from 'react'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import type { IconName } from '@/design/components/Icon'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'

export type BackupVariant = 'success' | 'error' | 'neutral'

/**
 * The title colours come straight from the palette, so unlike the group colours they don't change
 * with the theme. The `Record` type makes a new variant fail to compile until it has an entry
 * here.
 */
const LOOKS: Record<BackupVariant, { icon: IconName; title: string }> = {
  success: { icon: 'icon-check-circle-2', title: COLORS.DARK_PURPLE },
  error: { icon: 'icon-x-circle', title: COLORS.DARK_PURPLE },
  neutral: { icon: 'icon-info', title: COLORS.GREY_500 },
}

interface Props {
  variant: BackupVariant
  /**
   * Changes the size alone, 16 by default; which icon appears follows from `variant`.
   */
  icon?: { size?: number }
  title: string
  rightElement?: ReactNode
  onPress?: () => void
  disabled?: boolean
  /**
   * Blocks the press just as `disabled` does. Neither flag fades the row, and no spinner is drawn
   * here: an owner that wants one passes it as `rightElement`.
   */
  loading?: boolean
  testID?: string
}

/** One backup: whether it is there, and the way to it. */
export function WalletBackupStatusRow({
  variant,
  icon,
  title,
  rightElement,
  onPress,
  disabled = false,
  loading = false,
  testID,
}: Props) {
  const { colors } = useTheme()
  // `success` reads `colors.successVariant`, so a new variant needs a theme group named this way.
  const group = colors[`${variant}Variant`]
  const look = LOOKS[variant]
  return (
    <BaseTouchableBox
      testID={testID}
      action={onPress}
      haptics="Light"
      disabled={disabled || loading}
      showOpacityWhenDisabled={false}
      bg={group.background}
      innerContainerStyle={{ borderWidth: 1, borderColor: group.borderLight, gap: 12 }}
    >
      <BaseIcon name={look.icon} size={icon?.size ?? 16} color={group.icon} />
      <BaseText typographyFont="bodyMedium" color={look.title} flex={1} numberOfLines={1}>
        {title}
      </BaseText>
      {rightElement}
    </BaseTouchableBox>
  )
}
