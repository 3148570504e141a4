/*
 * Lays dApps out as cards in a row that scrolls sideways, and hands the pressed dApp to the
 * caller.
 */
import { FlatList } from 'react-native'
import type { DiscoveryDApp } from '@/types'
import { DAppCard } from './DAppCard'

interface Props {
  dapps: readonly DiscoveryDApp[]
  onDAppPress: (dapp: DiscoveryDApp) => unknown
  testID?: string
}

/**
 * The address is the key, so a list must not hold two dApps with the same `href`.
 */
const keyOf = ({ href }: DiscoveryDApp) => href

export const DAppsRow = ({ dapps, onDAppPress, testID }: Props) => (
  <FlatList
    horizontal
    testID={testID}
    data={dapps}
    keyExtractor={keyOf}
    renderItem={({ item }) => <DAppCard dapp={item} onPress={() => onDAppPress(item)} />}
    showsHorizontalScrollIndicator={false}
    contentContainerStyle={{ paddingHorizontal: 16, gap: 16 }}
  />
)
