// Written by scripts/artwork/buildComponents.ts: change the drawing there.
import { useId } from 'react'
import { Circle, Defs, Ellipse, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg'

/**
 * Paints a key that is laid out level and then turned 42 degrees counterclockwise about (110, 98),
 * so its parts are easiest to edit in the level position. There the shaft and the round head share
 * the axis y = 97.
 */
export function KeyDrawing() {
  // Prefixes the two gradient ids, for the head and the shaft, so that they stay unique on a web
  // page.
  const id = useId()
  // The head follows the shaft to hide its end, which starts at 96 while the head reaches 110. The
  // rim circle has no fill and needs the Svg's inherited fill="none", or it would cover the head.
  return (
    <>
      <Defs>
        <LinearGradient id={`${id}body`} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor="#A897EC" />
          <Stop offset="0.5" stopColor="#836CE4" />
          <Stop offset="1" stopColor="#6042DD" />
        </LinearGradient>
        <LinearGradient id={`${id}lime`} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor="#F1FCC6" />
          <Stop offset="0.55" stopColor="#E2F895" />
          <Stop offset="1" stopColor="#B9D651" />
        </LinearGradient>
      </Defs>
      <Circle cx="110" cy="98" r="92" fill="#836CE4" fillOpacity="0.16" />
      <Circle cx="110" cy="98" r="68.08" fill="#836CE4" fillOpacity="0.14" />
      <Ellipse cx="112" cy="188" rx="66" ry="5.94" fill="#6042DD" fillOpacity="0.28" />
      <G transform="rotate(-42 110 98)">
        <Rect x="96" y="86" width="104" height="22" rx="9" fill={`url(#${id}lime)`} />
        <Rect x="156" y="100" width="15" height="28" rx="6" fill="#B9D651" />
        <Rect x="180" y="100" width="15" height="20" rx="6" fill="#B9D651" />
        <Circle cx="66" cy="97" r="44" fill={`url(#${id}body)`} />
        <Circle cx="66" cy="97" r="44" stroke="#FFFFFF" strokeOpacity="0.25" strokeWidth="4" />
        <Circle cx="52" cy="97" r="14" fill="#0B0043" fillOpacity="0.45" />
      </G>
      <Path d="M44 34Q46.2 41.8 54 44Q46.2 46.2 44 54Q41.8 46.2 34 44Q41.8 41.8 44 34Z" fill="#E2F895" />
      <Path
        d="M186 140Q187.76 146.24 194 148Q187.76 149.76 186 156Q184.24 149.76 178 148Q184.24 146.24 186 140Z"
        fill="#A897EC"
      />
      <Path
        d="M36 122Q37.32 126.68 42 128Q37.32 129.32 36 134Q34.68 129.32 30 128Q34.68 126.68 36 122Z"
        fill="#A897EC"
      />
    </>
  )
}
