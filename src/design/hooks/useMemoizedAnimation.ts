import { useState } from 'react'
import type { ComplexAnimationBuilder } from 'react-native-reanimated'

type Options = {
  enteringAnimation: ComplexAnimationBuilder
  /** Milliseconds, as is the duration. */
  enteringDelay: number
  enteringDuration: number
}

/** Made once, so that rows don't enter again at each drawing. */
export function useMemoizedAnimation({ enteringAnimation, enteringDelay, enteringDuration }: Options) {
  const [animateEntering] = useState(() => enteringAnimation.delay(enteringDelay).duration(enteringDuration))
  return { animateEntering }
}
