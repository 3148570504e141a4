// Written by scripts/artwork/buildComponents.ts: change the drawing there.
import { useId } from 'react'
import { Circle, Defs, Ellipse, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg'

/**
 * Paints a phone between two tilted panels, one with sliders and one with colour dots. The phone's
 * contents are placed around x = 166, the middle of its body (118 + 96 / 2): the speaker bar, the
 * logo and the tiles share that axis. The tiles fill 132 to 200, as two squares of 30 with a gap
 * of 8 above one bar of 68. Shifting the phone means shifting all of these together, since they
 * are not grouped.
 */
export function CustomizationDrawing() {
  // One prefix for four gradients. The paper gradient serves both the phone's screen and the
  // slider panel, and the body gradient both the phone and a tile, so changing a stop recolours
  // more than one shape.
  const id = useId()
  // The side panels come after the phone because the left one reaches x = 126 before its tilt,
  // over the phone's edge at 118. Whatever belongs to a panel has to stay inside its rotated group
  // to tilt with it. Each slider is a track from 38 to 110 with a knob painted on top: the first
  // knob at 88 stands (88 - 38) / 72, or about 69 percent, along. The dots sit 40 apart around
  // (262, 108), the centre of their panel.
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
      <Circle cx="164" cy="106" r="102" fill="#836CE4" fillOpacity="0.16" />
      <Circle cx="164" cy="106" r="75.48" fill="#836CE4" fillOpacity="0.14" />
      <Ellipse cx="164" cy="208" rx="110" ry="9.9" fill="#6042DD" fillOpacity="0.28" />
      <Rect x="118" y="14" width="96" height="190" rx="14.4" fill={`url(#${id}body)`} />
      <Rect x="123.76" y="19.76" width="84.48" height="178.48" rx="9.6" fill={`url(#${id}paper)`} />
      <Rect x="153.52" y="24.56" width="24.96" height="4.8" rx="2.4" fill="#A897EC" />
      <G transform="translate(144 44.2229) scale(0.03336)">
        <Path
          d="M90 736V374.75A284.75 284.75 0 0 1 659.5 374.75V451.25A284.75 284.75 0 0 0 1229 451.25V90"
          stroke="#6042DD"
          strokeWidth="180"
          strokeLinecap="round"
          fill="none"
        />
        <Circle cx="944.25" cy="346.3" r="112" fill="#836CE4" />
      </G>
      <Rect x="138" y="86" width="56" height="6" rx="3" fill="#836CE4" fillOpacity="0.55" />
      <Rect x="138" y="99" width="38" height="6" rx="3" fill="#836CE4" fillOpacity="0.3" />
      <Rect x="132" y="118" width="30" height="30" rx="8" fill={`url(#${id}lime)`} />
      <Rect x="170" y="118" width="30" height="30" rx="8" fill={`url(#${id}body)`} />
      <Rect x="132" y="156" width="68" height="28" rx="8" fill="#836CE4" fillOpacity="0.22" />
      <G transform="rotate(-7 72 96)">
        <Rect x="22" y="54" width="104" height="84" rx="16" fill={`url(#${id}paper)`} />
        <Path d="M38 76h72" stroke="#836CE4" strokeOpacity="0.3" strokeWidth="5" strokeLinecap="round" />
        <Circle cx="88" cy="76" r="7.5" fill="#6042DD" />
        <Path d="M38 96h72" stroke="#836CE4" strokeOpacity="0.3" strokeWidth="5" strokeLinecap="round" />
        <Circle cx="58" cy="96" r="7.5" fill="#836CE4" />
        <Path d="M38 116h72" stroke="#836CE4" strokeOpacity="0.3" strokeWidth="5" strokeLinecap="round" />
        <Circle cx="98" cy="116" r="7.5" fill="#A897EC" />
      </G>
      <G transform="rotate(8 264 108)">
        <Rect x="216" y="62" width="92" height="92" rx="18" fill={`url(#${id}deep)`} />
        <Circle cx="242" cy="88" r="13" fill={`url(#${id}lime)`} />
        <Circle cx="282" cy="88" r="13" fill="#A897EC" />
        <Circle cx="242" cy="128" r="13" fill="#FFFFFF" />
        <Circle cx="282" cy="128" r="13" fill="#F56565" />
      </G>
      <Path
        d="M62 25Q63.98 32.02 71 34Q63.98 35.98 62 43Q60.02 35.98 53 34Q60.02 32.02 62 25Z"
        fill="#E2F895"
      />
      <Path
        d="M246 27Q247.54 32.46 253 34Q247.54 35.54 246 41Q244.46 35.54 239 34Q244.46 32.46 246 27Z"
        fill="#A897EC"
      />
      <Path
        d="M300 176Q301.32 180.68 306 182Q301.32 183.32 300 188Q298.68 183.32 294 182Q298.68 180.68 300 176Z"
        fill="#E2F895"
      />
    </>
  )
}
