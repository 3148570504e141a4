/*
 * Shrinks and fades a title by a shared scroll offset, without a React render for each step.
 */
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated'
import { BaseText } from '@/design/components/BaseText'

const HEIGHT = 48

/** Gives way as the list under it is scrolled. */
export function AnimatedTitle({ title, scrollOffset }: { title: string; scrollOffset: SharedValue<number> }) {
  // Scrolled by 50, the title is 36 high and half opaque; it is invisible at 100 and takes no room
  // from 200. Clamping keeps it at 48 when the list is pulled below zero.
  const style = useAnimatedStyle(() => ({
    height: interpolate(scrollOffset.value, [0, 200], [HEIGHT, 0], Extrapolation.CLAMP),
    opacity: interpolate(scrollOffset.value, [0, 100], [1, 0], Extrapolation.CLAMP),
  }))
  return (
    <Animated.View style={[{ justifyContent: 'center', overflow: 'hidden' }, style]}>
      <BaseText typographyFont="subTitleSemiBold">{title}</BaseText>
    </Animated.View>
  )
}
