import { Icon, type IconName } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'
import { type HeaderButtonProps, HeaderIconButton } from './HeaderIconButton'

export function HeaderGlyphButton({ icon, ...rest }: HeaderButtonProps & { icon: IconName }) {
  const { colors } = useTheme()
  return (
    <HeaderIconButton {...rest}>
      <Icon name={icon} size={16} color={colors.text} />
    </HeaderIconButton>
  )
}
