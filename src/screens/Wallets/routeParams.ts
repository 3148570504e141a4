import type { WalletEntry } from '@/components/Pickers/WalletEntry'
import type { Routes } from '@/constants/routes'
import type { ScannedLedgerDevice } from '@/ledger/LedgerScanner'
import type { CloudWalletEntry } from '@/types'

export type WalletsRouteParams = {
  [Routes.WELCOME]: undefined
  [Routes.IMPORT_MNEMONIC]: undefined
  [Routes.IMPORT_HW_LEDGER_SELECT_DEVICE]: undefined
  [Routes.IMPORT_HW_LEDGER_ENABLE_ADDITIONAL_SETTINGS]: { device: ScannedLedgerDevice }
  [Routes.IMPORT_HW_LEDGER_SELECT_ACCOUNTS]: { device: ScannedLedgerDevice }
  [Routes.OBSERVE_WALLET]: undefined
  [Routes.CLAIM_USERNAME]: undefined
  /** In full, as it was claimed. */
  [Routes.USERNAME_CLAIMED]: { username: string }
  /** Backups that the screen before has found already. */
  [Routes.IMPORT_FROM_CLOUD]: { wallets?: CloudWalletEntry[] } | undefined
  /** Sealed under the password that the screen asks for. */
  [Routes.IMPORT_MNEMONIC_BACKUP_PASSWORD]: { wallet: CloudWalletEntry }
  [Routes.WALLET_MANAGEMENT]: undefined
  /** No more than it takes to find the wallet: the navigator keeps its parameters. */
  [Routes.WALLET_DETAILS]: { device: Pick<WalletEntry, 'rootAddress'> }
}
