import type { AnimationItem } from 'lottie-web'
import { useEffect, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import { useReducedMotion } from 'react-native-reanimated'
import type { AnimationProps } from './Animation.types'

// The device's player fetches its browser half from a public server at run time; this one is bundled.
const loadPlayer = () => import('lottie-web/build/player/lottie_light')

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
  const container = useRef<View>(null)
  const player = useRef<AnimationItem>(undefined)
  const playing = useRef(autoPlay && (isProgress || !isMotionReduced))

  useEffect(() => {
    let unmounted = false
    void loadPlayer().then(({ default: lottie }) => {
      // A view of the browser build is its DOM element.
      const element = container.current as unknown as Element | null
      if (unmounted || !element) return
      player.current = lottie.loadAnimation({
        container: element,
        renderer: 'svg',
        loop,
        autoplay: playing.current,
        // The player writes into the document that it is given.
        animationData: structuredClone(source),
      })
    })
    return () => {
      unmounted = true
      player.current?.destroy()
      player.current = undefined
    }
  }, [source, loop])

  useImperativeHandle(ref, () => ({
    play: () => {
      playing.current = true
      player.current?.play()
    },
    pause: () => {
      playing.current = false
      player.current?.pause()
    },
    reset: () => player.current?.goToAndStop(0, true),
  }))

  return <View ref={container} style={style} testID={testID} aria-hidden />
}
