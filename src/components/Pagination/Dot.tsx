/*
 * Draws one dot of a pager and animates it to the size, opacity and colour that fit its distance
 * from the current page. `Dot` first decides whether the place is shown at all: a hidden one
 * becomes a transparent spacer, the others get their look from `dotStyles`.
 */
import { View } from 'react-native'
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { dotStyles, FEWEST_TO_SCROLL, getDotStyle, isDotHidden } from './dotStyle'

export type DotProps = {
  idx: number
  pageIdx: number
  maxPage: number
  activeDotColor: string
  inactiveDotColor?: string
  ratio: number
}

const EMPTY_SIZE = 3
const timing = { duration: 100 }

export function EmptyDot({ ratio }: { ratio: number }) {
  // At ratio 1 it takes up 3 + 2 × 3 = 9 across, as much as a SMALL dot, so swapping one for the
  // other doesn't move the row.
  const size = EMPTY_SIZE * ratio
  return <View style={{ width: size, height: size, margin: 3 * ratio, opacity: 0 }} />
}

function VisibleDot({ idx, pageIdx, maxPage, activeDotColor, inactiveDotColor, ratio }: DotProps) {
  const look = dotStyles[getDotStyle(idx, pageIdx, maxPage)]
  const size = look.size * ratio
  // With no inactive colour a full-sized neighbour differs from the current dot by opacity alone,
  // 0.2 against 1.
  const color = idx === pageIdx ? activeDotColor : (inactiveDotColor ?? activeDotColor)
  const style = useAnimatedStyle(() => ({
    width: withTiming(size, timing),
    height: withTiming(size, timing),
    borderRadius: withTiming(size / 2, timing),
    opacity: withTiming(look.opacity, timing),
    backgroundColor: withTiming(color, timing),
  }))
  return <Animated.View style={[{ margin: 3 * ratio }, style]} />
}

export function Dot(props: DotProps) {
  // Of 10 pages with page 3 current, dots 6 to 9 are hidden; from page 4 on none is.
  const isHidden = props.maxPage >= FEWEST_TO_SCROLL && isDotHidden(props.idx, props.pageIdx)
  return isHidden ? <EmptyDot ratio={props.ratio} /> : <VisibleDot {...props} />
}
