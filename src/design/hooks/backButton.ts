import { BackHandler } from 'react-native'

/** The listener answers whether it has dealt with the press. Gives the operation that removes it. */
export function listenToBackButton(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener)
  return () => subscription.remove()
}
