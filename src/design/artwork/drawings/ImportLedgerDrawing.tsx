// Written by scripts/artwork/buildComponents.ts: change the drawing there.
import { useId } from 'react'
import { Circle, Defs, Ellipse, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg'

/**
 * Paints a phone on the left, three signal arcs, and a tilted hardware device on the right whose
 * screen shows a check mark. The phone's logo, speaker bar and button are centred on x = 120,
 * while its two text bars share the left edge 86. The screen is the body inset by 6.72 on each
 * side, so 112 wide becomes 98.56; a change to the body's size has to be carried over to it by
 * hand.
 */
export function ImportLedgerDrawing() {
  // The phone's screen, its button, the bodies of both devices and the round key on the right all
  // find their gradients through this prefix, which keeps them from matching ids of another
  // drawing on a web page.
  const id = useId()
  // The arcs have a stroke but no fill of their own, so they rely on the surrounding Svg to pass
  // down fill="none", as createArtwork does by default; with another fill their bulges would be
  // filled in. Each arc starts 13 further right, is 22 taller and loses 0.28 opacity, and all stay
  // centred on y = 139. The check mark is a 24-unit icon scaled to 28, so its offset (263, 96)
  // puts its middle at (277, 110), the centre of the device's screen.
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
        <LinearGradient id={`${id}paper`} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor="#FFFFFF" />
          <Stop offset="1" stopColor="#DDD6F8" />
        </LinearGradient>
      </Defs>
      <Circle cx="175" cy="138" r="126" fill="#836CE4" fillOpacity="0.16" />
      <Circle cx="175" cy="138" r="93.24" fill="#836CE4" fillOpacity="0.14" />
      <Ellipse cx="175" cy="268" rx="120" ry="10.8" fill="#6042DD" fillOpacity="0.28" />
      <Rect x="64" y="38" width="112" height="216" rx="16.8" fill={`url(#${id}body)`} />
      <Rect x="70.72" y="44.72" width="98.56" height="202.56" rx="11.2" fill={`url(#${id}paper)`} />
      <Rect x="105.44" y="50.32" width="29.12" height="5.6" rx="2.8" fill="#A897EC" />
      <G transform="translate(94 79.71797) scale(0.03942)">
        <Path
          d="M90 736V374.75A284.75 284.75 0 0 1 659.5 374.75V451.25A284.75 284.75 0 0 0 1229 451.25V90"
          stroke="#6042DD"
          strokeWidth="180"
          strokeLinecap="round"
          fill="none"
        />
        <Circle cx="944.25" cy="346.3" r="112" fill="#836CE4" />
      </G>
      <Rect x="86" y="138" width="68" height="7" rx="3.5" fill="#836CE4" fillOpacity="0.55" />
      <Rect x="86" y="153" width="46" height="7" rx="3.5" fill="#836CE4" fillOpacity="0.3" />
      <Rect x="84" y="204" width="72" height="26" rx="13" fill={`url(#${id}lime)`} />
      <Path
        d="M196 128a18 18 0 0 1 0 22"
        stroke="#836CE4"
        strokeOpacity="1"
        strokeWidth="7"
        strokeLinecap="round"
      />
      <Path
        d="M209 117a34 34 0 0 1 0 44"
        stroke="#836CE4"
        strokeOpacity="0.72"
        strokeWidth="7"
        strokeLinecap="round"
      />
      <Path
        d="M222 106a50 50 0 0 1 0 66"
        stroke="#836CE4"
        strokeOpacity="0.44"
        strokeWidth="7"
        strokeLinecap="round"
      />
      <G transform="rotate(14 276 150)">
        <Rect x="250" y="56" width="54" height="190" rx="18" fill={`url(#${id}deep)`} />
        <Rect x="259" y="74" width="36" height="72" rx="8" fill="#0B0043" />
        <G
          transform="translate(263 96) scale(1.16667)"
          stroke="#E2F895"
          strokeWidth="3"
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        >
          <Path d="M20 6 9 17l-5-5" />
        </G>
        <Circle cx="277" cy="204" r="17" fill={`url(#${id}body)`} />
      </G>
      <Path d="M46 60Q48.2 67.8 56 70Q48.2 72.2 46 80Q43.8 72.2 36 70Q43.8 67.8 46 60Z" fill="#E2F895" />
      <Path
        d="M214 38Q215.76 44.24 222 46Q215.76 47.76 214 54Q212.24 47.76 206 46Q212.24 44.24 214 38Z"
        fill="#A897EC"
      />
      <Path
        d="M206 219Q207.54 224.46 213 226Q207.54 227.54 206 233Q204.46 227.54 199 226Q204.46 224.46 206 219Z"
        fill="#E2F895"
      />
    </>
  )
}
