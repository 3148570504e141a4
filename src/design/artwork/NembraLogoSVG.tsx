import { Svg } from 'react-native-svg'
import type { Size } from './createArtwork'
import { NembraLogoDrawing } from './drawings/NembraLogoDrawing'

/** In a module of its own: the first screen shows this logo and none of the others. */
export function NembraLogoSVG({ width, height }: Size) {
  return (
    <Svg width={width || 1319} height={height || 826} viewBox="0 0 1319 826" fill="none">
      <NembraLogoDrawing />
    </Svg>
  )
}
