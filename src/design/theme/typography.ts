/** Every face is loaded under its family name, so the name alone picks face and weight. */
const fontFamily = {
  'Inter-Bold': 'Inter-Bold',
  'Inter-SemiBold': 'Inter-SemiBold',
  'Inter-Regular': 'Inter-Regular',
  'Inter-Light': 'Inter-Light',
  'Inter-Medium': 'Inter-Medium',
  'Mono-Extra-Bold': 'Mono-Extra-Bold',
  'Mono-Bold': 'Mono-Bold',
  'Mono-Regular': 'Mono-Regular',
  'Mono-Light': 'Mono-Light',
  'Rubik-Bold': 'Rubik-Bold',
  'Rubik-Regular': 'Rubik-Regular',
  'Rubik-SemiBold': 'Rubik-SemiBold',
  'Rubik-Medium': 'Rubik-Medium',
  'Rubik-Light': 'Rubik-Light',
  DesignSystemIcons: 'DesignSystemIcons',
} as const

/**
 * The quotes around the numbers matter: FontWeight is taken from these keys, and an unquoted 700
 * would put the number 700 in the union, so the '700' of the styles below would no longer compile.
 */
const fontWeight = {
  normal: 'normal',
  bold: 'bold',
  '100': '100',
  '200': '200',
  '300': '300',
  '400': '400',
  '500': '500',
  '600': '600',
  '700': '700',
  '800': '800',
  '900': '900',
} as const

/**
 * These sizes don't limit the styles: TextFont takes any number, and footNote with 13 and
 * captionAccent with 11 use sizes outside this table.
 */
const fontSize = {
  10: 10,
  12: 12,
  14: 14,
  16: 16,
  18: 18,
  20: 20,
  22: 22,
  24: 24,
  28: 28,
  32: 32,
  40: 40,
} as const

/**
 * Absolute heights, not factors. Some are 1.3 times a font size: 16 gives 20.8, 14 gives 18.2 and
 * 12 gives 15.6. A key doesn't tell which styles use it: title serves the 22 title and the 18
 * subTitleSemiBold, and caption also serves two styles of size 10. Look for the uses before
 * changing a number.
 */
const lineHeight = {
  title: 28,
  subSubtitle: 24,
  subTitle: 20.8,
  body: 18.2,
  bodySemiBold: 20,
  captionMedium: 16,
  caption: 15.6,
  captionSmall: 12,
  captionSemiBold: 20,
} as const

/**
 * Follows the keys of the table above, so a new face is added there and is then allowed in every
 * TextFont.
 */
export type FontFamily = keyof typeof fontFamily
/**
 * The union has 'normal' as well as '400', and the styles use both spellings.
 */
export type FontWeight = keyof typeof fontWeight

/**
 * The shape every style has to fit. Its keys are those of a React Native text style, so a style
 * can be spread straight into one, as ToastContent does.
 */
export type TextFont = {
  /**
   * A misspelt face fails the build here, before the device could fall back to another font.
   */
  fontFamily: FontFamily
  /**
   * In the layout's own units, like lineHeight.
   */
  fontSize: number
  /**
   * Stated beside the face although the face already has its weight in its name, so the two have
   * to be changed together.
   */
  fontWeight: FontWeight
  /**
   * A style without it leaves the height of a line to the platform and the font.
   */
  lineHeight?: number
}

/**
 * The satisfies check holds each entry to TextFont and still keeps the exact names, which
 * TypographyFont needs. A plain annotation as Record<string, TextFont> would turn that union into
 * string, and a misspelt style name would compile.
 */
const textFonts = {
  hugeTitle: { fontFamily: 'Inter-Bold', fontSize: 40, fontWeight: '700' },
  largeTitle: { fontFamily: 'Inter-Bold', fontSize: 32, fontWeight: '700' },
  biggerTitle: { fontFamily: 'Inter-Bold', fontSize: 24, fontWeight: '700' },
  biggerTitleMedium: { fontFamily: 'Inter-Medium', fontSize: 24, fontWeight: '500' },
  title: { fontFamily: 'Inter-Bold', fontSize: 22, fontWeight: '700', lineHeight: lineHeight.title },
  subTitleBold: { fontFamily: 'Inter-Bold', fontSize: 18, fontWeight: '700' },
  subTitleSemiBold: {
    fontFamily: 'Inter-SemiBold',
    fontSize: 18,
    fontWeight: '600',
    lineHeight: lineHeight.title,
  },
  subTitleMedium: { fontFamily: 'Inter-Bold', fontSize: 18, fontWeight: '600' },
  subTitle: { fontFamily: 'Inter-Medium', fontSize: 18, fontWeight: '500' },
  subTitleLight: { fontFamily: 'Inter-Regular', fontSize: 18, fontWeight: '400' },
  subSubTitle: { fontFamily: 'Inter-Bold', fontSize: 16, fontWeight: '700' },
  subSubTitleSemiBold: {
    fontFamily: 'Inter-SemiBold',
    fontSize: 16,
    fontWeight: '600',
    lineHeight: lineHeight.subSubtitle,
  },
  subSubTitleMedium: {
    fontFamily: 'Inter-Medium',
    fontSize: 16,
    fontWeight: '500',
    lineHeight: lineHeight.subTitle,
  },
  subSubTitleBold: {
    fontFamily: 'Inter-Bold',
    fontSize: 16,
    fontWeight: '600',
    lineHeight: lineHeight.subTitle,
  },
  subSubTitleLight: { fontFamily: 'Inter-Regular', fontSize: 16, fontWeight: '400' },
  button: { fontFamily: 'Inter-Medium', fontSize: 16, fontWeight: '500' },
  body: { fontFamily: 'Inter-Regular', fontSize: 14, fontWeight: '400', lineHeight: lineHeight.body },
  bodyBold: { fontFamily: 'Inter-Bold', fontSize: 14, fontWeight: '700' },
  bodySemiBold: {
    fontFamily: 'Inter-SemiBold',
    fontSize: 14,
    fontWeight: '600',
    lineHeight: lineHeight.bodySemiBold,
  },
  bodyMedium: { fontFamily: 'Inter-Medium', fontSize: 14, fontWeight: '500', lineHeight: lineHeight.body },
  buttonPrimary: { fontFamily: 'Inter-Bold', fontSize: 14, fontWeight: '700' },
  buttonMedium: { fontFamily: 'Inter-Medium', fontSize: 14, fontWeight: '500', lineHeight: lineHeight.body },
  buttonSecondary: { fontFamily: 'Inter-Regular', fontSize: 14, fontWeight: '400' },
  footNote: { fontFamily: 'Inter-Light', fontSize: 13, fontWeight: 'normal' },
  smallButtonPrimary: { fontFamily: 'Inter-Medium', fontSize: 12, fontWeight: '500' },
  captionBold: { fontFamily: 'Inter-Bold', fontSize: 12, fontWeight: '700' },
  captionSemiBold: { fontFamily: 'Inter-SemiBold', fontSize: 12, fontWeight: '600' },
  captionMedium: { fontFamily: 'Inter-Medium', fontSize: 12, fontWeight: '500' },
  captionRegular: {
    fontFamily: 'Inter-Regular',
    fontSize: 12,
    fontWeight: '400',
    lineHeight: lineHeight.caption,
  },
  caption: { fontFamily: 'Inter-Light', fontSize: 12, fontWeight: 'normal', lineHeight: lineHeight.caption },
  smallCaption: {
    fontFamily: 'Inter-Light',
    fontSize: 10,
    fontWeight: 'normal',
    lineHeight: lineHeight.caption,
  },
  smallCaptionMedium: {
    fontFamily: 'Inter-Medium',
    fontSize: 10,
    fontWeight: '500',
    lineHeight: lineHeight.caption,
  },
  smallCaptionSemiBold: {
    fontFamily: 'Inter-SemiBold',
    fontSize: 10,
    fontWeight: '600',
    lineHeight: lineHeight.captionSmall,
  },
  smallCaptionBold: { fontFamily: 'Inter-Bold', fontSize: 10, fontWeight: '700' },
  smallCaptionRegular: { fontFamily: 'Inter-Regular', fontSize: 10, fontWeight: '400' },
  largeTitleAccent: { fontFamily: 'Mono-Extra-Bold', fontSize: 32, fontWeight: 'normal' },
  titleAccent: { fontFamily: 'Mono-Bold', fontSize: 28, fontWeight: 'normal' },
  subTitleAccent: { fontFamily: 'Mono-Bold', fontSize: 22, fontWeight: 'normal' },
  bodyAccent: { fontFamily: 'Mono-Regular', fontSize: 16, fontWeight: 'normal' },
  footNoteAccent: { fontFamily: 'Mono-Light', fontSize: 13, fontWeight: 'normal' },
  captionAccent: { fontFamily: 'Mono-Light', fontSize: 11, fontWeight: 'normal' },
} satisfies Record<string, TextFont>

/** The named text styles; texts pick one by name. */
export type TypographyFont = keyof typeof textFonts
/**
 * The same object under a wider type. Here every style has an optional lineHeight, while on
 * textFonts the property can't even be read from a style that leaves it out, such as hugeTitle.
 */
export const defaults: Record<TypographyFont, TextFont> = textFonts

/**
 * Holds references to the tables, not copies: typography.defaults and defaults are one object.
 */
export const typography = { fontFamily, fontWeight, fontSize, lineHeight, defaults }
