/*
 * Turns an activity into the texts, icon and amounts of its row, without drawing anything.
 * activityRow picks a builder from ROWS by the type of the activity and calls it with the activity
 * and a context that holds translations, locale and lookups. Some builders are written out, while
 * others come from factories that stack: dao and staking build on titled, and conversion builds on
 * dao. None of them uses a hook, so rows can be built and tested outside React.
 */
import { B4LT, QSK, R3AP, ZEMT } from '@/constants/tokens'
import type { IconName } from '@/design/components/Icon'
import type { TranslationFunctions } from '@/i18n'
import { type Activity, type ActivityType, DIRECTIONS, type FungibleToken } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { getActivityTitle } from '../activityTitle'
import { getTokenLevelName } from '../history/TokenLevelId'
import { formatTokenAmount } from './formatTokenAmount'

/** Who or what is on the other side: an address goes by its name where it has one. */
export type Counterparty = { label: string } & ({ address: string } | { name: string })

/** What a row of the history shows. */
export interface ActivityRow {
  icon: IconName
  /** What the icon stands on, when it is more than plain. */
  ground?: 'dao' | 'staking'
  title: string
  /** The title only leads to the description. */
  isInverted?: boolean
  /**
   * For an NFT transfer this is only a first text, which ActivityBox replaces once it knows the
   * collection.
   */
  description?: string
  counterparty?: Counterparty
  /**
   * Already formatted and signed. Missing when the amount or the decimals of its token aren't
   * known.
   */
  amount?: string
  amountDescription?: string
  /** The second amount is what was paid for the first. */
  isSwap?: boolean
  /** What a transfer moved. */
  token?: FungibleToken
  testID: string
}

/**
 * Whatever a row needs beyond its activity. Components get it from useRowContext, and tests pass a
 * plain object.
 */
export interface RowContext {
  LL: TranslationFunctions
  /** Of numbers. */
  locale?: string
  /**
   * Takes a missing address too, so that builders can pass on an optional field unchecked. An
   * unknown token gives undefined.
   */
  findToken: (address?: string) => FungibleToken | undefined
  /** The name of an app of the DAO, once the apps are known. */
  findDaoApp: (id?: string) => string | undefined
}

type Row = (activity: Activity, context: RowContext) => ActivityRow

/**
 * A missing amount comes back as it is, so that no sign or symbol stands alone. With '-', '7' and
 * 'ONE' it gives "- 7 ONE", and without a symbol "- 7".
 */
const signed = (sign: '+' | '-', amount?: string, symbol?: string) =>
  amount && [sign, amount, symbol].filter(Boolean).join(' ')

/**
 * The token decides what can be shown: without its decimals there is no amount, since the raw
 * number would mislead. A record without a direction counts as received. The symbol goes below the
 * amount, so `signed` doesn't get it here.
 */
const transfer: Row = ({ id, direction, from, to, tokenAddress, amount }, { LL, locale, findToken }) => {
  const isSent = direction === DIRECTIONS.UP
  const token = findToken(tokenAddress)
  return {
    icon: isSent ? 'icon-arrow-up' : 'icon-arrow-down',
    title: isSent ? LL.TOKEN_TRANSFER_SENT() : LL.TOKEN_TRANSFER_RECEIVED(),
    counterparty: isSent ? { label: LL.TO(), address: to?.[0] ?? '' } : { label: LL.FROM(), address: from },
    amount: signed(isSent ? '-' : '+', formatTokenAmount(amount, token?.decimals, locale)),
    amountDescription: token?.symbol,
    token,
    testID: `FT-TRANSFER-${id}`,
  }
}

/**
 * What was received leads and what was paid stands below it: 7 ONE paid for QSK gives "+ 1,234.56
 * QSK" over "- 7 ONE".
 */
const swap: Row = ({ id, inputToken, inputValue, outputToken, outputValue }, { LL, locale, findToken }) => {
  // Each side looks up its own token, so an unknown one empties its own line and leaves the other.
  const side = (sign: '+' | '-', address?: string, value?: string) => {
    const token = findToken(address)
    return signed(sign, formatTokenAmount(value, token?.decimals, locale), token?.symbol)
  }
  return {
    icon: 'icon-arrow-left-right',
    title: LL.DAPP_TRANSACTION_SWAP(),
    amount: side('+', outputToken, outputValue),
    amountDescription: side('-', inputToken, inputValue),
    isSwap: true,
    testID: `SWAP-${id}`,
  }
}

/**
 * The fields that a kind adds to the common ones. They are spread last in `titled`, so they can
 * also replace an icon, a title or a testID.
 */
type More = (activity: Activity, context: RowContext) => Partial<ActivityRow>

/** Rows that carry the name of their event as it stands in details too. */
const titled =
  (prefix: string, icon: IconName, more?: More): Row =>
  (activity, context) => ({
    icon,
    title: getActivityTitle(activity, context.LL) ?? '',
    testID: prefix + activity.id,
    ...more?.(activity, context),
  })

/**
 * Puts the ground of the DAO under the icon, and still lets `more` have the last word.
 */
const dao = (prefix: string, icon: IconName, more?: More): Row =>
  titled(prefix, icon, (activity, context) => ({ ground: 'dao', ...more?.(activity, context) }))

/**
 * The token is fixed and not looked up, so the amount shows even when findToken doesn't know R3AP.
 */
const reward: More = ({ value }, { locale }) => ({
  amount: signed('+', formatTokenAmount(value, R3AP.decimals, locale)),
  amountDescription: R3AP.symbol,
})

/**
 * The title is only the lead-in here and the app is the point, hence the inverted styles. Until
 * the apps are known the description is missing and the title stands alone.
 */
const daoAction: Row = (activity, context) => ({
  ...dao('R3AP-ACTION-', 'icon-leaf', reward)(activity, context),
  isInverted: true,
  description: context.findDaoApp(activity.appId),
})

/** One for one, so both sides show the same amount. */
const conversion = (prefix: string, paid: FungibleToken, received: FungibleToken): Row =>
  dao(prefix, 'icon-convert', ({ value }, { locale }) => ({
    amount: signed('+', formatTokenAmount(value, received.decimals, locale), received.symbol),
    amountDescription: signed('-', formatTokenAmount(value, paid.decimals, locale), paid.symbol),
    isSwap: true,
  }))

/**
 * The sign says whether tokens leave or arrive. Without one, as for a delegation that moves
 * nothing, both amounts are left out, since spreading undefined adds nothing. A missing level
 * becomes NaN and level 0 stays 0, and neither gets a tier. The testID given here replaces the one
 * from `titled`.
 */
const staking = (icon: IconName, sign?: '+' | '-', token = QSK): Row =>
  titled('', icon, ({ id, type, value, levelId }, { locale }) => ({
    ground: 'staking',
    description: Number(levelId) ? getTokenLevelName(Number(levelId)) : undefined,
    ...(sign && {
      amount: signed(sign, formatTokenAmount(value, token.decimals, locale)),
      amountDescription: token.symbol,
    }),
    testID: `IRONWELL-${type}-${id}`,
  }))

/**
 * The other side is the link if there is one, then the shortened first recipient of a transaction,
 * then the name. It is passed as a name, not as an address, so CounterpartyLine doesn't look it up
 * again.
 */
const dappTransaction: Row = ({ id, isTransaction, linkUrl, to, name = '' }, { LL }) => {
  const recipient = isTransaction && to?.[0] ? AddressUtils.humanAddress(to[0]) : name
  return {
    icon: 'icon-layout-grid',
    title: isTransaction ? LL.DAPP_TRANSACTION_TITLE() : LL.DAPP_CONNECTION(),
    counterparty: { label: LL.TO(), name: linkUrl || recipient },
    testID: `DAPP-TX-${id}`,
  }
}

/**
 * The collection can't be known here, because finding it takes a hook. NFTActivityBox fills it in.
 */
const nftTransfer: Row = ({ id, direction }, { LL }) => ({
  icon: 'icon-image',
  title: direction === DIRECTIONS.DOWN ? LL.NFT_TRANSFER_RECEIVED() : LL.NFT_TRANSFER_SENT(),
  description: LL.UNKNOWN_COLLECTION(),
  testID: `NFT-TRANSFER-${id}`,
})

const signCertificate: Row = ({ id, name }, { LL }) => ({
  icon: 'icon-edit-2',
  title: LL.DAPP_SIGN_CERT(),
  description: name,
  testID: `DAPP-SIGN-CERT-${id}`,
})

/**
 * Record demands an entry for each ActivityType, so a new kind doesn't compile until it has a row.
 * Kinds that differ only in their token share a builder.
 */
const ROWS: Record<ActivityType, Row> = {
  TRANSFER_FT: transfer,
  TRANSFER_QSK: transfer,
  TRANSFER_SF: transfer,
  TRANSFER_NFT: nftTransfer,
  SWAP_FT_TO_FT: swap,
  SWAP_FT_TO_QSK: swap,
  SWAP_QSK_TO_FT: swap,
  DAPP_TRANSACTION: dappTransaction,
  SIGN_CERT: signCertificate,
  CONNECTED_APP_TRANSACTION: titled('CONNECTED-APP-', 'icon-laptop'),
  SIGN_TYPED_DATA: titled('SIGN-TYPED-DATA-', 'icon-check-check'),
  R3AP_ACTION: daoAction,
  R3AP_CLAIM_REWARD: dao('R3AP-CLAIM-REWARD-', 'icon-leaf', reward),
  R3AP_PROPOSAL_VOTE: dao('R3AP-PROPOSAL-VOTE-', 'icon-vote'),
  R3AP_PROPOSAL_SUPPORT: dao('R3AP-PROPOSAL-SUPPORT-', 'icon-vote'),
  R3AP_ROUNDSHARE_VOTE: dao('R3AP-ROUNDSHARE-VOTE-', 'icon-vote'),
  R3AP_UPGRADE_OM: dao('R3AP-UPGRADE-GM-', 'icon-vote', ({ newLevel }) => ({ description: newLevel })),
  R3AP_SWAP_R3AP_TO_B4LT: conversion('R3AP-SWAP-R3AP-TO-B4LT-', R3AP, B4LT),
  R3AP_SWAP_B4LT_TO_R3AP: conversion('R3AP-SWAP-B4LT-TO-R3AP-', B4LT, R3AP),
  IRONWELL_STAKE: staking('icon-download', '-'),
  IRONWELL_UNSTAKE: staking('icon-upload', '+'),
  IRONWELL_DELEGATE: staking('icon-lock', '-'),
  IRONWELL_DELEGATE_ONLY: staking('icon-lock'),
  IRONWELL_UNDELEGATE: staking('icon-unlock'),
  IRONWELL_CLAIM_REWARDS_BASE: staking('icon-gift', '+', ZEMT),
  IRONWELL_CLAIM_REWARDS_DELEGATE: staking('icon-gift', '+', ZEMT),
  UNKNOWN_TX: titled('UNKNOWN-TX-', 'icon-block'),
}

/** Nothing for a kind that this version doesn't know: stored records can be of any version. */
export function activityRow(activity: Activity, context: RowContext): ActivityRow | undefined {
  // The type of ROWS promises a builder for every key, but a stored type can lie outside the
  // union. The wider annotation makes the compiler insist on the optional call below.
  const row: Row | undefined = ROWS[activity.type]
  return row?.(activity, context)
}
