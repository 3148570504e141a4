/*
 * Puts a switch arrow and a wallet side by side in one header button, coloured by light or dark
 * theme. The label comes before the spread props, so a caller can give its own, and the press
 * arrives with them.
 */
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { Icon } from '@/design/components/Icon'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { type HeaderButtonProps, HeaderIconButton } from './HeaderIconButton'

export function ChangeAccountButtonPill(props: HeaderButtonProps) {
  const { isDark } = useTheme()
  const { LL } = useI18nContext()
  return (
    <HeaderIconButton aria-label={LL.COMMON_SELECT_ACCOUNT()} {...props}>
      <Icon name="icon-arrow-left-right" size={12} color={isDark ? COLORS.PRIMARY_200 : COLORS.GREY_400} />
      <BaseSpacer width={6} />
      <Icon name="icon-wallet" size={16} color={isDark ? COLORS.PRIMARY_50 : COLORS.GREY_600} />
    </HeaderIconButton>
  )
}
