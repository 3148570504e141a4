// Written by scripts/artwork/buildComponents.ts: change the drawing there.
import { useId } from 'react'
import { Defs, G, LinearGradient, Path, Stop } from 'react-native-svg'

/**
 * Two arcs and a diamond share the centre (146, 146). The gradient is measured in drawing units, x
 * 0 to 321, so one sweep of colour runs across all three paths; box units would restart it in each
 * path.
 */
export function OskaneQskLogoDrawing() {
  // Ids are global in a browser page, so each mounted copy needs its own prefix.
  const id = useId()
  return (
    <>
      <Defs>
        <LinearGradient id={`${id}chain`} x1="0" y1="0" x2="321" y2="0" gradientUnits="userSpaceOnUse">
          <Stop offset="0" stopColor="#48BB78" />
          <Stop offset="0.5" stopColor="#4299E1" />
          <Stop offset="1" stopColor="#6042DD" />
        </LinearGradient>
      </Defs>
      <G transform="translate(14 0)">
        <Path
          d="M146 34A112 112 0 1 0 225.2 225.2L262 262"
          stroke={`url(#${id}chain)`}
          strokeWidth="44"
          strokeLinecap="round"
        />
        <Path
          d="M193 44.4A112 112 0 0 1 256.6 159"
          stroke={`url(#${id}chain)`}
          strokeWidth="44"
          strokeLinecap="round"
        />
        <Path d="M146 98 194 146 146 194 98 146Z" fill={`url(#${id}chain)`} />
      </G>
    </>
  )
}
