/*
 * Lays a blurred, tinted layer behind a bottom sheet, fading it with the sheet's position and
 * closing the sheet on a tap. It must be rendered inside the sheet, whose context supplies
 * `close`.
 */
import { useBottomSheet } from '@gorhom/bottom-sheet'
import { StyleSheet } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { COLORS } from '@/design/theme/palette'
import { BlurView } from './BlurView'

type Props = { animatedIndex: SharedValue<number> }

export function BlurBackdropBottomSheet({ animatedIndex }: Props) {
  const { close } = useBottomSheet()
  // Index -1 is the closed sheet. Opening halfway, at -0.5, gives 0.5; index 0 gives 1, 0.5 gives
  // 0.75, and from 1 upwards the clamp holds 0.5.
  const opacity = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.value, [-1, 0, 1], [0, 1, 0.5], 'clamp'),
  }))
  // The gesture callback runs on the UI thread, so `close` is handed over to the React Native
  // thread.
  const tap = Gesture.Tap().onEnd(() => {
    scheduleOnRN(close)
  })
  return (
    <GestureDetector gesture={tap}>
      <Animated.View style={[StyleSheet.absoluteFill, opacity]}>
        <BlurView
          blurType="dark"
          blurAmount={4}
          style={[StyleSheet.absoluteFill, { backgroundColor: COLORS.DARK_PURPLE_TRANSPARENT }]}
        />
      </Animated.View>
    </GestureDetector>
  )
}
