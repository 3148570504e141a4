/*
 * Combines the wallet's stored security method with the device's current biometrics into three
 * flags, exactly one of which is true. The biometric reading comes along for callers that need its
 * details.
 */
import { useMemo } from 'react'
import { SecurityLevelType } from '@/types'
import { useApplicationSecurity } from './ApplicationSecurityContext'
import type { BiometricRecord } from './biometricRecord'
import { useBiometrics } from './useBiometrics'

export type WalletSecurityKind = 'BIO_UNLOCK' | 'PASS_UNLOCK' | 'NONE'

export interface WalletSecurity {
  isWalletSecurityBiometrics: boolean
  isWalletSecurityPassword: boolean
  isWalletSecurityNone: boolean
  /** Absent until it is first read. */
  biometrics: BiometricRecord | undefined
}

export function getWalletSecurityKind(
  securityType: SecurityLevelType,
  hasAccessControl: boolean | undefined,
): WalletSecurityKind {
  // Biometrics count only with access control. Until the first reading that is undefined, so a
  // biometric wallet passes for NONE at first; a PIN wallet is PASS_UNLOCK whatever the device
  // offers.
  if (securityType === SecurityLevelType.BIOMETRIC && hasAccessControl) return 'BIO_UNLOCK'
  return securityType === SecurityLevelType.SECRET ? 'PASS_UNLOCK' : 'NONE'
}

/** Whether the wallet unlocks by biometrics, by PIN, or by neither at present. */
export function useWalletSecurity(): WalletSecurity {
  const { securityType } = useApplicationSecurity()
  const biometrics = useBiometrics()
  const kind = getWalletSecurityKind(securityType, biometrics?.accessControl)
  // Keeps the same object until the kind or the reading changes.
  return useMemo(
    () => ({
      isWalletSecurityBiometrics: kind === 'BIO_UNLOCK',
      isWalletSecurityPassword: kind === 'PASS_UNLOCK',
      isWalletSecurityNone: kind === 'NONE',
      biometrics,
    }),
    [kind, biometrics],
  )
}
