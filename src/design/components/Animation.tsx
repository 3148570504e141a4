import LottieView, { type AnimationObject } from 'lottie-react-native'
import { useImperativeHandle, useRef } from 'react'
import type { AnimationProps } from './Animation.types'

export function Animation({ source, style, autoPlay = true, loop = true, testID, ref }: AnimationProps) {
  const player = useRef<LottieView>(null)
  useImperativeHandle(ref, () => ({
    play: () => player.current?.play(),
    pause: () => player.current?.pause(),
    reset: () => player.current?.reset(),
  }))
  return (
    <LottieView
      ref={player}
      source={source as AnimationObject}
      style={style}
      autoPlay={autoPlay}
      loop={loop}
      testID={testID}
    />
  )
}
