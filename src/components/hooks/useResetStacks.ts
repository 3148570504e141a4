/*
 * Returns a callback that walks a fixed list of routes and, for each one that needsReset picks
 * out, resets the navigator to that single route.
 */
import { useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'
import { Routes } from '@/constants/routes'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import { needsReset, type ResettableStack } from './stackResets'

const stacks: [ResettableStack, string][] = [
  [Routes.HOME, 'Routes.HOME'],
  [Routes.NFTS, 'Routes.NFTS'],
]

/** Acts on the navigator of the calling screen only. */
export function useResetStacks() {
  const navigation = useNavigation()
  const resetStacks = useCallback(() => {
    // Read once before the loop, so a reset in the first round does not change what the second
    // check sees.
    const state = navigation.getState()
    if (!state) return
    for (const [name, label] of stacks) {
      if (!needsReset(state, name)) continue
      try {
        navigation.reset({ index: 0, routes: [{ name }] })
      } catch (cause) {
        // A failed reset is logged under its label and the loop goes on.
        warn(ERROR_EVENTS.APP, label, cause)
      }
    }
  }, [navigation])
  return { resetStacks }
}
