// Written by scripts/artwork/buildComponents.ts: change the drawing there.
import { useId } from 'react'
import { Circle, Defs, Ellipse, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg'

/**
 * Paints from back to front, so the order of the elements is the stacking order: halos and ground
 * shadow, the phone, its lock, the warning triangle, then the line drawing and the sparkles. The
 * screen is the phone's rectangle inset by 6.36 on each side: 106 wide becomes 106 - 2 × 6.36 =
 * 93.28. The shackle's right end stops at y 88 and its round cap adds 5.5, so a gap of 6.5 remains
 * above the lock body at y 100, and the lock reads as open.
 */
export function SecurityDowngradeDrawing() {
  // Keeps these gradient ids apart from those of other drawings on a page, several of which also
  // use body and deep.
  const id = useId()
  // The gradients set no units, so x and y from 0 to 1 are fractions of the box of the shape they
  // paint, and the ramp starts anew on each shape. A 24-unit square under the group's scale of
  // 1.91667 covers 46 units, x 21 to 67, which ends left of the phone at 74.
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
        <LinearGradient id={`${id}paper`} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor="#FFFFFF" />
          <Stop offset="1" stopColor="#DDD6F8" />
        </LinearGradient>
      </Defs>
      <Circle cx="127" cy="110" r="104" fill="#836CE4" fillOpacity="0.16" />
      <Circle cx="127" cy="110" r="76.96" fill="#836CE4" fillOpacity="0.14" />
      <Ellipse cx="127" cy="218" rx="84" ry="7.56" fill="#6042DD" fillOpacity="0.28" />
      <Rect x="74" y="16" width="106" height="196" rx="15.9" fill={`url(#${id}body)`} />
      <Rect x="80.36" y="22.36" width="93.28" height="183.28" rx="10.6" fill={`url(#${id}paper)`} />
      <Rect x="113.22" y="27.66" width="27.56" height="5.3" rx="2.65" fill="#A897EC" />
      <Path
        d="M104 104V88a23 23 0 0 1 46 0"
        stroke={`url(#${id}deep)`}
        strokeWidth="11"
        strokeLinecap="round"
      />
      <Rect x="92" y="100" width="70" height="56" rx="14" fill={`url(#${id}deep)`} />
      <Circle cx="127" cy="123" r="7" fill="#E2F895" />
      <Path d="M127 126v12" stroke="#E2F895" strokeWidth="6" strokeLinecap="round" />
      <Rect x="100" y="174" width="54" height="6" rx="3" fill="#836CE4" fillOpacity="0.55" />
      <Rect x="100" y="186" width="34" height="6" rx="3" fill="#836CE4" fillOpacity="0.3" />
      <Path d="M186 106a9 9 0 0 1 15.6 0l33 58a9 9 0 0 1-7.8 13.5h-66a9 9 0 0 1-7.8-13.5z" fill="#F56565" />
      <Path d="M193.8 127v20" stroke="#FFFFFF" strokeWidth="8" strokeLinecap="round" />
      <Circle cx="193.8" cy="161" r="4.8" fill="#FFFFFF" />
      <G
        transform="translate(21 69) scale(1.91667)"
        stroke="#A897EC"
        strokeWidth="1.8"
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      >
        <Path d="M12 10a2 2 0 0 0-2 2c0 1.02-.1 2.51-.26 4" />
        <Path d="M14 13.12c0 2.38 0 6.38-1 8.88" />
        <Path d="M17.29 21.02c.12-.6.43-2.3.5-3.02" />
        <Path d="M2 12a10 10 0 0 1 18-6" />
        <Path d="M2 16h.01" />
        <Path d="M21.8 16c.2-2 .131-5.354 0-6" />
        <Path d="M5 19.5C5.5 18 6 15 6 12a6 6 0 0 1 .34-2" />
        <Path d="M8.65 22c.21-.66.45-1.32.57-2" />
        <Path d="M9 6.8a6 6 0 0 1 9 5.2v2" />
      </G>
      <Path
        d="M40 35Q41.98 42.02 49 44Q41.98 45.98 40 53Q38.02 45.98 31 44Q38.02 42.02 40 35Z"
        fill="#E2F895"
      />
      <Path
        d="M212 46Q213.76 52.24 220 54Q213.76 55.76 212 62Q210.24 55.76 204 54Q210.24 52.24 212 46Z"
        fill="#A897EC"
      />
      <Path
        d="M40 154Q41.32 158.68 46 160Q41.32 161.32 40 166Q38.68 161.32 34 160Q38.68 158.68 40 154Z"
        fill="#E2F895"
      />
    </>
  )
}
