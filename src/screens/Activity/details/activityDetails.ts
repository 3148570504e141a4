/*
 * Turns an activity into the titled rows that its details show. The type picks a view from
 * `VIEWS`, and the view builds its rows from the activity's own fields and from the context, which
 * brings the translations and what had to be looked up: status, fee and amount. Views that lead
 * with the name and origin of an app pass their rows through `known`, which drops the empty ones.
 * Nothing is kept between calls, so fuller rows come from calling again with a fuller context.
 */
import { genesisesId } from '@/constants/networks'
import type { TranslationFunctions } from '@/i18n'
import { type Activity, ActivityStatus, type ActivityType } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { cutText } from '@/utils/cutContent'
import { URIUtils } from '@/utils/URIUtils'
import { visibleText } from '@/utils/visibleText'
import { getActivityTitle } from '../activityTitle'

/**
 * One row. An empty `value` doesn't remove it by itself: that depends on the view that made it.
 */
export interface ActivityDetail {
  title: string
  value: string
  /** A fiat value of `value`. */
  fiat?: string
  /** A placeholder stands for the value. */
  isLoading?: boolean
  /** Names and other words of an app, which the wallet can't vouch for. */
  isLight?: boolean
  /** What a press copies. */
  copy?: string
  /** What a press opens. */
  link?: string
}

/**
 * Texts ready to show. `fiat` can be missing alone, as when there is no exchange rate.
 */
export interface Amount {
  text?: string
  fiat?: string
}

export interface DetailsContext {
  LL: TranslationFunctions
  /** While the indexer is asked about the transaction. */
  isLoading: boolean
  status?: ActivityStatus
  fee: Amount
  /** Of a transfer. */
  amount: Amount
}

type View = (activity: Activity, context: DetailsContext) => ActivityDetail[]

/**
 * Holds functions and not texts, so the language is that of the `LL` given at the call. As a
 * Record over the enum it doesn't compile until a new status has its text here.
 */
const STATUSES: Record<ActivityStatus, (LL: TranslationFunctions) => string> = {
  [ActivityStatus.PENDING]: LL => LL.ACTIVITIES_STATUS_pending(),
  [ActivityStatus.REVERTED]: LL => LL.ACTIVITIES_STATUS_reverted(),
  [ActivityStatus.SUCCESS]: LL => LL.ACTIVITIES_STATUS_success(),
}

/** What every transaction has. */
const chainRows: View = ({ txId, blockNumber, genesisId }, { LL, fee, isLoading }) => [
  { title: LL.GAS_FEE(), value: fee.text ?? '', fiat: fee.fiat, isLoading },
  { title: LL.TRANSACTION_ID(), value: AddressUtils.humanAddress(txId ?? '', 7, 9), copy: txId },
  { title: LL.BLOCK_NUMBER(), value: blockNumber ? String(blockNumber) : '' },
  {
    title: LL.TITLE_NETWORK(),
    value: (genesisId === genesisesId.main
      ? LL.NETWORK_LABEL_MAINNET()
      : LL.NETWORK_LABEL_TESTNET()
    ).toUpperCase(),
  },
]

/**
 * The origin is shown as the app gave it, but the link is what `parseUrlSafe` makes of it. Where
 * that is undefined, the row has a text and nothing to open.
 */
const appRows = ({ name = '', linkUrl = '' }: Activity, LL: TranslationFunctions): ActivityDetail[] => [
  { title: LL.COMMON_LBL_NAME(), value: name, isLight: true },
  { title: LL.ORIGIN(), value: linkUrl, isLight: true, link: URIUtils.parseUrlSafe(linkUrl) },
]

/**
 * A row that is loading stays with an empty value, since its placeholder needs the place.
 */
const known = (rows: ActivityDetail[]) => rows.filter(({ value, isLoading }) => value || isLoading)

/**
 * These rows don't go through `known`, so they keep their places while the amount and the fee are
 * still to come.
 */
const transfer: View = (activity, context) => {
  const { LL, amount } = context
  return [
    { title: LL.VALUE_TITLE(), value: amount.text ?? '', fiat: amount.fiat },
    ...chainRows(activity, context),
  ]
}

/**
 * An activity without a title leaves the first value empty, and the row stays.
 */
const staking: View = (activity, context) => [
  { title: context.LL.ACTIVITY_EVENT_NAME(), value: getActivityTitle(activity, context.LL) ?? '' },
  ...chainRows(activity, context),
]

const transaction: View = (activity, context) => {
  const { LL, status, isLoading } = context
  // Empty without a status. The row then shows as loading while the indexer is asked, and `known`
  // drops it once that is over.
  const value = status ? STATUSES[status](LL) : ''
  return known([
    ...appRows(activity, LL),
    { title: LL.STATUS(), value, isLoading: isLoading && !value },
    ...chainRows(activity, context),
  ])
}

/**
 * Of the context only the texts are used here: these rows tell of no fee, block or network.
 */
const certificate: View = (activity, { LL }) =>
  known([
    ...appRows(activity, LL),
    { title: LL.CONNECTED_APP_SELECTED_PURPOSE_LABEL(), value: activity.purpose?.toUpperCase() ?? '' },
    { title: LL.CONTENT(), value: visibleText(cutText(activity.content ?? '')) },
  ])

const connectedApp: View = (activity, { LL }) => {
  const { description = '', methods = [] } = activity
  // A method that wasn't asked for leaves `false`, which the filter below takes out. With signing
  // alone the row has one line, with both methods two, and with neither the value is empty and the
  // row is dropped.
  const requests = [
    methods.includes('morvek_sendTransaction') && LL.CONNECTION_REQUEST_TRANSACTION_DESCRIPTION(),
    methods.includes('morvek_signCertificate') && LL.CONNECTION_REQUEST_SIGN_DESCRIPTION(),
  ]
  return known([
    ...appRows(activity, LL),
    { title: LL.SB_DESCRIPTION(), value: description, isLight: true },
    {
      title: LL.CONNECTED_APP_CONNECTION_REQUESTS(),
      value: requests.filter(Boolean).join('\n'),
      isLight: true,
    },
  ])
}

/**
 * As a Record over `ActivityType` the table has to name each type to compile. `hasOutcomes`
 * compares its entries by identity, so replacing `transaction` by a wrapper for one type changes
 * that answer too.
 */
const VIEWS: Record<ActivityType, View> = {
  TRANSFER_FT: transfer,
  TRANSFER_QSK: transfer,
  TRANSFER_SF: transfer,
  TRANSFER_NFT: chainRows,
  R3AP_SWAP_R3AP_TO_B4LT: transaction,
  R3AP_SWAP_B4LT_TO_R3AP: transaction,
  R3AP_ACTION: transaction,
  R3AP_CLAIM_REWARD: transaction,
  R3AP_PROPOSAL_SUPPORT: transaction,
  R3AP_PROPOSAL_VOTE: transaction,
  R3AP_UPGRADE_OM: transaction,
  R3AP_ROUNDSHARE_VOTE: transaction,
  SWAP_FT_TO_FT: transaction,
  SWAP_FT_TO_QSK: transaction,
  SWAP_QSK_TO_FT: transaction,
  UNKNOWN_TX: transaction,
  DAPP_TRANSACTION: transaction,
  IRONWELL_DELEGATE: staking,
  IRONWELL_STAKE: staking,
  IRONWELL_CLAIM_REWARDS_BASE: staking,
  IRONWELL_CLAIM_REWARDS_DELEGATE: staking,
  IRONWELL_DELEGATE_ONLY: staking,
  IRONWELL_UNDELEGATE: staking,
  IRONWELL_UNSTAKE: staking,
  CONNECTED_APP_TRANSACTION: connectedApp,
  SIGN_CERT: certificate,
  // Drawn as the request was.
  SIGN_TYPED_DATA: () => [],
}

/** What the details of an activity say, by its kind. Empty for a kind that this version doesn't know. */
export function activityDetails(activity: Activity, context: DetailsContext): ActivityDetail[] {
  // The annotation adds the undefined that the Record type hides: a type that the table lacks
  // finds no view at run time, and the call below is skipped.
  const view: View | undefined = VIEWS[activity.type]
  return view?.(activity, context) ?? []
}

/** Whether the details also go through the clauses of the transaction. */
export const hasOutcomes = ({ type }: Activity): boolean => VIEWS[type] === transaction
