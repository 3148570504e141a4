import { useSyncExternalStore } from 'react'
import { walletConnect } from './WalletConnect'

const onPair = (uri: string) => walletConnect.pair(uri)
const disconnectSession = (topic: string) => walletConnect.disconnect(topic)

/** The dApps outside of the wallet that are connected, and the ways to connect and disconnect one. */
export function useWalletConnect() {
  const { subscribe, getSessions } = walletConnect
  return {
    activeSessions: useSyncExternalStore(subscribe, getSessions, getSessions),
    onPair,
    disconnectSession,
  }
}
