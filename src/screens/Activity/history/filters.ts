/*
 * Maps each filter of the history to the kinds of events that the indexer is asked for. `events`
 * holds the lists and `filterOf` pairs each with its type, so that `filterValues` has one object
 * per filter, built once as the module loads. Reading it again gives the same object, which hooks
 * that compare dependencies by identity rely on.
 */
import { ActivityEvent } from '@/types'

/**
 * The string values are also the keys of the two records below, so both sides have to change
 * together.
 */
export enum FilterType {
  ALL = 'all',
  R3AP = 'r3ap',
  SWAP = 'swap',
  TRANSFER = 'transfer',
  NFTS = 'nfts',
  DAPPS = 'dapps',
  STAKING = 'staking',
  OTHER = 'other',
}

/**
 * With an empty `value` the indexer isn't asked at all, and the list comes from the wallet's
 * records alone.
 */
export interface HistoryFilter {
  type: FilterType
  /** What to ask the indexer for. */
  value: ActivityEvent[]
}

const {
  R3AP_SWAP_R3AP_TO_B4LT,
  R3AP_SWAP_B4LT_TO_R3AP,
  R3AP_ACTION,
  R3AP_CLAIM_REWARD,
  R3AP_PROPOSAL_SUPPORT,
  R3AP_PROPOSAL_VOTE,
  R3AP_UPGRADE_OM,
  R3AP_ROUNDSHARE_VOTE,
} = ActivityEvent

/**
 * Lists may overlap: the two R3AP swaps are under both `r3ap` and `swap`. A new event joins `all`
 * by itself, but has to be added to the other lists by hand.
 */
const events: Record<FilterType, ActivityEvent[]> = {
  all: Object.values(ActivityEvent),
  r3ap: [
    R3AP_ACTION,
    R3AP_CLAIM_REWARD,
    R3AP_PROPOSAL_SUPPORT,
    R3AP_PROPOSAL_VOTE,
    R3AP_SWAP_R3AP_TO_B4LT,
    R3AP_SWAP_B4LT_TO_R3AP,
    R3AP_UPGRADE_OM,
    R3AP_ROUNDSHARE_VOTE,
  ],
  swap: [
    R3AP_SWAP_R3AP_TO_B4LT,
    R3AP_SWAP_B4LT_TO_R3AP,
    ActivityEvent.SWAP_FT_TO_FT,
    ActivityEvent.SWAP_FT_TO_QSK,
    ActivityEvent.SWAP_QSK_TO_FT,
  ],
  transfer: [ActivityEvent.TRANSFER_FT, ActivityEvent.TRANSFER_SF, ActivityEvent.TRANSFER_QSK],
  nfts: [ActivityEvent.TRANSFER_NFT],
  // The wallet alone knows these.
  dapps: [],
  staking: [
    ActivityEvent.IRONWELL_DELEGATE,
    ActivityEvent.IRONWELL_STAKE,
    ActivityEvent.IRONWELL_CLAIM_REWARDS_BASE,
    ActivityEvent.IRONWELL_CLAIM_REWARDS_DELEGATE,
    ActivityEvent.IRONWELL_UNDELEGATE,
    ActivityEvent.IRONWELL_UNSTAKE,
    ActivityEvent.IRONWELL_DELEGATE_ONLY,
  ],
  other: [ActivityEvent.UNKNOWN_TX],
}

const filterOf = (type: FilterType): HistoryFilter => ({ type, value: events[type] })

export const filterValues: Record<FilterType, HistoryFilter> = {
  all: filterOf(FilterType.ALL),
  r3ap: filterOf(FilterType.R3AP),
  swap: filterOf(FilterType.SWAP),
  transfer: filterOf(FilterType.TRANSFER),
  nfts: filterOf(FilterType.NFTS),
  dapps: filterOf(FilterType.DAPPS),
  staking: filterOf(FilterType.STAKING),
  other: filterOf(FilterType.OTHER),
}
