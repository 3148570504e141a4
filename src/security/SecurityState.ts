import type { KeyValueStore } from '@/platform/keyValueStore'
import { SecurityLevelType, WALLET_STATUS } from '@/types'
import { BiometricErrors } from './BiometricErrors'
import { UnreadableItemError } from './Keychain'
import { MissingKeyError } from './MissingKeyError'

/** A store with the key that its content is encrypted under. Replaced as a whole, never changed. */
export interface EncryptedStorageHandle {
  instance: KeyValueStore
  encryptionKey: string
}

/** Why a wallet did not open; the user may retry, and mostly reset. */
export type UnlockProblem =
  | 'storage-failed'
  | 'key-missing'
  /** Of a wallet of the previous storage scheme. They may still come back: nothing is reset. */
  | 'keys-unreadable'
  | 'biometrics-cancelled'
  | 'biometrics-failed'

export interface SecurityState {
  walletStatus: WALLET_STATUS
  securityType: SecurityLevelType
  stateStore?: EncryptedStorageHandle
  images?: EncryptedStorageHandle
  metadata?: EncryptedStorageHandle
  /** The wallet unlocks by biometrics, and the device has none that are usable. */
  isBlocked: boolean
  problem?: UnlockProblem
  isAppReady: boolean
  /** Undefined while it is not known. */
  isOnline?: boolean
  /** Grows whenever the application above has to be built afresh. */
  session: number
}

export const INITIAL_SECURITY_STATE: SecurityState = {
  walletStatus: WALLET_STATUS.NOT_INITIALISED,
  securityType: SecurityLevelType.NONE,
  isBlocked: false,
  isAppReady: false,
  session: 0,
}

export type SecurityView = 'nothing' | 'application' | 'offline' | 'pin' | 'blocked' | 'problem' | 'upgrade'

/** What stands on the screen. "nothing" covers the system's own prompt and a state that is not decided yet. */
export function chooseView(state: SecurityState): SecurityView {
  switch (state.walletStatus) {
    case WALLET_STATUS.FIRST_TIME_ACCESS:
    case WALLET_STATUS.UNLOCKED:
      if (!state.stateStore) return 'nothing'
      return state.isOnline ? 'application' : 'offline'
    case WALLET_STATUS.LOCKED:
      if (state.isBlocked) return 'blocked'
      if (state.problem) return 'problem'
      return state.securityType === SecurityLevelType.SECRET ? 'pin' : 'nothing'
    case WALLET_STATUS.NOT_INITIALISED:
      return state.problem ? 'problem' : 'nothing'
    case WALLET_STATUS.MIGRATING:
      return 'upgrade'
  }
}

export function toUnlockProblem(error: unknown): UnlockProblem {
  if (error instanceof MissingKeyError || error instanceof UnreadableItemError) return 'key-missing'
  return BiometricErrors.isBiometricCanceled(error) ? 'biometrics-cancelled' : 'biometrics-failed'
}
