import { ReduceMotion, type WithSpringConfig } from 'react-native-reanimated'

/** Footers and floating buttons move alike. */
export const footerSpring: WithSpringConfig = {
  mass: 1.2,
  damping: 22,
  stiffness: 190,
  overshootClamping: false,
  reduceMotion: ReduceMotion.System,
}
