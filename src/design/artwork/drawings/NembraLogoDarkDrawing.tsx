// Written by scripts/artwork/buildComponents.ts: change the drawing there.
import { Circle, G, Path } from 'react-native-svg'

/**
 * The 1319 by 826 mark becomes about 32 by 20 here. Its path sets no fill, so the enclosing Svg
 * must pass down fill="none".
 */
export function NembraLogoDarkDrawing() {
  return (
    <G id="nembra-logo-traced" transform="translate(0 .98) scale(.02426)">
      <Path
        id="wallet-1-1-traced"
        d="M90 736V374.75A284.75 284.75 0 0 1 659.5 374.75V451.25A284.75 284.75 0 0 0 1229 451.25V90"
        stroke="#FFFFFF"
        strokeWidth="180"
        strokeLinecap="round"
      />
      <Circle cx="944.25" cy="346.3" r="112" fill="#FFFFFF" />
    </G>
  )
}
