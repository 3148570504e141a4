import BigNumber from 'bignumber.js'
import { type GenesisBlock, NETWORK_TYPE, type Network } from '@/types'
import { devnetGenesis } from './devnet'
import {
  MAIN_EXPLORER_URL,
  MAIN_GENESIS_ID,
  MAIN_NODE_URLS,
  TEST_EXPLORER_URL,
  TEST_GENESIS_ID,
  TEST_NODE_URLS,
} from './settings'

export const genesisesId = { main: MAIN_GENESIS_ID, test: TEST_GENESIS_ID }

/** Each read gives a fresh record, so that a caller may change what it got. */
export const genesises = {
  get main(): GenesisBlock {
    return { ...devnetGenesis('main'), id: genesisesId.main }
  },
  get test(): GenesisBlock {
    return { ...devnetGenesis('test'), id: genesisesId.test }
  },
  /** The kind of a chain, by exact comparison of its genesis id. */
  which(genesisId: string | undefined): NETWORK_TYPE {
    if (genesisId === genesisesId.main) return NETWORK_TYPE.MAIN
    if (genesisId === genesisesId.test) return NETWORK_TYPE.TEST
    return NETWORK_TYPE.OTHER
  },
}

/** Of the two built-in chains only. */
export const chainTagToGenesisId: Record<number, string | undefined> = {
  74: genesisesId.main,
  39: genesisesId.test,
}

export const defaultMainNetwork: Network = {
  id: NETWORK_TYPE.MAIN,
  name: NETWORK_TYPE.MAIN,
  type: NETWORK_TYPE.MAIN,
  defaultNet: true,
  urls: MAIN_NODE_URLS,
  currentUrl: MAIN_NODE_URLS[0],
  explorerUrl: MAIN_EXPLORER_URL,
  genesis: genesises.main,
}

export const defaultTestNetwork: Network = {
  id: NETWORK_TYPE.TEST,
  name: NETWORK_TYPE.TEST,
  type: NETWORK_TYPE.TEST,
  defaultNet: true,
  urls: TEST_NODE_URLS,
  currentUrl: TEST_NODE_URLS[0],
  explorerUrl: TEST_EXPLORER_URL,
  genesis: genesises.test,
}

export const defaultNetworks = [defaultMainNetwork, defaultTestNetwork]

export const getDefaultSelectedNetwork = (): Network => defaultMainNetwork

/** The ASCII text "base-gas-price", right-aligned in a word: a key of the chain's parameters. */
export const BASE_GAS_PRICE = '0x000000000000000000000000000000000000626173652d6761732d7072696365'

/** Gas that a transfer of the gas token takes, roughly. */
export const ZEMT_GAS_ESTIMATE = new BigNumber(67_000)
