/*
 * Splits a text into plain, bold and link pieces and nests them in a single `BaseText`, so they
 * wrap as one paragraph.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native'
import { BaseText, resolveFont } from '@/design/components/BaseText'

type Props = {
  text: string
  onLinkPress?: (url: string) => void
  style?: StyleProp<TextStyle>
  boldStyle?: StyleProp<TextStyle>
}

/**
 * The outer group makes `split` keep what it matched: `a **b** c` becomes `a `, `**b**` and ` c`.
 */
const PIECES = /(\*\*.+?\*\*|\[[^\]]*\]\([^)]*\))/
const LINK = /^\[([^\]]*)\]\(([^)]*)\)$/

/** The little that the app's own texts use: bold words and links. */
export function Markdown({ text, onLinkPress, style, boldStyle }: Props) {
  return (
    <BaseText lineHeight={20} style={style}>
      {text.split(PIECES).map((piece, index) => {
        // The index keeps keys apart when the same piece occurs twice.
        const key = `${index} ${piece}`
        const [, label, url] = LINK.exec(piece) ?? []
        if (url) {
          return (
            <Text key={key} role="link" style={styles.link} onPress={() => onLinkPress?.(url)}>
              {label}
            </Text>
          )
        }
        // A link with an empty address, such as `[x]()`, ends up here as the plain label `x`.
        if (!piece.startsWith('**')) return label ?? piece
        return (
          <Text key={key} style={[styles.bold, boldStyle]}>
            {piece.slice(2, -2)}
          </Text>
        )
      })}
    </BaseText>
  )
}

const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline' },
  bold: resolveFont({ typographyFont: 'bodySemiBold' }),
})
