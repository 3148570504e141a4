/*
 * Shows a titled message in a box coloured by its status. The status picks both the icon and the
 * colour group, and the polite live region lets a screen reader announce the text without
 * interrupting.
 */
import { memo } from 'react'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { ICON_NAMES, type Status, StatusColorVariant } from './statusLook'

type Props = { title: string; message: string; status: Status }

/**
 * The message is indented by 24, the icon's 16 plus the title's 8, so it lines up under the title.
 */
export const AlertCard = memo(function AlertCard({ title, message, status }: Props) {
  const { colors } = useTheme()
  // Two steps: `error` gives `errorVariant`, which names the group in the theme.
  const look = colors[StatusColorVariant[status]]
  return (
    <BaseView
      px={16}
      py={12}
      bg={look.background}
      borderRadius={8}
      style={{ borderWidth: 1, borderColor: look.border }}
      aria-live="polite"
      testID={`AlertCard-${status}`}
    >
      <BaseView flexDirection="row" pr={16}>
        <BaseIcon name={ICON_NAMES[status]} size={16} color={look.icon} />
        <BaseText typographyFont="bodyMedium" color={look.title} pl={8} flexShrink={1}>
          {title}
        </BaseText>
      </BaseView>
      <BaseText typographyFont="captionRegular" color={colors.alertDescription} pl={24} pt={4}>
        {message}
      </BaseText>
    </BaseView>
  )
})
