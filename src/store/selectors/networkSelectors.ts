/*
 * Builds the list of networks and picks the selected one from it. Networks pass through
 * `onLiveNode` on the way, so selectors based on `selectNetworks` see the node address in use,
 * while the two for the defaults return the constants unchanged. Many other selectors depend on
 * the selected network's type or genesis id to find their data.
 */
import { createSelector } from '@reduxjs/toolkit'
import { defaultMainNetwork, defaultNetworks } from '@/constants/networks'
import { type NETWORK_TYPE, type Network, NetworkHardFork } from '@/types'
import type { RootState } from '../types'
import { createListSelector } from './createListSelector'

export const selectDefaultNetworks = (_state?: RootState): Network[] => defaultNetworks

export const selectDefaultMainnet = (_state?: RootState): Network => defaultMainNetwork

const selectStoredCustomNetworks = (state: RootState) => state.networks.customNetworks
const selectLiveUrls = (state: RootState) => state.networks.liveUrls

/** A node address found by the failover counts only while it is one of the network's own. */
function onLiveNode(network: Network, liveUrls: Record<string, string> | undefined): Network {
  const url = liveUrls?.[network.id]
  // Returning the same object when there is nothing to replace lets the lists built from it keep
  // their identity. A network whose `urls` no longer contain the live address stays on its
  // `currentUrl`.
  if (!url || url === network.currentUrl || !network.urls.includes(url)) return network
  return { ...network, currentUrl: url }
}

export const selectCustomNetworks = createListSelector(
  [selectStoredCustomNetworks, selectLiveUrls],
  (networks, liveUrls) => networks.map(network => onLiveNode(network, liveUrls)),
)

/** The custom networks, then the built-in ones, each on the node address in use. */
export const selectNetworks = createListSelector(
  [selectCustomNetworks, selectLiveUrls],
  (customNetworks, liveUrls) => [
    ...customNetworks,
    ...defaultNetworks.map(network => onLiveNode(network, liveUrls)),
  ],
)

/** Makes a selector: keep it for as long as its result should stay stable. */
export const selectNetworksByType = (type: NETWORK_TYPE) =>
  createListSelector([selectNetworks], networks => networks.filter(network => network.type === type))

export const selectSelectedNetwork = createSelector(
  [selectNetworks, (state: RootState) => state.networks.selectedNetwork],
  (networks, selected): Network => {
    const withId = (id: string) => networks.find(network => network.id === id)
    // An id that isn't in the list, such as that of a deleted custom network, falls back to the
    // main network: first as listed, on its live node, then as the plain constant. Callers
    // therefore needn't handle undefined.
    return withId(selected) ?? withId(defaultMainNetwork.id) ?? defaultMainNetwork
  },
)

export const selectNetworkById = createSelector(
  [selectNetworks, (_state: RootState, id?: string) => id],
  (networks, id) => networks.find(network => network.id === id),
)

/**
 * Reads the last two hex digits of the genesis id as a number from 0 to 255: an id ending in `4a`
 * gives 4 × 16 + 10 = 74.
 */
export const selectChainTag = (state: RootState): number =>
  Number.parseInt(selectSelectedNetwork(state).genesis.id.slice(-2), 16)

export const selectIsNodeError = (state: RootState) => state.networks.isNodeError

/**
 * Kept by genesis id; a network without an entry counts as FINALITY.
 */
export const selectSelectedNetworkHardfork = (state: RootState): NetworkHardFork =>
  state.networks.hardfork[selectSelectedNetwork(state).genesis.id] ?? NetworkHardFork.FINALITY
