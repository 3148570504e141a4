/*
 * Recognises transfers of the coin, of tokens and of NFTs in transaction clauses by their call
 * data, and reads their parties and amounts. The clause tests look at the start of the data only;
 * the decoders hand the arguments to `decodeArguments` and pass its null on. Receipts take another
 * path, where the number of topics decides which event is decoded. Amounts and ids leave here as
 * text, so large integers lose no digits.
 */
import { abis } from '@/constants/abis'
import { QSK } from '@/constants/tokens'
import type { Clause, ReceiptEvent } from '@/types'
import { BigNutils } from '@/utils/BigNutils'
import { decodeArguments, decodeEvent } from './decode'
import { NFT_TRANSFER_SIG, TRANSFER_EVENT_SIG, TRANSFER_SIG } from './signatures'

export interface TokenTransfer {
  to: string
  amount: string
}

export interface NftTransfer {
  from: string
  to: string
  tokenId: string
}

export interface FungibleTransferEvent {
  from: string
  to: string
  value: string
}

/**
 * Absent data does not count as '0x', and a clause that moves nothing is no coin transfer either.
 */
export const isQSKtransferClause = ({ data, value }: Clause): boolean =>
  data === '0x' && BigNutils(value).isBiggerThan(0)

// Clauses from dApps can lack their data.
export const isTokenTransferClause = ({ data }: Clause): boolean => !!data?.startsWith(TRANSFER_SIG)
export const isNFTTransferClause = ({ data }: Clause): boolean => !!data?.startsWith(NFT_TRANSFER_SIG)

export function decodeTokenTransferClause(clause: Clause): TokenTransfer | null {
  const decoded = decodeArguments(clause, abis.QXP180.transfer.inputs, TRANSFER_SIG)
  return decoded && { to: String(decoded.to), amount: String(decoded.amount) }
}

export function decodeNonFungibleTokenTransferClause(clause: Clause): NftTransfer | null {
  const decoded = decodeArguments(clause, abis.QXP181.transferFrom.inputs, NFT_TRANSFER_SIG)
  return decoded && { from: String(decoded.from), to: String(decoded.to), tokenId: String(decoded.tokenId) }
}

/** The coin's address, or the contract of the token or NFT that is transferred. */
export function getContractAddressFromClause(clause: Clause): string | undefined {
  if (isQSKtransferClause(clause)) return QSK.address
  // Lower case lets the address be compared as plain text; a clause without `to` gives undefined.
  if (isTokenTransferClause(clause) || isNFTTransferClause(clause)) return clause.to?.toLowerCase()
  return undefined
}

/** In base units, as decimal text. */
export function getAmountFromClause(clause: Clause): string | undefined {
  if (isQSKtransferClause(clause)) return BigNutils(clause.value).toString
  return decodeTokenTransferClause(clause)?.amount
}

/** Both kinds of transfer have the same topic 0; only an NFT's id is a topic itself. */
export function decodeTransferEvent(
  event: Pick<ReceiptEvent, 'data' | 'topics'>,
): NftTransfer | FungibleTransferEvent | null {
  const { topics } = event
  // An event without topics ends here too, as the missing first topic is undefined.
  if (!topics[0]?.toLowerCase().startsWith(TRANSFER_EVENT_SIG)) return null
  // Topic 0, sender, recipient and id make four. With a token the amount lies in the data, which
  // leaves three.
  if (topics.length === 4) {
    const decoded = decodeEvent(event, abis.QXP181.TransferEvent)
    return decoded && { from: String(decoded.from), to: String(decoded.to), tokenId: String(decoded.tokenId) }
  }
  if (topics.length !== 3) return null
  const decoded = decodeEvent(event, abis.QXP180.TransferEvent)
  return decoded && { from: String(decoded.from), to: String(decoded.to), value: String(decoded.value) }
}
