/*
 * Draws a named icon as a header button in the theme's text colour. The icon's name also gives the
 * label that screen readers speak.
 */
import { Icon, type IconName } from '@/design/components/Icon'
import { spokenName } from '@/design/components/spokenName'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { type HeaderButtonProps, HeaderIconButton } from './HeaderIconButton'

export function HeaderGlyphButton({ icon, ...rest }: HeaderButtonProps & { icon: IconName }) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // The caller's props are spread last, so an aria-label of its own replaces the one made from the
  // icon.
  return (
    <HeaderIconButton aria-label={spokenName(icon, LL)} {...rest}>
      <Icon name={icon} size={16} color={colors.text} />
    </HeaderIconButton>
  )
}
