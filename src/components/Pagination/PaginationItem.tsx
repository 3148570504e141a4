import { memo } from 'react'
import type { ViewProps } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { useTheme } from '@/design/theme/useTheme'

type Props = ViewProps & {
  /** The pager's position as a fractional page index. */
  animValue: SharedValue<number>
  index: number
  length: number
}

const WIDE = 28
const NARROW = 10

/** One dot of a pager; that of the current page is a bar. */
export const PaginationItem = memo(function PaginationItem({
  animValue,
  index,
  length,
  style,
  ...rest
}: Props) {
  const { colors } = useTheme()
  const width = useAnimatedStyle(() => {
    // A pager that loops has run past its last page, towards the first.
    if (index === 0 && animValue.value > length - 1) return { width: WIDE }
    return { width: withTiming(Math.round(animValue.value) === index ? WIDE : NARROW) }
  })
  return (
    <Animated.View
      style={[
        { height: 10, borderRadius: 10, marginHorizontal: 2, overflow: 'hidden' },
        { backgroundColor: colors.text },
        width,
        style,
      ]}
      {...rest}
    />
  )
})
