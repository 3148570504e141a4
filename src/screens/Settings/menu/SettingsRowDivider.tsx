/*
 * Draws an empty themed bar of the given height; the title is only its accessibility label.
 */
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'

type Props = { height: number; title: string }

export function SettingsRowDivider({ height, title }: Props) {
  const { colors } = useTheme()
  return <BaseView aria-label={title} bg={colors.placeholder} style={{ height }} />
}
