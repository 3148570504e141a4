/*
 * Spins an icon for as long as it is mounted.
 */
import { useEffect } from 'react'
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import { Icon, type IconName } from '@/design/components/Icon'

type Props = { name: IconName; size: number; color: string }

export function TurningIcon(props: Props) {
  const angle = useSharedValue(0)
  useEffect(() => {
    // Each turn takes two seconds, and -1 repeats it without end. Since 360 degrees looks like 0
    // and the speed is constant, the restart can't be seen.
    angle.value = withRepeat(withTiming(360, { duration: 2000, easing: Easing.linear }), -1)
    return () => cancelAnimation(angle)
  }, [angle])
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.value}deg` }] }))
  return (
    <Animated.View style={turned}>
      <Icon {...props} />
    </Animated.View>
  )
}
