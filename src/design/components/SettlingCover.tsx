import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

/** Longer than the pause within a double tap, and than most transitions. */
const SETTLING_MS = 400

// What the app shows at its start follows no tap, and can be used at once.
let hasStarted = false

/**
 * True for a moment after `arrival` has changed. It goes by the clock alone: a transition may never tell that it
 * has ended, and its screen would stay dead.
 */
function useIsSettling(arrival: unknown) {
  const [settled, setSettled] = useState<unknown>(() => (hasStarted ? undefined : arrival))
  useEffect(() => {
    const timer = setTimeout(() => {
      hasStarted = true
      setSettled(arrival)
    }, SETTLING_MS)
    return () => clearTimeout(timer)
  }, [arrival])
  return settled !== arrival
}

/** For handlers whose second start within a double tap nobody can have meant. */
export const untilSettled = () => new Promise<void>(resolve => setTimeout(resolve, SETTLING_MS))

/** Catches taps that were meant for what lay here before. */
export const TapCover = () => (
  <View
    aria-hidden
    testID="settling"
    onStartShouldSetResponder={() => true}
    style={StyleSheet.absoluteFill}
  />
)

type Props = {
  /** Another value means that the content has come on view anew. */
  arrival?: unknown
  /** The content is on its way out. */
  isLeaving?: boolean
}

/** The last child of what opens, screen or sheet: it takes taps a moment after it has come on view. */
export function SettlingCover({ arrival = true, isLeaving = false }: Props) {
  return useIsSettling(arrival) || isLeaving ? <TapCover /> : null
}
