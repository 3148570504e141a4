/*
 * Sets logo drawings into frames in two ways: through createArtwork, or with a hand-written Svg
 * where a logo picks its colour at render or treats its size in its own way. Two logos choose
 * their default ink by the theme's isDark. The components typed with Size take a size and, for
 * Ironwell, a colour, so other Svg props do not reach their frames.
 */
import type { ColorValue } from 'react-native'
import { Svg, type SvgProps } from 'react-native-svg'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { createArtwork, type Size } from './createArtwork'
import { ApplePayDrawing } from './drawings/ApplePayDrawing'
import { GooglePayDrawing } from './drawings/GooglePayDrawing'
import { IronwellDrawing } from './drawings/IronwellDrawing'
import { MossbayBaoDarkDrawing } from './drawings/MossbayBaoDarkDrawing'
import { MossbayDrawing } from './drawings/MossbayDrawing'
import { MossbayLogoGreenDrawing } from './drawings/MossbayLogoGreenDrawing'
import { NembraLogoDarkDrawing } from './drawings/NembraLogoDarkDrawing'
import { OskaneQskLogoDrawing } from './drawings/OskaneQskLogoDrawing'
import { OskaneQskLogoWithTitleDrawing } from './drawings/OskaneQskLogoWithTitleDrawing'
import { R3apLogoDrawing } from './drawings/R3apLogoDrawing'
import { TamselLogoDrawing } from './drawings/TamselLogoDrawing'

const DAO_INK = { light: COLORS.DAO_INK_LIGHT, dark: COLORS.DAO_INK_DARK }

/**
 * The drawing's box of 321 by 292 units shows at 215 by 196, about 0.67 of it in both directions,
 * so the proportions hold.
 */
export const OskaneQskLogoSVG = createArtwork(
  'OskaneQskLogoSVG',
  215,
  196,
  OskaneQskLogoDrawing,
  '0 0 321 292',
)
export const OskaneQskLogoWithTitleSVG = createArtwork(
  'OskaneQskLogoWithTitleSVG',
  255,
  44,
  OskaneQskLogoWithTitleDrawing,
)
export const TamselLogoSVG = createArtwork('TamselLogoSVG', 101, 20, TamselLogoDrawing)
export const MossbayLogoGreenSVG = createArtwork('MossbayLogoGreenSVG', 21, 20, MossbayLogoGreenDrawing)

/** Sized by its caller alone. */
export function MossbayBaoDarkSVG(props: SvgProps) {
  return (
    <Svg viewBox="0 0 482 104" fill="none" {...props}>
      <MossbayBaoDarkDrawing />
    </Svg>
  )
}

export function R3apLogoSVG(props: SvgProps) {
  const { isDark } = useTheme()
  // A caller's width and height win over 25 and 24, since the props come last.
  return (
    <Svg width={25} height={24} viewBox="0 0 25 24" fill="none" {...props}>
      <R3apLogoDrawing color={isDark ? DAO_INK.dark : DAO_INK.light} />
    </Svg>
  )
}

export function MossbaySVG({ color, ...props }: Omit<SvgProps, 'color'> & { color?: string }) {
  const { isDark } = useTheme()
  // An empty colour falls back to the theme's ink just as a missing one does. The colour is taken
  // out of the props, so it goes to the drawing alone.
  return (
    <Svg width={86} height={17} viewBox="0 0 86 17" fill="none" {...props}>
      <MossbayDrawing color={color || (isDark ? DAO_INK.dark : DAO_INK.light)} />
    </Svg>
  )
}

/** The app's logo for dark grounds. */
export function NembraLogoDarkSVG({ width, height }: Size) {
  // A width or height of 0 also becomes 32. The box is 32 by 22, so in a square of 32 it keeps its
  // scale and leaves 5 above and below.
  return (
    <Svg width={width || 32} height={height || 32} viewBox="0 0 32 22" fill="none">
      <NembraLogoDarkDrawing />
    </Svg>
  )
}

export function ApplePaySVG({ width = 19, height = 12 }: Size) {
  // Defaults step in for undefined only: unlike in the logo above, a width of 0 stays 0.
  return (
    <Svg width={width} height={height} viewBox="0 0 19 12" fill="none">
      <ApplePayDrawing />
    </Svg>
  )
}

export function GooglePaySVG({ width = 23, height = 12 }: Size) {
  return (
    <Svg width={width} height={height} viewBox="0 0 23 12" fill="none">
      <GooglePayDrawing />
    </Svg>
  )
}

/** Never scaled: its size only sets the canvas. */
export function IronwellSVG({
  width = 131,
  height = 24,
  currentColor,
}: Size & { currentColor?: ColorValue }) {
  // A ColorValue can also be a platform colour object; the drawing is given a string, so anything
  // else gives way to the purple.
  return (
    <Svg width={width} height={height} fill="none">
      <IronwellDrawing color={typeof currentColor === 'string' ? currentColor : COLORS.PURPLE} />
    </Svg>
  )
}
