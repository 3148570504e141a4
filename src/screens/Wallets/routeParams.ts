import type { WalletEntry } from '@/components/Pickers/WalletEntry'
import type { Routes } from '@/constants/routes'

export type WalletsRouteParams = {
  [Routes.WELCOME]: undefined
  [Routes.IMPORT_MNEMONIC]: undefined
  [Routes.OBSERVE_WALLET]: undefined
  [Routes.CLAIM_USERNAME]: undefined
  /** In full, as it was claimed. */
  [Routes.USERNAME_CLAIMED]: { username: string }
  [Routes.WALLET_MANAGEMENT]: undefined
  /** No more than it takes to find the wallet: the navigator keeps its parameters. */
  [Routes.WALLET_DETAILS]: { device: Pick<WalletEntry, 'rootAddress'> }
}
