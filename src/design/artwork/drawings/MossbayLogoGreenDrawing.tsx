// Written by scripts/artwork/buildComponents.ts: change the drawing there.
import { G, Path } from 'react-native-svg'

/**
 * Three separate shapes in one flat green form a disc of radius 9.5 around (10, 10), with wavy
 * gaps that let the background through. The group shifts it half a unit right. Without gradients
 * it needs no ids.
 */
export function MossbayLogoGreenDrawing() {
  return (
    <G transform="translate(.5 0)">
      <Path
        d="M10 .5A9.5 9.5 0 0 1 19.46 9.1C17.9 10.3 16.3 10.3 14.7 9.1 12.1 7.1 9.3 7.1 6.7 9.1 4.7 10.6 2.6 10.5.54 9.1A9.5 9.5 0 0 1 10 .5Z"
        fill="#B1F16C"
      />
      <Path
        d="M.8 12.3C3.2 13.2 5.7 12.9 8 11.2 9.8 9.9 11.6 9.9 13.4 11.2 15.2 12.5 17.2 12.9 19.2 12.3 18.8 13.9 18 15.3 17 16.4 15.1 16.5 13.3 15.9 11.7 14.8 9.9 13.5 8.1 13.5 6.3 14.8 5.2 15.6 4 16.2 2.8 16.3 1.9 15.1 1.2 13.8.8 12.3Z"
        fill="#B1F16C"
      />
      <Path
        d="M5.2 18.2C6.1 17.9 7 17.5 7.8 16.9 9.1 16 10.3 16 11.6 16.9 12.6 17.6 13.6 18.1 14.7 18.4A9.5 9.5 0 0 1 5.2 18.2Z"
        fill="#B1F16C"
      />
    </G>
  )
}
