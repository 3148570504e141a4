// Written by scripts/artwork/buildComponents.ts: change the drawing there.
import { useId } from 'react'
import { Circle, Defs, Ellipse, LinearGradient, Path, Rect, Stop } from 'react-native-svg'

/**
 * A plant in a pot, painted from the back: pot, rim, stem, then the leaves with their veins. The
 * stem comes after the rim, so its foot at y 142, with 4 more from the round cap, lies over the
 * rim that begins at 140. The inner halo's radius is 0.74 of the outer one, 90 × 0.74 = 66.6, and
 * the ground shadow is 0.09 as high as it is wide, 64 × 0.09 = 5.76.
 */
export function SustainableDrawing() {
  // One id per mounted copy, kept over re-renders, so the url references go on pointing at this
  // copy's gradients.
  const id = useId()
  // The stem keeps a plain colour: a vertical line has a box without width, and by the SVG
  // standard a gradient in box units paints nothing there.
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
      <Circle cx="104" cy="96" r="90" fill="#836CE4" fillOpacity="0.16" />
      <Circle cx="104" cy="96" r="66.6" fill="#836CE4" fillOpacity="0.14" />
      <Ellipse cx="104" cy="188" rx="64" ry="5.76" fill="#6042DD" fillOpacity="0.28" />
      <Path d="M70 150h68l-7 30a9 9 0 0 1-9 7H86a9 9 0 0 1-9-7z" fill={`url(#${id}body)`} />
      <Rect x="62" y="140" width="84" height="18" rx="9" fill={`url(#${id}deep)`} />
      <Path d="M104 142V74" stroke="#9DBB3C" strokeWidth="8" strokeLinecap="round" />
      <Path d="M104 84C104 50 130 28 168 28C170 66 146 90 104 90Z" fill={`url(#${id}lime)`} />
      <Path d="M104 88C116 68 132 52 150 44" stroke="#9DBB3C" strokeWidth="4" strokeLinecap="round" />
      <Path d="M104 118C102 90 80 72 46 74C46 104 68 124 104 122Z" fill="#B9D651" />
      <Path d="M102 118C92 102 78 92 64 87" stroke="#87A32E" strokeWidth="4" strokeLinecap="round" />
      <Path
        d="M48 33Q49.98 40.02 57 42Q49.98 43.98 48 51Q46.02 43.98 39 42Q46.02 40.02 48 33Z"
        fill="#A897EC"
      />
      <Path
        d="M176 108Q177.76 114.24 184 116Q177.76 117.76 176 124Q174.24 117.76 168 116Q174.24 114.24 176 108Z"
        fill="#E2F895"
      />
      <Path
        d="M26 112Q27.32 116.68 32 118Q27.32 119.32 26 124Q24.68 119.32 20 118Q24.68 116.68 26 112Z"
        fill="#E2F895"
      />
    </>
  )
}
