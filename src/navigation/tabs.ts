/*
 * Lists the tabs as constant data and derives the type of their names from it, so both change
 * together.
 */
import type { IconName } from '@/design/components/Icon'

/** The tabs that exist, in the order of the bar. */
export const tabs = [
  { name: 'HomeStack', label: 'Wallet', testID: 'wallet-tab', icon: 'icon-home' },
  { name: 'NFTStack', label: 'NFT', testID: 'nft-tab', icon: 'icon-image' },
  { name: 'DiscoverStack', label: 'Discover', testID: 'discover-tab', icon: 'icon-explorer' },
  { name: 'HistoryStack', label: 'History', testID: 'history-tab', icon: 'icon-history' },
  { name: 'SettingsStack', label: 'Settings', testID: 'settings-tab', icon: 'icon-menu' },
] as const satisfies readonly { name: string; label: string; testID: string; icon: IconName }[]

/**
 * A union of the literal names; without "as const" above it would be no more than string.
 */
export type TabName = (typeof tabs)[number]['name']
