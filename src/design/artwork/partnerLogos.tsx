/*
 * Puts partner marks into Svg frames. Apart from IronwellLogo, which takes no props, each
 * component spreads the caller's props last, so they win over the default size and box.
 */
import { Circle, Svg, type SvgProps } from 'react-native-svg'
import { COLORS } from '@/design/theme/palette'
import { CoinbaseDrawing } from './drawings/CoinbaseDrawing'
import { CoinbaseSmallDrawing } from './drawings/CoinbaseSmallDrawing'
import { IronwellLightDrawing } from './drawings/IronwellLightDrawing'
import { LedgerLogoDrawing } from './drawings/LedgerLogoDrawing'
import { TransakSmallDrawing } from './drawings/TransakSmallDrawing'

/**
 * Swaps the Svg's own colour prop for an optional plain string, which can be handed straight to a
 * drawing.
 */
type Coloured<Name extends 'color' | 'fill'> = Omit<SvgProps, Name> & Partial<Record<Name, string>>

export function LedgerLogo({ color, ...props }: Coloured<'color'>) {
  // Frame and drawing get the same colour; an empty string counts as none and gives white.
  return (
    <Svg width={28} height={10} viewBox="0 0 28 10" fill={color || COLORS.WHITE} {...props}>
      <LedgerLogoDrawing color={color || COLORS.WHITE} />
    </Svg>
  )
}

/** Square: its width is its height too. Without `fill` only the white mark shows. */
export function CoinbaseLogoSmallSvg({ width = '100px', fill = 'none', ...props }: Coloured<'fill'>) {
  // The height follows the width unless a height comes in with the other props, which then wins.
  return (
    <Svg width={width} height={width} viewBox="0 0 1024 1024" fill="none" {...props}>
      <Circle cx={512} cy={512} r={512} fill={fill} />
      <CoinbaseSmallDrawing />
    </Svg>
  )
}

/** Square: its width is its height too. */
export function TransakLogoSmallSvg({ width = '100px', ...props }: SvgProps) {
  return (
    <Svg width={width} height={width} viewBox="0 0 400 400" fill="none" {...props}>
      <TransakSmallDrawing />
    </Svg>
  )
}

export function CoinbaseLogoSvg({ fill, ...props }: Coloured<'fill'>) {
  // The fill is taken out of the props, so it colours the drawing while the frame keeps none.
  return (
    <Svg width={359} height={64} viewBox="0 0 359 64" fill="none" {...props}>
      <CoinbaseDrawing color={fill || COLORS.COINBASE_BACKGROUND_BLUE} />
    </Svg>
  )
}

export function IronwellLogo() {
  return (
    <Svg width="108" height="20" viewBox="0 0 108 20" fill="none">
      <IronwellLightDrawing />
    </Svg>
  )
}
