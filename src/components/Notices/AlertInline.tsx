/*
 * Shows a one-line notice with an icon, either bare or in a filled box. The status chooses icon
 * and colours as in `AlertCard`, and the variant chooses the box.
 */
import { memo } from 'react'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { ICON_NAMES, type Status, StatusColorVariant } from './statusLook'

type Props = { message: string; status: Status; variant?: 'inline' | 'banner' }

export const AlertInline = memo(function AlertInline({ message, status, variant = 'inline' }: Props) {
  const { colors } = useTheme()
  const look = colors[StatusColorVariant[status]]
  // Spreading undefined adds no props, so the inline form has neither background nor padding. The
  // text colour switches along with it, `titleInline` without the fill and `title` on it.
  const box = variant === 'inline' ? undefined : { bg: look.background, px: 12, py: 8, borderRadius: 6 }
  return (
    <BaseView flexDirection="row" aria-live="polite" testID={`AlertInline-${status}`} {...box}>
      <BaseIcon name={ICON_NAMES[status]} size={16} color={look.icon} />
      <BaseText
        typographyFont="captionRegular"
        color={variant === 'inline' ? look.titleInline : look.title}
        pl={8}
        flexShrink={1}
      >
        {message}
      </BaseText>
    </BaseView>
  )
})
