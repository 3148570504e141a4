/*
 * Plays a Lottie document and hands its caller play, pause and reset.
 */
import LottieView, { type AnimationObject } from 'lottie-react-native'
import { useImperativeHandle, useRef } from 'react'
import { useReducedMotion } from 'react-native-reanimated'
import type { AnimationProps } from './Animation.types'

export function Animation({
  source,
  style,
  autoPlay = true,
  loop = true,
  isProgress = false,
  testID,
  ref,
}: AnimationProps) {
  const isMotionReduced = useReducedMotion()
  const player = useRef<LottieView>(null)
  // The player is looked up at each call, so a call while none is mounted does nothing.
  useImperativeHandle(ref, () => ({
    play: () => player.current?.play(),
    pause: () => player.current?.pause(),
    reset: () => player.current?.reset(),
  }))
  // Reduced motion stops only the automatic start; play() from the caller still goes through.
  return (
    <LottieView
      ref={player}
      source={source as AnimationObject}
      style={style}
      autoPlay={autoPlay && (isProgress || !isMotionReduced)}
      loop={loop}
      testID={testID}
    />
  )
}
