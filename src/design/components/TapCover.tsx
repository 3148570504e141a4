import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

/** Longer than the pause within a double tap, and than most transitions. */
const SETTLING_MS = 400

/**
 * True for a moment after `arrival` has changed. It goes by the clock alone: a transition may never tell that it
 * has ended, and its screen would stay dead.
 */
export function useIsSettling(arrival: unknown = true) {
  const [settled, setSettled] = useState<unknown>()
  useEffect(() => {
    const timer = setTimeout(() => setSettled(arrival), SETTLING_MS)
    return () => clearTimeout(timer)
  }, [arrival])
  return settled !== arrival
}

/** Catches the second tap of a double tap, which was meant for what lay here before. */
export function TapCover() {
  return <View aria-hidden onStartShouldSetResponder={() => true} style={StyleSheet.absoluteFill} />
}
