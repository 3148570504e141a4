import { DEVICE_TYPE } from '@/types'

interface Situation {
  isWalletSecurityBiometrics: boolean
  allowAutoPassword: boolean
  /** Of the selected account. */
  deviceType?: DEVICE_TYPE
}

/** Biometrics ask when the key is read, and a hardware wallet confirms a signature itself. */
export function needsPin({ isWalletSecurityBiometrics, allowAutoPassword, deviceType }: Situation): boolean {
  if (isWalletSecurityBiometrics) return false
  return !(allowAutoPassword && deviceType === DEVICE_TYPE.LEDGER)
}
