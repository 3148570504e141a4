/*
 * Gives a component the app's state together with the one before it, read at first render and then
 * kept up by a subscription.
 */
import { useEffect, useState } from 'react'
import { AppStateType } from '@/types'
import { getAppState, subscribeToAppState } from './appState'

export interface AppStatePair {
  currentState: AppStateType
  /** UNKNOWN until the first change. */
  previousState: AppStateType
}

/**
 * A repeated state returns the same object, so React has nothing to redraw and `previousState`
 * isn't overwritten by the current state.
 */
function follow(pair: AppStatePair, state: AppStateType): AppStatePair {
  return state === pair.currentState ? pair : { currentState: state, previousState: pair.currentState }
}

export function useAppState(): AppStatePair {
  const [pair, setPair] = useState<AppStatePair>(() => ({
    currentState: getAppState(),
    previousState: AppStateType.UNKNOWN,
  }))
  useEffect(() => {
    const onChange = (state: AppStateType) => setPair(held => follow(held, state))
    const unsubscribe = subscribeToAppState(onChange)
    // The state may have changed between the first drawing and this subscription.
    onChange(getAppState())
    return unsubscribe
  }, [])
  return pair
}
