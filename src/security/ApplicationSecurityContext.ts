/*
 * Hands the open wallet's stores, status and operations to the components below
 * ApplicationSecurityProvider. The provider builds the value from the security state, and the
 * hooks here read it back, so their callers draw again when it changes.
 */
import { createContext, useContext } from 'react'
import type { SecurityLevelType, WALLET_STATUS } from '@/types'
import type { ApplicationSecurity } from './ApplicationSecurity'
import type { EncryptedStorageHandle } from './SecurityState'

type Operations = Pick<
  ApplicationSecurity,
  | 'migrateOnboarding'
  | 'resetApplication'
  | 'setWalletStatus'
  | 'setIsAppReady'
  | 'updateSecurityMethod'
  | 'lockApplication'
  | 'triggerAutoLock'
  | 'attachStateOwner'
  | 'flushState'
>

export interface ApplicationSecurityContextValue extends Operations {
  stateStore: EncryptedStorageHandle
  /** Absent before the wallet is unlocked, as is `metadata`. */
  images?: EncryptedStorageHandle
  metadata?: EncryptedStorageHandle
  walletStatus: WALLET_STATUS
  securityType: SecurityLevelType
}

export const ApplicationSecurityContext = createContext<ApplicationSecurityContextValue | undefined>(
  undefined,
)

/** By itself, since it changes in the middle of the start, when everything else would be drawn again. */
export const AppReadyContext = createContext(true)

/**
 * Outside the provider this gives the default, true, and does not throw.
 */
export const useIsAppReady = (): boolean => useContext(AppReadyContext)

export function useApplicationSecurity(): ApplicationSecurityContextValue {
  const value = useContext(ApplicationSecurityContext)
  // The provider passes undefined while there is no state store or the status is NOT_INITIALISED,
  // and the lock and upgrade screens are drawn outside it: a call there ends here.
  if (!value) throw new Error('useApplicationSecurity must be used within a ApplicationSecurityContext')
  return value
}

export function useWalletStatus(): WALLET_STATUS {
  return useApplicationSecurity().walletStatus
}
