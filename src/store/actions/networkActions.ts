/*
 * Adds, changes and removes the custom networks of the user. A node has to pass validateNode,
 * which asks it for its genesis block, before its record reaches the store. When the selected
 * network changes its chain, leaveChainFor runs first, as it compares the network still selected
 * with the next one. Adding and updating are asynchronous and reject with a fixed text, while
 * removal is synchronous and throws.
 */
import { z } from 'zod'
import { genesises } from '@/constants/networks'
import { fetchWithin } from '@/platform/fetchWithin'
import { randomUUID } from '@/platform/uuid'
import { ERROR_EVENTS, type GenesisBlock, type Network } from '@/types'
import { ConnectionUtils } from '@/utils/ConnectionUtils'
import { debug } from '@/utils/logger'
import { URIUtils } from '@/utils/URIUtils'
import { createAppAsyncThunk } from '../createAppAsyncThunk'
import { selectDefaultNetworks, selectSelectedNetwork } from '../selectors/networkSelectors'
import {
  addCustomNetwork,
  changeSelectedNetwork,
  removeCustomNetwork,
  updateCustomNetwork,
} from '../slices/networkSlice'
import { clearNFTCache } from '../slices/nftSlice'
import { hasSameOrigin } from '../slices/origin'
import type { AppThunk, RootState } from '../types'

const NODE_TIMEOUT_MS = 5000

/** Only the id is relied on; the rest is kept as the node gave it. */
const genesisSchema = z.looseObject({
  id: z.string().regex(/^0x[0-9a-f]{64}$/i),
  number: z.literal(0),
})

/**
 * The time limit covers the reading of the body as well as the request, because both happen inside
 * the callback.
 */
const readGenesis = (nodeUrl: string): Promise<GenesisBlock> =>
  fetchWithin(NODE_TIMEOUT_MS, async signal => {
    const response = await fetch(`${nodeUrl}/blocks/0`, { signal })
    if (!response.ok) throw new Error(`The node answered with status ${response.status}`)
    const block: unknown = await response.json()
    // Called only for its throw: a block with a malformed id or a number other than 0 ends the
    // validation. The block itself is returned as it came.
    genesisSchema.parse(block)
    return block as GenesisBlock
  })

/** A network record of the node at this address, if it is secure and answers. */
async function validateNode({ url, name }: { url: string; name: string }): Promise<Network> {
  if (!URIUtils.isAllowed(url)) throw new Error('URL must be secure (https or localhost)')
  const nodeUrl = URIUtils.clean(url)
  // Both the websocket and the genesis request must succeed; a failure of either rejects, and no
  // record is made.
  await ConnectionUtils.verifyWebSocketConnection(nodeUrl)
  debug(ERROR_EVENTS.SETTINGS, 'Websocket connection verified')
  const genesis = await readGenesis(nodeUrl)
  return {
    id: randomUUID(),
    defaultNet: false,
    name,
    type: genesises.which(genesis.id),
    currentUrl: nodeUrl,
    urls: [nodeUrl],
    genesis,
  }
}

/**
 * Compares origins, not whole addresses, with every url of each network: another path on the same
 * host and port still counts as known. Only the networks passed in are looked at, which here are
 * custom ones.
 */
function refuseKnownUrl(networks: Network[], url: string): void {
  const isSame = hasSameOrigin(url)
  if (networks.some(({ urls }) => urls.some(href => isSame({ href })))) {
    throw new Error('Network already exists')
  }
}

const customNetworks = (state: RootState) => state.networks.customNetworks

/** The cached NFTs are those of the selected chain: they go before another one takes its place. */
const leaveChainFor =
  (next: Network): AppThunk =>
  (dispatch, getState) => {
    // Another node of the same chain has the same genesis id, so the cache is kept.
    if (selectSelectedNetwork(getState()).genesis.id !== next.genesis.id) dispatch(clearNFTCache())
  }

export const validateAndAddCustomNode = createAppAsyncThunk<void, { url: string; name: string }>(
  'network/validateAndAddCustomNode',
  async (node, { dispatch, getState, rejectWithValue }) => {
    debug(ERROR_EVENTS.SETTINGS, 'Attempting to add a custom network')
    try {
      const network = await validateNode(node)
      // The state is read after the node has answered, so a network that was added in the meantime
      // is found too.
      refuseKnownUrl(customNetworks(getState()), node.url)
      // Has to come before the selection changes: afterwards both genesis ids would be equal and
      // the old NFTs would stay.
      dispatch(leaveChainFor(network))
      dispatch(addCustomNetwork(network))
      dispatch(changeSelectedNetwork(network))
    } catch (cause) {
      debug(ERROR_EVENTS.SETTINGS, cause)
      return rejectWithValue('Failed to add custom network')
    }
  },
)

export const validateAndUpdateCustomNode = createAppAsyncThunk<
  void,
  { networkToUpdateId: string; url: string; name: string }
>(
  'network/validateAndUpdateCustomNode',
  async ({ networkToUpdateId: id, ...node }, { dispatch, getState, rejectWithValue }) => {
    debug(ERROR_EVENTS.SETTINGS, 'Attempting to update a custom network')
    try {
      // validateNode gives each record a new random id; the old one is put back over it so that
      // the network remains the same entry.
      const updatedNetwork = { ...(await validateNode(node)), id }
      // The network itself is left out, or a mere change of name at the same url would be refused.
      const others = customNetworks(getState()).filter(network => network.id !== id)
      refuseKnownUrl(others, node.url)
      if (selectSelectedNetwork(getState()).id === id) dispatch(leaveChainFor(updatedNetwork))
      dispatch(updateCustomNetwork({ id, updatedNetwork }))
    } catch (cause) {
      debug(ERROR_EVENTS.SETTINGS, cause)
      return rejectWithValue('Failed to add update network')
    }
  },
)

export const handleRemoveCustomNode =
  (id: string): AppThunk =>
  (dispatch, getState) => {
    if (!customNetworks(getState()).some(network => network.id === id)) {
      throw new Error('Network does not exist')
    }
    const selected = selectSelectedNetwork(getState())
    if (selected.id === id) {
      const builtIn = selectDefaultNetworks()
      // Prefers a built-in network of the same type, and takes the first built-in one if there is
      // none.
      const next = builtIn.find(({ type }) => type === selected.type) ?? builtIn[0]
      dispatch(leaveChainFor(next))
      dispatch(changeSelectedNetwork(next))
    }
    // Comes last, so that the selected network is never one that has already been removed.
    dispatch(removeCustomNetwork({ id }))
  }
