import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type AnimationHandle = { play(): void; pause(): void; reset(): void }

export type AnimationProps = {
  /** A Lottie document. */
  source: object
  /** A size is needed: the drawing fits itself into it. */
  style?: StyleProp<ViewStyle>
  autoPlay?: boolean
  loop?: boolean
  /** Shows that work goes on, and so moves even for those who ask for less motion. */
  isProgress?: boolean
  testID?: string
  ref?: Ref<AnimationHandle>
}
