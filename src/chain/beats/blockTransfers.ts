import { z } from 'zod'
import { amountSchema } from '@/chainkit/amount'
import { getTransfersForBlock, ORDER } from '@/constants/endpoints'
import { type Account, ERROR_EVENTS, type NETWORK_TYPE } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { debug } from '@/utils/logger'
import { EventTypeResponse } from '../activities/incomingTransfers'
import { failure, fetchFromEndpoint, type IndexerPage, MAX_PAGE_SIZE, pageOf } from '../indexer'

const transferSchema = z.object({
  /** Usually an `EventTypeResponse`. */
  eventType: z.string(),
  from: z.string(),
  to: z.string(),
  value: amountSchema.nullish(),
  tokenAddress: z.string().nullish(),
  txId: z.string(),
})
export type IndexerTransferEvent = z.infer<typeof transferSchema>

const transfersPage = pageOf(transferSchema)

/** What moved from or to these accounts in one block. */
export async function fetchTransfersForBlock(
  blockNumber: number,
  addresses: string[],
  page: number,
  networkType: NETWORK_TYPE,
): Promise<IndexerPage<IndexerTransferEvent>> {
  debug(ERROR_EVENTS.TOKENS, `Fetching transfers of ${addresses.join()} in block ${blockNumber}`)
  const url = getTransfersForBlock(blockNumber, addresses, page, MAX_PAGE_SIZE, ORDER.DESC, networkType)
  try {
    return await fetchFromEndpoint(url, transfersPage)
  } catch (cause) {
    throw failure('Failed to fetch transfers', cause)
  }
}

export const filterTransferEventsByType = (transfers: IndexerTransferEvent[], type: EventTypeResponse) =>
  transfers.filter(({ eventType }) => eventType === type)

/**
 * Without the coins or tokens that paid the fee of a transaction: they went to whoever paid it on the chain. What was
 * all that the transaction moved stays, since it may be a payment to the same address.
 */
export const withoutFees = (
  transfers: IndexerTransferEvent[],
  gasPayerOf: (txId: string) => string | undefined,
): IndexerTransferEvent[] => {
  const isToPayer = ({ txId, to }: IndexerTransferEvent) =>
    AddressUtils.compareAddresses(gasPayerOf(txId), to)
  const others = new Set(transfers.filter(transfer => !isToPayer(transfer)).map(({ txId }) => txId))
  return transfers.filter(transfer => !(others.has(transfer.txId) && isToPayer(transfer)))
}

/** Without those of collections that the user has hidden. */
export const filterNFTTransferEvents = (
  transfers: IndexerTransferEvent[],
  hiddenCollections: readonly string[],
): IndexerTransferEvent[] =>
  filterTransferEventsByType(transfers, EventTypeResponse.NFT).filter(
    ({ tokenAddress }) =>
      !hiddenCollections.some(hidden => AddressUtils.compareAddresses(hidden, tokenAddress ?? '')),
  )

/** Each address once: the receivers first. */
export const involvedAddresses = (transfers: IndexerTransferEvent[]): string[] => [
  ...new Set([...transfers.map(({ to }) => to), ...transfers.map(({ from }) => from)]),
]

/** The first account that the transfer concerns; one that is on both sides counts as its receiver. */
export function findFirstInvolvedAccount<Own extends Pick<Account, 'address'>>(
  accounts: readonly Own[],
  { from, to }: Pick<IndexerTransferEvent, 'from' | 'to'>,
): { account: Own; isReceiver: boolean } | undefined {
  for (const account of accounts) {
    const isReceiver = AddressUtils.compareAddresses(account.address, to)
    if (isReceiver || AddressUtils.compareAddresses(account.address, from)) return { account, isReceiver }
  }
  return undefined
}
