/*
 * Draws text in the app's typography inside a box of its own. Font props are settled by
 * `resolveFont`, and the line height is then adapted to the locale. Spacing, size and flex props
 * go to the surrounding `BaseView`, while the remaining text props reach the `Text` itself.
 */
import { faceName } from '@/design/artwork/faceName'
import '@/design/theme/pageStyle'
import type { Ref } from 'react'
import { Text, type TextProps, type TextStyle, type ViewStyle } from 'react-native'
import { lineHeightFor } from '@/design/theme/lineHeightFor'
import { defaults, type FontFamily, type FontWeight, type TypographyFont } from '@/design/theme/typography'
import { useTheme } from '@/design/theme/useTheme'
import { useLocale } from '@/i18n'
import { BaseView, type BaseViewProps } from './BaseView'

export type TextFontProps = {
  typographyFont?: TypographyFont
  fontSize?: number
  fontWeight?: FontWeight
  fontFamily?: FontFamily
  lineHeight?: number
}

/**
 * Each property is settled separately: an explicit prop first, then the named typography, then a
 * fixed default. With `fontSize` 18 and nothing else, the result is size 18, weight '500' and the
 * face for 'Inter-Regular'. `lineHeight` has no default and may stay undefined. `faceName` runs
 * after the fallback, so it also converts the default family.
 */
export function resolveFont({ typographyFont, fontSize, fontWeight, fontFamily, lineHeight }: TextFontProps) {
  const named = typographyFont ? defaults[typographyFont] : undefined
  return {
    fontSize: fontSize ?? named?.fontSize ?? 14,
    fontWeight: fontWeight ?? named?.fontWeight ?? '500',
    fontFamily: faceName(fontFamily ?? named?.fontFamily ?? 'Inter-Regular'),
    lineHeight: lineHeight ?? named?.lineHeight,
  }
}

/**
 * These props shape the box around the text, not the glyphs; `w` and `h` are percentages there.
 */
type ContainerProps = Pick<
  BaseViewProps,
  | 'm'
  | 'mx'
  | 'my'
  | 'mt'
  | 'mb'
  | 'p'
  | 'px'
  | 'py'
  | 'pt'
  | 'pb'
  | 'pl'
  | 'pr'
  | 'w'
  | 'h'
  | 'bg'
  | 'borderRadius'
  | 'flex'
  | 'flexGrow'
  | 'flexShrink'
>

export type BaseTextProps = TextProps &
  TextFontProps &
  ContainerProps & {
    color?: string
    align?: TextStyle['textAlign']
    italic?: boolean
    underline?: boolean
    textTransform?: TextStyle['textTransform']
    /**
     * Places the text within its box, whereas `align` sets the lines within the text. The two
     * differ when the box is wider than the text.
     */
    alignContainer?: ViewStyle['alignItems']
    justifyContainer?: ViewStyle['justifyContent']
    containerStyle?: BaseViewProps['style']
    ref?: Ref<Text>
  }

/**
 * `style` reaches the text and `containerStyle` the box. `style` follows the resolved font and
 * colour, so it can override either, including the line height chosen for the locale.
 */
export function BaseText({
  typographyFont,
  fontSize,
  fontWeight,
  fontFamily,
  lineHeight,
  color,
  align,
  italic,
  underline,
  textTransform,
  style,
  alignContainer,
  justifyContainer,
  containerStyle,
  m,
  mx,
  my,
  mt,
  mb,
  p,
  px,
  py,
  pt,
  pb,
  pl,
  pr,
  w,
  h,
  bg,
  borderRadius,
  flex,
  flexGrow,
  flexShrink,
  ...rest
}: BaseTextProps) {
  const { colors } = useTheme()
  const locale = useLocale()
  // `lineHeightFor` needs the resolved font rather than the raw props, so this has to come first.
  // Its answer stands later in the style list and replaces the `lineHeight` in `font`.
  const font = resolveFont({ typographyFont, fontSize, fontWeight, fontFamily, lineHeight })
  const container = { m, mx, my, mt, mb, p, px, py, pt, pb, pl, pr, w, h, bg, borderRadius }
  return (
    <BaseView
      {...container}
      flex={flex}
      flexGrow={flexGrow}
      flexShrink={flexShrink}
      alignItems={alignContainer}
      justifyContent={justifyContainer}
      style={containerStyle}
    >
      <Text
        style={[
          font,
          {
            lineHeight: lineHeightFor(locale, font),
            color: color ?? colors.text,
            textAlign: align,
            fontStyle: italic ? 'italic' : 'normal',
            textDecorationLine: underline ? 'underline' : 'none',
            textTransform,
          },
          style,
        ]}
        {...rest}
      />
    </BaseView>
  )
}
