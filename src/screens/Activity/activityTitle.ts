/*
 * Finds the translated title of an activity by looking up its type in a table of functions. Each
 * function receives the translations and the whole record, because some titles depend on more than
 * the type, such as the direction of a transfer.
 */
import type { TranslationFunctions } from '@/i18n'
import { type Activity, ActivityType, DIRECTIONS, ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'

type Title = (LL: TranslationFunctions, activity: Activity) => string

/**
 * Anything but `UP`, a missing direction included, counts as received.
 */
const transfer: Title = (LL, { direction }) =>
  direction === DIRECTIONS.UP ? LL.BTN_SEND() : LL.RECEIVE_ACTIVITY()
const swap: Title = LL => LL.SWAP()
const conversion: Title = LL => LL.TOKEN_CONVERSION()

/**
 * The `Record` over `ActivityType` makes the compiler demand a title as soon as a kind is added to
 * the enum.
 */
const TITLES: Record<ActivityType, Title> = {
  TRANSFER_FT: transfer,
  TRANSFER_QSK: transfer,
  TRANSFER_SF: transfer,
  TRANSFER_NFT: (LL, { direction }) => (direction === DIRECTIONS.UP ? LL.NFT_SEND() : LL.NFT_RECEIVE()),
  SIGN_CERT: LL => LL.SIGNED_CERTIFICATE(),
  SWAP_FT_TO_FT: swap,
  SWAP_FT_TO_QSK: swap,
  SWAP_QSK_TO_FT: swap,
  R3AP_SWAP_R3AP_TO_B4LT: conversion,
  R3AP_SWAP_B4LT_TO_R3AP: conversion,
  // One type covers two events: a transaction that an app asked for, and a mere connection to it.
  DAPP_TRANSACTION: (LL, { isTransaction }) => (isTransaction ? LL.DAPP_TRANSACTION() : LL.DAPP_CONNECTION()),
  R3AP_ACTION: LL => LL.R3AP_ACTION(),
  R3AP_CLAIM_REWARD: LL => LL.R3AP_CLAIM_REWARD(),
  R3AP_PROPOSAL_VOTE: LL => LL.R3AP_PROPOSAL_VOTE(),
  R3AP_PROPOSAL_SUPPORT: LL => LL.R3AP_PROPOSAL_SUPPORT(),
  // The round is stored as text, and the translation takes a number: '12' becomes 12.
  R3AP_ROUNDSHARE_VOTE: (LL, { roundId = '' }) =>
    LL.R3AP_ROUNDSHARE_VOTE({ number: Number.parseInt(roundId, 10) }),
  R3AP_UPGRADE_OM: LL => LL.R3AP_UPGRADE_GM(),
  CONNECTED_APP_TRANSACTION: LL => LL.CONNECTED_APP_TITLE(),
  SIGN_TYPED_DATA: LL => LL.CONNECTED_APP_SIGN_TYPED_DATA(),
  IRONWELL_CLAIM_REWARDS_BASE: LL => LL.ACTIVITY_IRONWELL_CLAIM_REWARDS_BASE_LABEL(),
  IRONWELL_CLAIM_REWARDS_DELEGATE: LL => LL.ACTIVITY_IRONWELL_CLAIM_REWARDS_DELEGATE_LABEL(),
  IRONWELL_DELEGATE: LL => LL.ACTIVITY_IRONWELL_NODE_DELEGATE_LABEL(),
  IRONWELL_DELEGATE_ONLY: LL => LL.ACTIVITY_IRONWELL_NODE_DELEGATE_ONLY_LABEL(),
  IRONWELL_UNDELEGATE: LL => LL.ACTIVITY_IRONWELL_NODE_UNDELEGATE_LABEL(),
  IRONWELL_STAKE: LL => LL.ACTIVITY_IRONWELL_STAKE_LABEL(),
  IRONWELL_UNSTAKE: LL => LL.ACTIVITY_IRONWELL_UNSTAKE_LABEL(),
  UNKNOWN_TX: LL => LL.UNKNOWN_TX(),
}

/** Nothing for a kind that this version doesn't know: stored records can be of any version. */
export function getActivityTitle(activity: Activity, LL: TranslationFunctions): string | undefined {
  // The table's type promises a title for every kind, which stored data needn't keep. The wider
  // type makes the compiler insist on the check and on `title?.` below.
  const title: Title | undefined = TITLES[activity.type]
  if (!title) warn(ERROR_EVENTS.ACTIVITIES, 'Unknown activity type', activity.type)
  return title?.(LL, activity)
}

/** The title where it stands alone. */
export const getActivityModalTitle = (activity: Activity, LL: TranslationFunctions): string | undefined =>
  activity.type === ActivityType.R3AP_ACTION ? LL.R3AP_ACTION_MODAL_TITLE() : getActivityTitle(activity, LL)
