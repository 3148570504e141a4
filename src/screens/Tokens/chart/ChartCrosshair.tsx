/*
 * Draws a vertical line and a dot at the selected point of the chart. Both views stay mounted and
 * are moved and faded by animated styles that read the cursor's index.
 */
import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import type { chartPositions } from '@/components/Tokens/chartLine'
import { useTheme } from '@/design/theme/useTheme'
import { useChartCursor } from './ChartCursor'

/**
 * Holds one position for each point drawn, in the same order, as the cursor's index is used on it
 * directly.
 */
type Props = { positions: ReturnType<typeof chartPositions> }

const DOT = 12

export function ChartCrosshair({ positions }: Props) {
  const { colors } = useTheme()
  const { index } = useChartCursor()
  const line = useAnimatedStyle(() => {
    // With no finger the index is -1, which finds no entry, so the line turns transparent.
    const point = positions[index.value]
    return { opacity: point ? 0.4 : 0, transform: [{ translateX: point?.x ?? 0 }] }
  }, [positions])
  const dot = useAnimatedStyle(() => {
    const point = positions[index.value]
    // Half the dot is taken off to centre it: a point at 100, 50 puts its corner at 94, 44.
    const [x, y] = [(point?.x ?? 0) - DOT / 2, (point?.y ?? 0) - DOT / 2]
    return { opacity: point ? 1 : 0, transform: [{ translateX: x }, { translateY: y }] }
  }, [positions])
  return (
    <>
      <Animated.View style={[styles.line, { backgroundColor: colors.graphLine }, line]} />
      <Animated.View style={[styles.dot, { backgroundColor: colors.graphLine }, dot]} />
    </>
  )
}

const styles = StyleSheet.create({
  line: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 1 },
  dot: { position: 'absolute', top: 0, left: 0, width: DOT, height: DOT, borderRadius: DOT },
})
