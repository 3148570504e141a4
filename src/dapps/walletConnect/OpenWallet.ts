import type { AppDispatch, RootState } from '@/store/types'

/** What the user is told. */
export type Notice =
  | 'connecting'
  | 'connected'
  | 'pairingFailed'
  | 'incompatible'
  | 'disconnected'
  | 'disconnectedByApp'
  | 'unreachable'
  | 'invalidRequest'
  | 'invalidAccount'

/** The wallet while it is unlocked, as far as dApps outside of it are concerned. */
export interface OpenWallet {
  getState: () => RootState
  dispatch: AppDispatch
  tell: (notice: Notice, appName?: string) => void
}
