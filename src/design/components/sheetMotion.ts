import { Easing, type WithSpringConfig, type WithTimingConfig } from 'react-native-reanimated'
import { isAndroid } from '@/platform/os'

/** How sheets rise and sink: what lies beneath takes taps again when this has ended. */
export const SHEET_MOTION: WithSpringConfig | WithTimingConfig = isAndroid()
  ? { duration: 250, easing: Easing.out(Easing.exp) }
  : // By itself the spring would go on for long after the last of the sheet has left the screen.
    { damping: 500, stiffness: 1000, mass: 3, overshootClamping: true, energyThreshold: 1e-5 }
