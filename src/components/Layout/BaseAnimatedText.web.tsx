import { useState } from 'react'
import Animated, { useAnimatedReaction } from 'react-native-reanimated'
import type { BaseAnimatedTextProps } from './BaseAnimatedText.types'

/** Browsers have one thread; only this text is drawn again. */
export function BaseAnimatedText({ text, style }: BaseAnimatedTextProps) {
  const [shown, setShown] = useState(() => text.value)
  useAnimatedReaction(
    () => text.value,
    next => setShown(next),
  )
  return <Animated.Text style={style}>{shown}</Animated.Text>
}
