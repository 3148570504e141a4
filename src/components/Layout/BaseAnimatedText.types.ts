/*
 * Props that the native and the web version of the animated text share, so both accept the same
 * callers.
 */
import type { ComponentProps } from 'react'
import type Animated from 'react-native-reanimated'
import type { SharedValue } from 'react-native-reanimated'

export type BaseAnimatedTextProps = {
  text: SharedValue<string>
  /** Static and animated styles together. */
  style?: ComponentProps<typeof Animated.Text>['style']
}
