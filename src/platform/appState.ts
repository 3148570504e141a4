/*
 * Translates React Native's app state strings into the app's own enum, for the present state and
 * for later changes alike.
 */
import { AppState } from 'react-native'
import { AppStateType } from '@/types'

function toAppState(state: string | null): AppStateType {
  switch (state) {
    case 'active':
      return AppStateType.ACTIVE
    case 'inactive':
      return AppStateType.INACTIVE
    case 'background':
      return AppStateType.BACKGROUND
    // Null and any string without a case above land here.
    default:
      return AppStateType.UNKNOWN
  }
}

export function getAppState(): AppStateType {
  return toAppState(AppState.currentState)
}

export function subscribeToAppState(listener: (state: AppStateType) => void): () => void {
  const subscription = AppState.addEventListener('change', state => listener(toAppState(state)))
  return () => subscription.remove()
}
