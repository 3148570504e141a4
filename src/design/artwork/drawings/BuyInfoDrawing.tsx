// Written by scripts/artwork/buildComponents.ts: change the drawing there.
import { useId } from 'react'
import { Circle, Defs, Ellipse, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg'

/**
 * Paints two payment cards with three coins in front, and must sit inside an Svg that supplies the
 * viewBox. Coordinates are absolute and reach from about 19 to 220 across and 6 to 209 down, so a
 * smaller viewBox would crop the halo or the sparkles. Each card turns about its own centre: the
 * front one starts at (40, 66) and measures 132 by 81.84, which gives the pivot (106, 106.92) in
 * its rotate(-8). Moving a card therefore means moving its pivot, chip, text bar and logo too.
 */
export function BuyInfoDrawing() {
  // Prefix for the three gradient ids. Other drawings also call theirs body, deep and lime, and on
  // a web page a url(#...) reference looks through the whole document, so bare names could pick up
  // another drawing's gradient. The definition and each fill that refers to it must keep the same
  // prefix and suffix.
  const id = useId()
  // Later shapes cover earlier ones, so the order is halo, ground shadow, back card, front card,
  // coins, sparkles. A coin is a darker disc set slightly down and right, the lime face, an inner
  // ring at 0.78 of the radius, then the logo. The logo is drawn in a 1319 by 826 space and scaled
  // about its corner, so the translate has to centre it: for the largest coin, 151.74 + 659.5 ×
  // 0.02162 and 157.07 + 413 × 0.02162 both come to about 166, the coin's centre.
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
      <Circle cx="119" cy="106" r="100" fill="#836CE4" fillOpacity="0.16" />
      <Circle cx="119" cy="106" r="74" fill="#836CE4" fillOpacity="0.14" />
      <Ellipse cx="119" cy="202" rx="78" ry="7.02" fill="#6042DD" fillOpacity="0.28" />
      <G transform="rotate(10 126 79.68)">
        <Rect x="62" y="40" width="128" height="79.36" rx="10.24" fill={`url(#${id}deep)`} />
        <Rect x="73.52" y="55.872" width="19.2" height="14.2848" rx="3.2" fill={`url(#${id}lime)`} />
        <Rect
          x="73.52"
          y="93.9648"
          width="53.76"
          height="7.1424"
          rx="3.5712"
          fill="#FFFFFF"
          fillOpacity="0.75"
        />
        <G transform="translate(156.08 54.6138) scale(0.0165)">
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
      <G transform="rotate(-8 106 106.92)">
        <Rect x="40" y="66" width="132" height="81.84" rx="10.56" fill={`url(#${id}body)`} />
        <Rect x="51.88" y="82.368" width="19.8" height="14.7312" rx="3.3" fill={`url(#${id}lime)`} />
        <Rect
          x="51.88"
          y="121.6512"
          width="55.44"
          height="7.3656"
          rx="3.6828"
          fill="#FFFFFF"
          fillOpacity="0.75"
        />
        <G transform="translate(137.02 81.07048) scale(0.01701)">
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
      <Circle cx="72.3" cy="176.76" r="23" fill="#9DBB3C" />
      <Circle cx="70" cy="174" r="23" fill={`url(#${id}lime)`} />
      <Circle cx="70" cy="174" r="17.94" stroke="#9DBB3C" strokeWidth="1.61" fill="none" />
      <G transform="translate(59.42 167.37447) scale(0.01604)">
        <Path
          d="M90 736V374.75A284.75 284.75 0 0 1 659.5 374.75V451.25A284.75 284.75 0 0 0 1229 451.25V90"
          stroke="#5E7A12"
          strokeWidth="180"
          strokeLinecap="round"
          fill="none"
        />
        <Circle cx="944.25" cy="346.3" r="112" fill="#5E7A12" />
      </G>
      <Circle cx="113.9" cy="183.28" r="19" fill="#9DBB3C" />
      <Circle cx="112" cy="181" r="19" fill={`url(#${id}lime)`} />
      <Circle cx="112" cy="181" r="14.82" stroke="#9DBB3C" strokeWidth="1.33" fill="none" />
      <G transform="translate(103.26 175.52673) scale(0.01325)">
        <Path
          d="M90 736V374.75A284.75 284.75 0 0 1 659.5 374.75V451.25A284.75 284.75 0 0 0 1229 451.25V90"
          stroke="#5E7A12"
          strokeWidth="180"
          strokeLinecap="round"
          fill="none"
        />
        <Circle cx="944.25" cy="346.3" r="112" fill="#5E7A12" />
      </G>
      <Circle cx="169.1" cy="169.72" r="31" fill="#9DBB3C" />
      <Circle cx="166" cy="166" r="31" fill={`url(#${id}lime)`} />
      <Circle cx="166" cy="166" r="24.18" stroke="#9DBB3C" strokeWidth="2.17" fill="none" />
      <G transform="translate(151.74 157.06993) scale(0.02162)">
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
        d="M206 39Q208.42 47.58 217 50Q208.42 52.42 206 61Q203.58 52.42 195 50Q203.58 47.58 206 39Z"
        fill="#E2F895"
      />
      <Path
        d="M30 51Q31.54 56.46 37 58Q31.54 59.54 30 65Q28.46 59.54 23 58Q28.46 56.46 30 51Z"
        fill="#A897EC"
      />
      <Path
        d="M214 116Q215.32 120.68 220 122Q215.32 123.32 214 128Q212.68 123.32 208 122Q212.68 120.68 214 116Z"
        fill="#A897EC"
      />
    </>
  )
}
