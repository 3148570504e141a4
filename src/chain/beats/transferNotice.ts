/*
 * Turns one transfer event into a success toast with translated texts and a press handler. The
 * functions share no state and await nothing: reconcileTransfers reads the token or the
 * collection's name first and calls them with the result.
 */
import { detectLocale, i18n } from '@/i18n'
import { showSuccessToast } from '@/platform/toast'
import { type Account, ERROR_EVENTS, type Network } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { BigNutils } from '@/utils/BigNutils'
import { openInExplorer } from '@/utils/openInExplorer'
import { tokenText } from '@/utils/tokenText'
import type { IndexerTransferEvent } from './blockTransfers'

/**
 * In milliseconds, like the one below.
 */
const VISIBLE_TIME = 7000
const NFT_VISIBLE_TIME = 10_000

interface TransferNotice {
  transfer: IndexerTransferEvent
  token: { symbol: string; decimals: number }
  isReceiver: boolean
  network: Network
  /** Of numbers. */
  locale: string
}

/** Tells the user of coins or tokens that came or went; a press opens the explorer. */
export function showTransferNotice({ transfer, token, isReceiver, network, locale }: TransferNotice): void {
  const texts = i18n()[detectLocale()]
  // The event carries smallest units: 2500000 with 6 decimals becomes 2.5.
  const amount = tokenText(BigNutils(transfer.value).toHuman(token.decimals), 2, locale)
  const title = isReceiver
    ? texts.NOTIFICATION_received_token_transfer
    : texts.NOTIFICATION_sent_token_transfer
  showSuccessToast({
    text1: title({ amount, token: token.symbol }),
    textLink: texts.NOTIFICATION_SEE_TRANSACTION_DETAILS_ACTION(),
    // Holds the network of the block, so a later press leads to that network's explorer even if
    // the user has changed to another meanwhile.
    onPress: () => openInExplorer(network, transfer.txId, ERROR_EVENTS.TOKENS),
    visibilityTime: VISIBLE_TIME,
    addresses: { sender: transfer.from, recipient: transfer.to },
  })
}

interface NftNotice {
  transfer: IndexerTransferEvent
  collectionName: string
  /** The own account that received it; none when it was sent. */
  receiver?: Account
  network: Network
  openNfts: (accountAddress: string) => void
}

/** Tells the user of an NFT that came or went. A press shows the new one, or the explorer. */
export function showNftNotice({ transfer, collectionName, receiver, network, openNfts }: NftNotice): void {
  const texts = i18n()[detectLocale()]
  const textLink = texts.NOTIFICATION_SEE_TRANSACTION_DETAILS_ACTION()
  // The caller passes a receiver only if the first own account found in the transfer is on the
  // receiving side. An empty collection name stays empty in the text below, without a lone
  // exclamation mark.
  if (receiver) {
    showSuccessToast({
      text1: texts.NOTIFICATION_INCOMING_NFT_TITLE(),
      text2: texts.NOTIFICATION_INCOMING_NFT_BODY({
        collectionName: collectionName && `${collectionName}!`,
        from: AddressUtils.humanAddress(transfer.from),
        alias: receiver.alias,
      }),
      textLink,
      // Uses the receiving account, which need not be the one on the screen.
      onPress: () => openNfts(receiver.address),
      visibilityTime: NFT_VISIBLE_TIME,
    })
    return
  }
  showSuccessToast({
    text1: texts.NOTIFICATION_OUTGOING_NFT_TITLE(),
    text2: texts.NOTIFICATION_OUTGOING_NFT_BODY({
      collectionName,
      to: AddressUtils.humanAddress(transfer.to),
    }),
    textLink,
    onPress: () => openInExplorer(network, transfer.txId, ERROR_EVENTS.TOKENS),
    visibilityTime: NFT_VISIBLE_TIME,
    addresses: { sender: transfer.from, recipient: transfer.to },
  })
}
