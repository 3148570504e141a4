import type { ReactNode } from 'react'
import { Image, type ImageStyle, StyleSheet, View, type ViewStyle } from 'react-native'

interface Props {
  /** A colour, or a drawing that covers the banner. */
  background: string | ReactNode
  logo: ReactNode
  text: ReactNode
  textStyle?: ViewStyle
  gap?: number
  mascot: number
  mascotStyle: ImageStyle
  minHeight?: number
  isClipped?: boolean
}

/** A logo over a line of text, and a mascot at the right. Whatever holds it takes the press. */
export function BannerBody({
  background,
  logo,
  text,
  textStyle = { marginRight: 140 },
  gap = 16,
  mascot,
  mascotStyle,
  minHeight = 108,
  isClipped = false,
}: Props) {
  const isColor = typeof background === 'string'
  return (
    <View
      style={[
        { minHeight, borderRadius: 12, justifyContent: 'center' },
        isClipped && { overflow: 'hidden' },
        isColor && { backgroundColor: background },
      ]}
    >
      {isColor ? null : <View style={[StyleSheet.absoluteFill, styles.background]}>{background}</View>}
      <Image source={mascot} resizeMode="contain" style={[{ position: 'absolute' }, mascotStyle]} />
      <View style={[{ gap, paddingLeft: 16, alignItems: 'flex-start' }, textStyle]}>
        {logo}
        {text}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ background: { borderRadius: 12, overflow: 'hidden' } })
