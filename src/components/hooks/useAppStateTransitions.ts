/*
 * Turns the current and previous app state into named flags, at most one of them true. A flag is
 * no one-time event: it stays true until the states change, and the memo keeps the same object
 * meanwhile.
 */
import { useMemo } from 'react'
import { useAppState } from '@/platform/useAppState'
import { AppStateType } from '@/types'

export function useAppStateTransitions() {
  const { currentState, previousState } = useAppState()
  return useMemo(() => {
    const changed = (from: AppStateType, to: AppStateType) => previousState === from && currentState === to
    return {
      activeToBackground: changed(AppStateType.ACTIVE, AppStateType.BACKGROUND),
      backgroundToActive: changed(AppStateType.BACKGROUND, AppStateType.ACTIVE),
      /** The first activation after launch. */
      closedToActive: changed(AppStateType.UNKNOWN, AppStateType.ACTIVE),
    }
  }, [currentState, previousState])
}
