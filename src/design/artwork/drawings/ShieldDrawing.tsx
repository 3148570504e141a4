// Written by scripts/artwork/buildComponents.ts: change the drawing there.
import { useId } from 'react'
import { Circle, Defs, Ellipse, LinearGradient, Path, Stop } from 'react-native-svg'

/**
 * The shield is laid up in four steps: the full outline, its right half darkened, a smaller pale
 * shield, then the tick. Both outline paths start at (101, 24) and reach (101, 174); the half
 * repeats the right side with coordinates rounded to within a third of a unit. A change of outline
 * has to be made in both, or the shading no longer follows the edge.
 */
export function ShieldDrawing() {
  // Without a prefix per copy, two of these on one web page would define the same gradient ids.
  const id = useId()
  // The tick sets no fill of its own: it needs a parent with fill none, or SVG's default black
  // would fill the angle between its arms.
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
      <Circle cx="101" cy="98" r="92" fill="#836CE4" fillOpacity="0.16" />
      <Circle cx="101" cy="98" r="68.08" fill="#836CE4" fillOpacity="0.14" />
      <Ellipse cx="101" cy="190" rx="58" ry="5.22" fill="#6042DD" fillOpacity="0.28" />
      <Path
        d="M101 24C119.88 39 138.76 45 160 46.5V99C160 141 131.68 162 101 174C70.32 162 42 141 42 99V46.5C63.24 45 82.12 39 101 24Z"
        fill={`url(#${id}body)`}
      />
      <Path
        d="M101 24C120 39 139 45 160 46.5V99C160 141 132 162 101 174Z"
        fill={`url(#${id}deep)`}
        fillOpacity="0.7"
      />
      <Path
        d="M101 42C114.76 53.4 128.52 57.96 144 59.1V99C144 130.92 123.36 146.88 101 156C78.64 146.88 58 130.92 58 99V59.1C73.48 57.96 87.24 53.4 101 42Z"
        fill="#FFFFFF"
        fillOpacity="0.14"
      />
      <Path
        d="m78 99 17 17 32-34"
        stroke={`url(#${id}lime)`}
        strokeWidth="13"
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Path
        d="M34 47Q35.98 54.02 43 56Q35.98 57.98 34 65Q32.02 57.98 25 56Q32.02 54.02 34 47Z"
        fill="#E2F895"
      />
      <Path
        d="M176 34Q177.76 40.24 184 42Q177.76 43.76 176 50Q174.24 43.76 168 42Q174.24 40.24 176 34Z"
        fill="#A897EC"
      />
      <Path
        d="M180 138Q181.32 142.68 186 144Q181.32 145.32 180 150Q178.68 145.32 174 144Q178.68 142.68 180 138Z"
        fill="#E2F895"
      />
    </>
  )
}
