import { useState } from 'react'
import type { BaseAnimationBuilder } from 'react-native-reanimated'

type Options = {
  enteringAnimation: BaseAnimationBuilder
  /** Milliseconds, as is the duration. */
  enteringDelay: number
  enteringDuration: number
}

/** Made once, so that rows don't enter again at each drawing. */
export function useMemoizedAnimation({ enteringAnimation, enteringDelay, enteringDuration }: Options) {
  const [animateEntering] = useState(() => enteringAnimation.delay(enteringDelay).duration(enteringDuration))
  return { animateEntering }
}
