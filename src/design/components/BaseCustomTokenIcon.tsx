/*
 * Derives a short upper-case mark from a token symbol and centres it in a round badge hidden from
 * screen readers, with the type chosen by the mark's length.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { useTheme } from '@/design/theme/useTheme'
import { BaseText } from './BaseText'
import { BaseView } from './BaseView'

type Props = { tokenSymbol: string; style?: StyleProp<ViewStyle>; testID?: string }

const LONGEST_MARK = 3

/** The mark of a token without an image: the start of its symbol on a disc. */
export function BaseCustomTokenIcon({ tokenSymbol, style, testID }: Props) {
  const { colors } = useTheme()
  // Spreading splits by code points, so an emoji stored as a surrogate pair isn't cut in half. "
  // usdc " gives USD, and a blank symbol gives a question mark.
  const mark = [...tokenSymbol.trim()].slice(0, LONGEST_MARK).join('').toUpperCase() || '?'
  return (
    <BaseView
      testID={testID}
      aria-hidden
      alignItems="center"
      justifyContent="center"
      borderRadius={1000}
      overflow="hidden"
      bg={colors.label.background}
      style={style}
    >
      <BaseText
        typographyFont={mark.length > 1 ? 'smallCaptionBold' : 'captionBold'}
        fontSize={mark.length === LONGEST_MARK ? 8 : undefined}
        color={colors.label.text}
        allowFontScaling={false}
      >
        {mark}
      </BaseText>
    </BaseView>
  )
}
