import NetInfo from '@react-native-community/netinfo'
import { createEmitter } from './emitter'

const changes = createEmitter<boolean | undefined>()
let isConnected: boolean | undefined

NetInfo.addEventListener(state => {
  const next = state.isConnected ?? undefined
  if (next === isConnected) return
  isConnected = next
  changes.emit(next)
})

/** Whether the device is connected; undefined while that is not known yet. */
export function getReachability(): boolean | undefined {
  return isConnected
}

export function subscribeToReachability(listener: (isConnected: boolean | undefined) => void): () => void {
  return changes.subscribe(listener)
}
