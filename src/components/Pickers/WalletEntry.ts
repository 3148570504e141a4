import type { Device, WatchedAccount } from '@/types'

/** A watch-only account in the place of a wallet, which it has none of. */
export type WatchedEntry = WatchedAccount & { wallet: ''; position: -1 }

/** Whatever a list of wallets can hold. */
export type WalletEntry = Device | WatchedEntry

export const toWatchedEntry = (account: WatchedAccount): WatchedEntry => ({
  ...account,
  wallet: '',
  position: -1,
})
