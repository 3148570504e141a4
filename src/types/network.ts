export enum NETWORK_TYPE {
  MAIN = 'mainnet',
  TEST = 'testnet',
  OTHER = 'other',
  SOLO = 'solo',
}

/** Ordered by activation: levels are compared with < and >=. */
export enum NetworkHardFork {
  FINALITY = 0,
  PELAGON = 1,
}

/** Block 0 as the node returns it. Only `id` is relied on. */
export interface GenesisBlock {
  number: number
  id: string
  size: number
  parentID: string
  timestamp: number
  gasLimit: number
  beneficiary: string
  gasUsed: number
  totalScore: number
  txsRoot: string
  txsFeatures: number
  stateRoot: string
  receiptsRoot: string
  signer: string
  isTrunk: boolean
  transactions: string[]
}

export interface Network {
  id: string
  name: string
  type: NETWORK_TYPE
  defaultNet: boolean
  urls: string[]
  currentUrl: string
  explorerUrl?: string
  genesis: GenesisBlock
}

/** The block summary that the node's beat socket pushes. */
export interface Beat {
  number: number
  id: string
  parentID: string
  timestamp: number
  gasLimit: number
  bloom: string
  k: number
  obsolete: boolean
  txsFeatures?: number
  baseFeePerGas?: string
}
