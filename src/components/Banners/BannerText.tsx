/*
 * Renders Markdown in the typeface of the banners, with the caller's boldStyle laid last over the
 * bold parts.
 */
import type { StyleProp, TextStyle } from 'react-native'
import { COLORS } from '@/design/theme/palette'
import { useLocale } from '@/i18n'
import { Markdown } from '../Notices/Markdown'

type Props = { text: string; color?: string; boldStyle?: StyleProp<TextStyle> }

export function BannerText({ text, color = COLORS.DAO_INK_DARK, boldStyle }: Props) {
  // Rubik lacks half of the Vietnamese vowels.
  const face = useLocale() === 'vi' ? 'Inter' : 'Rubik'
  // Bold text names its own font family, because each weight is a separate family name here.
  return (
    <Markdown
      text={text}
      style={{ fontFamily: `${face}-Regular`, fontSize: 15, color }}
      boldStyle={[{ fontFamily: `${face}-SemiBold`, fontSize: 15, fontWeight: '600' }, boldStyle]}
    />
  )
}
