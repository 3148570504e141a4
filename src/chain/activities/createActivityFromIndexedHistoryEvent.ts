/*
 * Turns one event of the indexer's history into an activity, or into null when its name has no
 * entry in the table of readers. The fields that events have in common are filled in first. The
 * reader found under the event's name then adds its own, and because its result is spread last, it
 * can override the common ones. The readers keep no state: each works from the event and, where it
 * matters, the direction computed beforehand.
 */
import { QSK } from '@/constants/tokens'
import { type Activity, type ActivityEvent, ActivityStatus, DIRECTIONS, type Network } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import type { IndexedHistoryEvent } from './historyApi'

type Fields = Partial<Activity>
type Reader = (event: IndexedHistoryEvent, own: { direction: DIRECTIONS }) => Fields

const NOTHING = '0x0'

/**
 * The cast holds because the event's name is checked against READERS before a reader is called.
 */
const named = ({ eventName }: IndexedHistoryEvent) => ({ eventName: eventName as ActivityEvent })

const transfer: Reader = ({ value = NOTHING, contractAddress }, { direction }) => ({
  isTransaction: true,
  amount: value,
  tokenAddress: contractAddress,
  direction,
})
const swap: Reader = ({ inputToken, outputToken, inputValue, outputValue }) => ({
  isTransaction: true,
  inputToken,
  outputToken,
  inputValue,
  outputValue,
})
const conversion: Reader = ({ inputValue }) => ({ value: inputValue })
const staking: Reader = event => ({
  ...named(event),
  value: event.value,
  tokenId: event.tokenId,
  levelId: event.levelId,
})

/** What each kind of event has beyond the common fields. */
const READERS: Record<ActivityEvent, Reader> = {
  TRANSFER_FT: transfer,
  TRANSFER_SF: transfer,
  // The address must come after the spread: transfer() sets tokenAddress from the event's
  // contractAddress, and an undefined one would overwrite it too.
  TRANSFER_QSK: (event, own) => ({ ...transfer(event, own), tokenAddress: QSK.address }),
  // Unlike transfer(), this leaves isTransaction at the common value, false.
  TRANSFER_NFT: ({ tokenId, contractAddress }, { direction }) => ({ tokenId, contractAddress, direction }),
  SWAP_FT_TO_QSK: (event, own) => ({ ...swap(event, own), outputToken: QSK.address }),
  SWAP_QSK_TO_FT: (event, own) => ({ ...swap(event, own), inputToken: QSK.address }),
  SWAP_FT_TO_FT: swap,
  R3AP_ACTION: ({ value = NOTHING, appId, proof }) => ({ value, appId, proof }),
  R3AP_PROPOSAL_VOTE: ({ proposalId, support, votePower, voteWeight }) => ({
    proposalId,
    support,
    votePower,
    voteWeight,
  }),
  R3AP_ROUNDSHARE_VOTE: event => ({ ...named(event), roundId: event.roundId, appVotes: event.appVotes }),
  R3AP_CLAIM_REWARD: event => ({ ...named(event), value: event.value ?? NOTHING, roundId: event.roundId }),
  R3AP_UPGRADE_OM: ({ oldLevel, newLevel }) => ({ oldLevel, newLevel }),
  R3AP_SWAP_R3AP_TO_B4LT: conversion,
  R3AP_SWAP_B4LT_TO_R3AP: conversion,
  R3AP_PROPOSAL_SUPPORT: ({ value, proposalId }) => ({ value, proposalId }),
  IRONWELL_STAKE: staking,
  IRONWELL_UNSTAKE: staking,
  IRONWELL_DELEGATE: staking,
  IRONWELL_DELEGATE_ONLY: staking,
  IRONWELL_UNDELEGATE: staking,
  IRONWELL_CLAIM_REWARDS_BASE: staking,
  IRONWELL_CLAIM_REWARDS_DELEGATE: staking,
  UNKNOWN_TX: () => ({}),
}

/**
 * Looks at own keys only, so a name such as "toString", which objects inherit, is not taken for a
 * reader.
 */
const isKnown = (name: string): name is ActivityEvent => Object.hasOwn(READERS, name)

/** Null for a kind of event that this version doesn't know. */
export function createActivityFromIndexedHistoryEvent(
  event: IndexedHistoryEvent,
  ownAddress: string,
  network: Network,
): Activity | null {
  const { eventName: type, id, txId, blockNumber, blockTimestamp, origin, from, to, gasPayer } = event
  if (!isKnown(type)) return null
  // Decided by the sender alone, so a transfer from the account to itself counts as UP.
  const direction = AddressUtils.compareAddresses(from, ownAddress) ? DIRECTIONS.UP : DIRECTIONS.DOWN
  // Seconds become milliseconds: 1700000000 is stored as 1700000000000. The isByOther flag is set
  // only when the account's assets moved out in a transaction that another address originated;
  // otherwise the spread of false adds no key at all.
  return {
    id,
    txId,
    type,
    blockNumber,
    timestamp: blockTimestamp * 1000,
    from: from ?? origin ?? '',
    to: to === undefined ? [] : [to],
    genesisId: network.genesis.id,
    isTransaction: false,
    gasPayer,
    ...(direction === DIRECTIONS.UP &&
      origin !== undefined &&
      !AddressUtils.compareAddresses(origin, ownAddress) && { isByOther: true }),
    delegated: origin !== gasPayer,
    status: event.reverted ? ActivityStatus.REVERTED : ActivityStatus.SUCCESS,
    ...READERS[type](event, { direction }),
  }
}
