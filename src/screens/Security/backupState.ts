import type { BackupVariant } from '@/components/Security/WalletBackupStatusRow'
import { DEVICE_TYPE, type Device } from '@/types'

type BackupFacts = Pick<Device, 'type' | 'isBuckedUp' | 'isBackedUpManual'>

/** "neutral" stands for a wallet whose secret isn't on this phone. */
export function backupState({ type, isBuckedUp, isBackedUpManual }: BackupFacts): BackupVariant {
  if (type !== DEVICE_TYPE.LOCAL_MNEMONIC && type !== DEVICE_TYPE.LOCAL_PRIVATE_KEY) return 'neutral'
  return isBuckedUp || isBackedUpManual ? 'success' : 'error'
}
