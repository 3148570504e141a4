/*
 * Holds the selected network, the custom networks, a node error flag, hard forks and live node
 * addresses in a Redux Toolkit slice. Its reducers write to an Immer draft, so assignments that
 * look like mutation produce a new state. The selection is stored as a bare id and turned into a
 * network by resolveNetwork when it is needed, so an id that matches nothing leads to the main
 * network instead of an error.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { defaultMainNetwork, defaultNetworks } from '@/constants/networks'
import type { Network, NetworkHardFork } from '@/types'

export interface NetworkState {
  selectedNetwork: string
  customNetworks: Network[]
  showTestNetTag: boolean
  showConversionOtherNets: boolean
  isNodeError: boolean
  /** By genesis id. */
  hardfork: Record<string, NetworkHardFork>
  /** Network id to the node address that answered last; stored states of earlier versions lack it. */
  liveUrls?: Record<string, string>
}

const initialNetworkState: NetworkState = {
  selectedNetwork: defaultMainNetwork.id,
  customNetworks: [],
  showTestNetTag: true,
  showConversionOtherNets: true,
  isNodeError: false,
  hardfork: {},
}

/** The network of that id, custom ones first; the main network when none has it. */
export function resolveNetwork(customNetworks: Network[], id: string): Network {
  const hasId = (network: Network) => network.id === id
  return customNetworks.find(hasId) ?? defaultNetworks.find(hasId) ?? defaultMainNetwork
}

export const NetworkSlice = createSlice({
  name: 'networks',
  initialState: initialNetworkState,
  reducers: {
    changeSelectedNetwork: (state, { payload }: PayloadAction<Pick<Network, 'id'>>) => {
      state.selectedNetwork = payload.id
    },
    addCustomNetwork: (state, { payload }: PayloadAction<Network>) => {
      state.customNetworks.push(payload)
    },
    updateCustomNetwork: (state, { payload }: PayloadAction<{ id: string; updatedNetwork: Network }>) => {
      const index = state.customNetworks.findIndex(network => network.id === payload.id)
      // An unknown id changes nothing, and a known network is replaced as a whole at its old
      // position.
      if (index >= 0) state.customNetworks[index] = payload.updatedNetwork
    },
    removeCustomNetwork: (state, { payload }: PayloadAction<{ id: string }>) => {
      const index = state.customNetworks.findIndex(network => network.id === payload.id)
      if (index < 0) return
      state.customNetworks.splice(index, 1)
      // The recorded address goes with its network; otherwise a network added later under the same
      // id would inherit it.
      if (state.liveUrls) delete state.liveUrls[payload.id]
    },
    /** Records the node address in use. It counts only while it is one of the network's own. */
    setLiveNodeUrl: (state, { payload }: PayloadAction<{ id: string; url: string }>) => {
      state.liveUrls ??= {}
      state.liveUrls[payload.id] = payload.url
    },
    updateNodeError: (state, { payload }: PayloadAction<boolean>) => {
      state.isNodeError = payload
    },
    setHardFork: (state, { payload }: PayloadAction<NetworkHardFork>) => {
      // The payload names no network: it is filed under the genesis id of whichever network is
      // selected when the action arrives, so the selection has to be right before this is
      // dispatched.
      const { genesis } = resolveNetwork(state.customNetworks, state.selectedNetwork)
      state.hardfork[genesis.id] = payload
    },
    resetNetworkState: () => initialNetworkState,
  },
})

export const {
  changeSelectedNetwork,
  addCustomNetwork,
  updateCustomNetwork,
  removeCustomNetwork,
  setLiveNodeUrl,
  updateNodeError,
  setHardFork,
  resetNetworkState,
} = NetworkSlice.actions
