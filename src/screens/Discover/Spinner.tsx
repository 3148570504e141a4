/*
 * Turns what it wraps without end. One hook drives an angle from 0 to 360 and returns it as an
 * animated style, which two components lay over their content: a drawn arc or a BaseIcon.
 */
import { useEffect } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import Svg, { Path } from 'react-native-svg'
import { BaseIcon, type BaseIconProps } from '@/design/components/BaseIcon'
import { COLORS } from '@/design/theme/palette'

export function useSpinAnimation({ duration = 2000 }: { duration?: number }) {
  const degrees = useSharedValue(0)
  useEffect(() => {
    // A new duration runs the effect again while the angle may stand at, say, 200; without this
    // reset the repeated turn would start there.
    degrees.value = 0
    // -1 repeats without end. The jump from 360 to 0 can't be seen, and linear easing keeps the
    // speed even across it.
    degrees.value = withRepeat(withTiming(360, { duration, easing: Easing.linear }), -1)
    return () => cancelAnimation(degrees)
  }, [degrees, duration])
  return useAnimatedStyle(() => ({ transform: [{ rotate: `${degrees.value}deg` }] }))
}

export const Stroke = ({ color }: { color: string }) => (
  <Svg width={17} height={16} viewBox="0 0 17 16" fill="none">
    <Path d="M15.5 8A7 7 0 0 0 8.5 1" stroke={color} strokeWidth={2} strokeLinecap="square" />
  </Svg>
)

type Turning = { duration?: number; style?: StyleProp<ViewStyle> }

export function Spinner({
  style,
  color = COLORS.PRIMARY_800,
  duration = 1000,
}: Turning & { color?: string }) {
  const spin = useSpinAnimation({ duration })
  return (
    <Animated.View style={[style, spin]} testID="Spinner">
      <Stroke color={color} />
    </Animated.View>
  )
}

/**
 * Without a duration the hook's 2000 ms apply, so this turns at half the default speed of Spinner.
 */
function SpinnableIcon({ duration, style, ...icon }: Turning & Omit<BaseIconProps, 'style'>) {
  const spin = useSpinAnimation({ duration })
  return (
    <Animated.View style={[style, spin]}>
      <BaseIcon {...icon} />
    </Animated.View>
  )
}
Spinner.Icon = SpinnableIcon
