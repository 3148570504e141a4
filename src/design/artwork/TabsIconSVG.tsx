/*
 * Draws a small counter icon in a fixed 24 by 24 coordinate space, which the width and height
 * props only scale. One color fills both outlines, while the count is painted separately, and a
 * rounded square clips them all.
 */
import { useId } from 'react'
import { ClipPath, Defs, G, Path, Rect, Svg, Text } from 'react-native-svg'
import { COLORS } from '@/design/theme/palette'

const FONT = { fontFamily: 'Inter-SemiBold', fontSize: 10, fontWeight: '600' } as const

interface Props {
  count: number
  color?: string
  width?: number
  height?: number
  /**
   * Has no default: when it is left out the count gets the fill 'none' and does not show.
   */
  textColor?: string
}

/** Two browser tabs, the front one holding the number of open tabs. */
export function TabsIconSVG({ count, color = COLORS.GREY_300, width = 24, height = 24, textColor }: Props) {
  // Ids are shared across a web page, so each icon needs its own for its clip reference.
  const clip = useId()
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24" fill="none">
      <Defs>
        <ClipPath id={clip}>
          <Rect width={24} height={24} rx={6} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${clip})`}>
        <Path
          fillRule="evenodd"
          clipRule="evenodd"
          fill={color}
          d="M5 5H15A4 4 0 0 1 19 9V19A4 4 0 0 1 15 23H5A4 4 0 0 1 1 19V9A4 4 0 0 1 5 5ZM5 7A2 2 0 0 0 3 9V19A2 2 0 0 0 5 21H15A2 2 0 0 0 17 19V9A2 2 0 0 0 15 7Z"
        />
        <Path d="M5 1H19A4 4 0 0 1 23 5V19H21V5A2 2 0 0 0 19 3H5Z" fill={color} />
        <Text
          x={10}
          y={16}
          textAnchor="middle"
          alignmentBaseline="middle"
          {...FONT}
          fill={textColor ?? 'none'}
          testID="TABS_ICON_SVG_LENGTH"
        >
          {String(count)}
        </Text>
      </G>
    </Svg>
  )
}
