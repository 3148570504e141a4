/*
 * A press sets one flag, which disables the button, swaps its label and starts both the colour
 * change and a timer. When the timer ends, the flag is cleared and the action runs.
 */
import { useEffect, useRef, useState } from 'react'
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { defaults } from '@/design/theme/typography'
import { useTheme } from '@/design/theme/useTheme'
import { AnimatedHeaderButton } from './AnimatedHeaderButton'
import type { HeaderButtonProps } from './HeaderIconButton'

/**
 * Shared by the colours and the timer, so the action starts about when the green is reached.
 */
const DURATION = 350

/** Turns green first, then runs its action. */
export function AnimatedSaveHeaderButton({ action, testID = 'Reorder-HeaderIcon' }: HeaderButtonProps) {
  const { colors } = useTheme()
  const [hasBeenClicked, setHasBeenClicked] = useState(false)
  const { card, rightIconHeaderBorder, text, transparent, successVariant } = colors

  // The parent may render again during the wait; the ref makes the timer call the newest action,
  // not the one from the press.
  const latestAction = useRef(action)
  latestAction.current = action
  // A timer, not the end of the animation: with reduced motion, or hidden, an animation may never report one.
  useEffect(() => {
    // Clearing the flag also runs this effect, which must not start another timer.
    if (!hasBeenClicked) return
    const timer = setTimeout(() => {
      setHasBeenClicked(false)
      latestAction.current()
    }, DURATION)
    // Leaving the screen within the 350 ms cancels the action.
    return () => clearTimeout(timer)
  }, [hasBeenClicked])

  const box = useAnimatedStyle(() => ({
    backgroundColor: withTiming(hasBeenClicked ? successVariant.background : card, { duration: DURATION }),
    borderColor: withTiming(hasBeenClicked ? transparent : rightIconHeaderBorder, { duration: DURATION }),
  }))
  const label = useAnimatedStyle(() => ({
    color: withTiming(hasBeenClicked ? successVariant.title : text, { duration: DURATION }),
  }))
  return (
    <AnimatedHeaderButton
      testID={testID}
      disabled={hasBeenClicked}
      action={() => setHasBeenClicked(true)}
      animatedStyles={[{ minWidth: 64 }, box]}
    >
      <Animated.Text style={[defaults.captionSemiBold, { flexGrow: 1, textAlign: 'center' }, label]}>
        {hasBeenClicked ? 'Saved!' : 'Save'}
      </Animated.Text>
    </AnimatedHeaderButton>
  )
}
