// Written by scripts/artwork/buildComponents.ts: change the drawing there.
import { useId } from 'react'
import { Circle, Defs, Ellipse, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg'

/**
 * Order does the hiding: the card and the coin are painted first, and the wallet body, whose top
 * is at y 54, then covers their lower parts, so they seem to stick out of it. The coin is two
 * discs of radius 20, the darker one shifted by 2 and 2.4 so that it shows as an edge. The card
 * turns by -9 degrees around (102, 57.76), its own centre: 54 + 96 / 2 and 28 + 59.52 / 2. Moving
 * the card means moving that point too, or it swings aside.
 */
export function WalletSetupDrawing() {
  // The prefix joins definition and use: each url has to repeat it exactly, or the shape loses its
  // paint.
  const id = useId()
  // One curve with a dot appears three times, on card, coin and wallet, each time scaled down from
  // the same large coordinates. With its stroke the curve runs from x 0 to 1319, so the scale
  // 0.01395 makes it 18.4 wide, and the shift of 126.8 centres it on the coin at x 136. A new
  // scale needs a new shift. The pale line along the wallet's top sets no fill and relies on a
  // parent with fill none.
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
      <Circle cx="100" cy="90" r="84" fill="#836CE4" fillOpacity="0.16" />
      <Circle cx="100" cy="90" r="62.16" fill="#836CE4" fillOpacity="0.14" />
      <Ellipse cx="100" cy="172" rx="72" ry="6.48" fill="#6042DD" fillOpacity="0.28" />
      <G transform="rotate(-9 102 57.76)">
        <Rect x="54" y="28" width="96" height="59.52" rx="7.68" fill={`url(#${id}deep)`} />
        <Rect x="62.64" y="39.904" width="14.4" height="10.7136" rx="2.4" fill={`url(#${id}lime)`} />
        <Rect
          x="62.64"
          y="68.4736"
          width="40.32"
          height="5.3568"
          rx="2.6784"
          fill="#FFFFFF"
          fillOpacity="0.75"
        />
        <G transform="translate(124.56 38.96035) scale(0.01237)">
          <Path
            d="M90 736V374.75A284.75 284.75 0 0 1 659.5 374.75V451.25A284.75 284.75 0 0 0 1229 451.25V90"
            stroke="#FFFFFF"
            strokeWidth="180"
            strokeLinecap="round"
            fill="none"
          />
          <Circle cx="944.25" cy="346.3" r="112" fill="#E2F895" />
        </G>
      </G>
      <Circle cx="138" cy="52.4" r="20" fill="#9DBB3C" />
      <Circle cx="136" cy="50" r="20" fill={`url(#${id}lime)`} />
      <Circle cx="136" cy="50" r="15.6" stroke="#9DBB3C" strokeWidth="1.4" fill="none" />
      <G transform="translate(126.8 44.23867) scale(0.01395)">
        <Path
          d="M90 736V374.75A284.75 284.75 0 0 1 659.5 374.75V451.25A284.75 284.75 0 0 0 1229 451.25V90"
          stroke="#5E7A12"
          strokeWidth="180"
          strokeLinecap="round"
          fill="none"
        />
        <Circle cx="944.25" cy="346.3" r="112" fill="#5E7A12" />
      </G>
      <Path
        d="M34 70a16 16 0 0 1 16-16h98a16 16 0 0 1 16 16v76a16 16 0 0 1-16 16H50a16 16 0 0 1-16-16z"
        fill={`url(#${id}body)`}
      />
      <Path
        d="M34 72a16 16 0 0 0 16 10h98a16 16 0 0 1 16 16"
        stroke="#FFFFFF"
        strokeOpacity="0.35"
        strokeWidth="3"
      />
      <Path d="M126 104h44a6 6 0 0 1 6 6v24a6 6 0 0 1-6 6h-44a18 18 0 0 1 0-36z" fill="#30265F" />
      <Circle cx="130" cy="122" r="8" fill={`url(#${id}lime)`} />
      <G transform="translate(51 108.84913) scale(0.03184)">
        <Path
          d="M90 736V374.75A284.75 284.75 0 0 1 659.5 374.75V451.25A284.75 284.75 0 0 0 1229 451.25V90"
          stroke="#FFFFFF"
          strokeWidth="180"
          strokeLinecap="round"
          fill="none"
        />
        <Circle cx="944.25" cy="346.3" r="112" fill="#E2F895" />
      </G>
      <Path
        d="M30 32Q31.76 38.24 38 40Q31.76 41.76 30 48Q28.24 41.76 22 40Q28.24 38.24 30 32Z"
        fill="#E2F895"
      />
      <Path
        d="M182 63Q183.54 68.46 189 70Q183.54 71.54 182 77Q180.46 71.54 175 70Q180.46 68.46 182 63Z"
        fill="#A897EC"
      />
    </>
  )
}
