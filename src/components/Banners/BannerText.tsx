import type { StyleProp, TextStyle } from 'react-native'
import { COLORS } from '@/design/theme/palette'
import { Markdown } from '../Notices/Markdown'

type Props = { text: string; color?: string; boldStyle?: StyleProp<TextStyle> }

export const BannerText = ({ text, color = COLORS.DAO_INK_DARK, boldStyle }: Props) => (
  <Markdown
    text={text}
    style={{ fontFamily: 'Rubik-Regular', fontSize: 15, color }}
    boldStyle={[{ fontFamily: 'Rubik-SemiBold', fontSize: 15, fontWeight: '600' }, boldStyle]}
  />
)
