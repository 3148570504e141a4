// Written by scripts/artwork/buildComponents.ts: change the drawing there.
import { useId } from 'react'
import { Circle, Defs, Ellipse, G, LinearGradient, Path, Stop } from 'react-native-svg'

/**
 * Paints a lime pawn on the left and a larger violet knight on the right, both standing on one
 * shadow. The pawn's path spans 74 to 142 and is moved 30 to the left, so it covers 44 to 112. The
 * knight is drawn in small units and enlarged 7.4 times: its base begins at 82 + 5 × 7.4 = 119,
 * which leaves a gap of 7 between the two.
 */
export function ChessDrawing() {
  // Keeps this drawing's gradient ids apart from the equally named ones of other artwork on the
  // same web page.
  const id = useId()
  // In the knight's group the darker strip down the back must follow the body it shades, and its
  // 0.8 opacity lets some of the body colour through. Stroke widths there are scaled too: 0.55
  // becomes about 4.
  return (
    <>
      <Defs>
        <LinearGradient id={`${id}body`} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor="#A897EC" />
          <Stop offset="0.5" stopColor="#836CE4" />
          <Stop offset="1" stopColor="#6042DD" />
        </LinearGradient>
        <LinearGradient id={`${id}deep`} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor="#6042DD" />
          <Stop offset="1" stopColor="#3A1FAF" />
        </LinearGradient>
        <LinearGradient id={`${id}lime`} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor="#F1FCC6" />
          <Stop offset="0.55" stopColor="#E2F895" />
          <Stop offset="1" stopColor="#B9D651" />
        </LinearGradient>
      </Defs>
      <Circle cx="130" cy="98" r="94" fill="#836CE4" fillOpacity="0.16" />
      <Circle cx="130" cy="98" r="69.56" fill="#836CE4" fillOpacity="0.14" />
      <Ellipse cx="130" cy="186" rx="96" ry="8.64" fill="#6042DD" fillOpacity="0.28" />
      <Path
        d="M74 183a7 7 0 0 1 7-7h6l7-40h-4a5 5 0 0 1 0-10h5a22 22 0 1 1 26 0h5a5 5 0 0 1 0 10h-4l7 40h6a7 7 0 0 1 7 7v3H74z"
        transform="translate(-30 0)"
        fill={`url(#${id}lime)`}
      />
      <G transform="translate(82 20) scale(7.4)">
        <Path
          d="M16.5 18.4c1-2 2.5-5.4 2.5-9.4a7 7 0 0 0-7-7H6.635a1 1 0 0 0-.768 1.64L7 5l-2.32 5.802a2 2 0 0 0 .95 2.526l2.87 1.456L7 18.4z"
          fill={`url(#${id}body)`}
        />
        <Path
          d="M12 2a7 7 0 0 1 7 7c0 4-1.5 7.4-2.5 9.4h-3.6C14.6 15 15.6 11.5 15.3 8 15 5 13.8 3 12 2z"
          fill={`url(#${id}deep)`}
          fillOpacity="0.8"
        />
        <Path
          d="M9.713 12.185 8.5 14.784"
          stroke="#FFFFFF"
          strokeOpacity="0.55"
          strokeWidth="0.55"
          strokeLinecap="round"
        />
        <Circle cx="9.7" cy="6.7" r="0.75" fill="#FFFFFF" />
        <Path
          d="M5 20.2a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2v1.4a1 1 0 0 1-1 1H6a1 1 0 0 1-1-1z"
          fill={`url(#${id}body)`}
        />
      </G>
      <Path d="M42 52Q44.2 59.8 52 62Q44.2 64.2 42 72Q39.8 64.2 32 62Q39.8 59.8 42 52Z" fill="#E2F895" />
      <Path
        d="M232 36Q233.76 42.24 240 44Q233.76 45.76 232 52Q230.24 45.76 224 44Q230.24 42.24 232 36Z"
        fill="#A897EC"
      />
      <Path
        d="M92 28Q93.32 32.68 98 34Q93.32 35.32 92 40Q90.68 35.32 86 34Q90.68 32.68 92 28Z"
        fill="#A897EC"
      />
    </>
  )
}
