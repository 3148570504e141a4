import { DEVICE_TYPE, type Device } from '@/types'

export type BackupFlags = Pick<Device, 'type' | 'isBackedUpManual' | 'isBuckedUp'>

/** On Android a backup in the cloud is not enough. */
export function needsBackup(device: BackupFlags | undefined, isIOS: boolean): boolean {
  if (device?.type !== DEVICE_TYPE.LOCAL_MNEMONIC || device.isBackedUpManual) return false
  return !(isIOS && device.isBuckedUp)
}
