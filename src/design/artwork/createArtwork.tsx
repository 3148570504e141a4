import type { ComponentType } from 'react'
import Svg, { type SvgProps } from 'react-native-svg'

export interface Size {
  width?: number
  height?: number
}

/** A drawing with a default size, over which the caller's own settings are laid. */
export function createArtwork(
  name: string,
  width: number,
  height: number,
  Drawing: ComponentType,
  viewBox = `0 0 ${width} ${height}`,
) {
  function Artwork(props: SvgProps) {
    return (
      <Svg width={width} height={height} viewBox={viewBox} fill="none" {...props}>
        <Drawing />
      </Svg>
    )
  }
  Artwork.displayName = name
  return Artwork
}
