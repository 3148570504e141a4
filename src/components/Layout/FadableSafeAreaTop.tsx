import { memo } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { COLORS } from '@/design/theme/palette'

/** `scrollValue` is the vertical scroll offset of the screen. */
type Props = { scrollValue: SharedValue<number> }

/** Darkens the status bar's ground as content scrolls beneath it. */
export const FadableSafeAreaTop = memo(function FadableSafeAreaTop({ scrollValue }: Props) {
  const opacity = useAnimatedStyle(() => ({
    opacity: interpolate(scrollValue.value, [-59, 15], [0, 0.85], 'clamp'),
  }))
  return <Animated.View pointerEvents="none" style={[styles.band, opacity]} />
})

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 60, backgroundColor: COLORS.BLACK },
})
