/*
 * Turns an address into an SVG picture and draws it in a rounded square, hidden from screen
 * readers by default.
 */
import { memo, useMemo } from 'react'
import { View, type ViewProps } from 'react-native'
import { SvgXml } from 'react-native-svg'
import { GlyphonUtils } from '@/utils/GlyphonUtils'

type Props = ViewProps & { address: string; size?: number; borderRadius?: number }

/** The picture that people know an address by. */
export const GlyphonAddressIcon = memo(function GlyphonAddressIcon({
  address,
  size = 50,
  borderRadius = 8,
  style,
  ...rest
}: Props) {
  // Built again only when the address changes; a new size or style reuses the same SVG text.
  const xml = useMemo(() => GlyphonUtils.getGlyphonImgSrc(address), [address])
  return (
    <View
      aria-hidden
      style={[{ width: size, height: size, borderRadius, overflow: 'hidden' }, style]}
      {...rest}
    >
      <SvgXml xml={xml} width={size} height={size} />
    </View>
  )
})
