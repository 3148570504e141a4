import type { Clause, ReceiptOutput } from './clause'

export enum ActivityEvent {
  R3AP_SWAP_B4LT_TO_R3AP = 'R3AP_SWAP_B4LT_TO_R3AP',
  R3AP_SWAP_R3AP_TO_B4LT = 'R3AP_SWAP_R3AP_TO_B4LT',
  R3AP_PROPOSAL_SUPPORT = 'R3AP_PROPOSAL_SUPPORT',
  R3AP_CLAIM_REWARD = 'R3AP_CLAIM_REWARD',
  R3AP_UPGRADE_OM = 'R3AP_UPGRADE_OM',
  R3AP_ACTION = 'R3AP_ACTION',
  R3AP_PROPOSAL_VOTE = 'R3AP_PROPOSAL_VOTE',
  R3AP_ROUNDSHARE_VOTE = 'R3AP_ROUNDSHARE_VOTE',
  TRANSFER_QSK = 'TRANSFER_QSK',
  TRANSFER_FT = 'TRANSFER_FT',
  TRANSFER_NFT = 'TRANSFER_NFT',
  TRANSFER_SF = 'TRANSFER_SF',
  SWAP_QSK_TO_FT = 'SWAP_QSK_TO_FT',
  SWAP_FT_TO_QSK = 'SWAP_FT_TO_QSK',
  SWAP_FT_TO_FT = 'SWAP_FT_TO_FT',
  UNKNOWN_TX = 'UNKNOWN_TX',
  IRONWELL_CLAIM_REWARDS_BASE = 'IRONWELL_CLAIM_REWARDS_BASE',
  IRONWELL_CLAIM_REWARDS_DELEGATE = 'IRONWELL_CLAIM_REWARDS_DELEGATE',
  IRONWELL_DELEGATE = 'IRONWELL_DELEGATE',
  IRONWELL_STAKE = 'IRONWELL_STAKE',
  IRONWELL_UNDELEGATE = 'IRONWELL_UNDELEGATE',
  IRONWELL_UNSTAKE = 'IRONWELL_UNSTAKE',
  IRONWELL_DELEGATE_ONLY = 'IRONWELL_DELEGATE_ONLY',
}

/** Every indexer event is a kind of its own name; the first four are made by the wallet alone. */
export const ActivityType = {
  CONNECTED_APP_TRANSACTION: 'CONNECTED_APP_TRANSACTION',
  SIGN_CERT: 'SIGN_CERT',
  SIGN_TYPED_DATA: 'SIGN_TYPED_DATA',
  DAPP_TRANSACTION: 'DAPP_TRANSACTION',
  ...(ActivityEvent as { [K in keyof typeof ActivityEvent]: `${(typeof ActivityEvent)[K]}` }),
} as const
export type ActivityType = (typeof ActivityType)[keyof typeof ActivityType]

export enum ActivityStatus {
  PENDING = 'PENDING',
  REVERTED = 'REVERTED',
  SUCCESS = 'SUCCESS',
}

export enum ActivitySearchBy {
  TO = 'to',
  FROM = 'from',
  ORIGIN = 'origin',
  GAS_PAYER = 'gasPayer',
}

export enum ActivitySupport {
  AGAINST = 'AGAINST',
  FOR = 'FOR',
  ABSTAIN = 'ABSTAIN',
}

/** Direction seen from the account: UP when it sends. */
export enum DIRECTIONS {
  UP = '+',
  DOWN = '-',
}

/**
 * One history entry. Which of the optional fields are set depends on `type`;
 * all are stored as they came, so readers treat each as possibly absent.
 */
export interface Activity {
  id: string
  type: ActivityType
  timestamp: number
  from: string
  to?: string[]
  txId?: string
  genesisId?: string
  status?: ActivityStatus
  isTransaction?: boolean
  blockNumber?: number
  gasUsed?: number
  gasPayer?: string
  /** Another account made the transaction that moved this away from the own one. */
  isByOther?: boolean
  delegated?: boolean
  clauses?: Clause[]
  outputs?: ReceiptOutput[]
  direction?: DIRECTIONS
  /** Block number after which the chain can no longer take a pending transaction. */
  lastValidBlock?: number

  amount?: string | number
  tokenAddress?: string
  contractAddress?: string
  tokenId?: string

  inputToken?: string
  outputToken?: string
  inputValue?: string
  outputValue?: string

  eventName?: ActivityEvent
  value?: string
  appId?: string
  proof?: unknown
  proposalId?: string
  support?: ActivitySupport
  votePower?: string
  voteWeight?: string
  roundId?: string
  appVotes?: { appId: string; voteWeight: string }[]
  oldLevel?: string
  newLevel?: string
  levelId?: string

  name?: string
  linkUrl?: string
  description?: string
  methods?: string[]
  content?: string
  purpose?: string
  sender?: string
  typedData?: unknown
  /** The dApp's request that the transaction answers: after a restart it must not be paid again. */
  requestKey?: string
}
