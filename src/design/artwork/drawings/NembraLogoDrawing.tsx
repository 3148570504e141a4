// Written by scripts/artwork/buildComponents.ts: change the drawing there.
import { useId } from 'react'
import { Circle, Defs, G, LinearGradient, Path, Stop } from 'react-native-svg'

/**
 * The gradient uses the drawing's own coordinates, so the line and the dot share one sweep of
 * colour: the dot's centre falls about 63 percent along. Measured by each shape's box instead, the
 * dot would run through the whole gradient by itself.
 */
export function NembraLogoDrawing() {
  const id = useId()
  return (
    <>
      <Defs>
        <LinearGradient id={`${id}mark`} x1="0" y1="0" x2="1319" y2="826" gradientUnits="userSpaceOnUse">
          <Stop offset="0" stopColor="#8F79E6" />
          <Stop offset="0.5" stopColor="#6D50E2" />
          <Stop offset="1" stopColor="#5A3BDB" />
        </LinearGradient>
      </Defs>
      <G transform="translate(0 0) scale(1)">
        <Path
          d="M90 736V374.75A284.75 284.75 0 0 1 659.5 374.75V451.25A284.75 284.75 0 0 0 1229 451.25V90"
          stroke={`url(#${id}mark)`}
          strokeWidth="180"
          strokeLinecap="round"
          fill="none"
        />
        <Circle cx="944.25" cy="346.3" r="112" fill={`url(#${id}mark)`} />
      </G>
    </>
  )
}
