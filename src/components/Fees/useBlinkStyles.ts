/*
 * Makes a view pulse while enabled, by animating one shared opacity value. The effect's cleanup
 * stops the pulse and fades back to full opacity.
 */
import { useEffect } from 'react'
import {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'

type Options = {
  enabled: boolean
  /** Milliseconds from bright to faint and back. */
  duration: number
}

const FAINT = 0.3

export function useBlinkStyles({ enabled, duration }: Options) {
  const opacity = useSharedValue(1)
  useEffect(() => {
    // The -1 repeats without end and true reverses each run, so a duration of 1000 is 500 ms down
    // and 500 ms up.
    if (enabled) opacity.value = withRepeat(withTiming(FAINT, { duration: duration / 2 }), -1, true)
    return () => {
      cancelAnimation(opacity)
      opacity.value = withTiming(1)
    }
  }, [enabled, duration, opacity])
  return useAnimatedStyle(() => ({ opacity: opacity.value }))
}
