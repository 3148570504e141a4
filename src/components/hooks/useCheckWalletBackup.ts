/*
 * Applies `needsBackup` to the account's device on this platform; no account gives false.
 */
import { isIOS } from '@/platform/os'
import type { AccountWithDevice } from '@/types'
import { needsBackup } from './needsBackup'

export const useCheckWalletBackup = (account: AccountWithDevice | undefined): boolean =>
  needsBackup(account?.device, isIOS())
