/*
 * Turns mined transactions into the records that an indexer would serve. The constructor
 * subscribes to the chain, and from then on each block's transactions pass through `record`, which
 * splits their receipts by clause into logs, coin transfers, uniform transfer records and
 * user-facing events. Blocks mined before the subscription are not picked up. `append` adds events
 * from outside to the same list, and both ways derive event ids from the length of that list.
 */
import { NftTransfer } from '../contracts/nft'
import { readTransfer, Transfer } from '../contracts/token'
import type { Chain } from './Chain'
import type { CoinTransfer, EventLog } from './contract'
import type { Block, BlockMeta, MinedTransaction } from './records'

export interface HistoryEvent {
  id: string
  txId: string
  blockId: string
  blockNumber: number
  /** Seconds. */
  blockTimestamp: number
  eventName: string
  origin: string
  gasPayer: string
  reverted: boolean
  from?: string
  to?: string
  value?: string
  contractAddress?: string
  tokenId?: string
  [field: string]: unknown
}

export interface TransferRecord {
  id: string
  eventType: 'QSK' | 'FUNGIBLE_TOKEN' | 'NFT'
  txId: string
  blockId: string
  blockNumber: number
  blockTimestamp: number
  from: string
  to: string
  /**
   * Decimal text; an NFT always counts as `1`.
   */
  value: string
  tokenAddress: string
  tokenId?: string
}

type Located<T> = T & { meta: BlockMeta & { txID: string; txOrigin: string; clauseIndex: number } }

const EVENT_NAMES = { QSK: 'TRANSFER_QSK', FUNGIBLE_TOKEN: 'TRANSFER_FT', NFT: 'TRANSFER_NFT' } as const
const COIN = '0x0000000000000000000000000000000000000000'

/** What an indexer keeps of a chain, oldest first, filled in as blocks come. */
export class History {
  /**
   * Ids contain the position in this list, so removing entries could make a later id repeat an
   * earlier one.
   */
  readonly events: HistoryEvent[] = []
  readonly transfers: TransferRecord[] = []
  readonly logs: Located<EventLog>[] = []
  readonly coinTransfers: Located<CoinTransfer>[] = []

  constructor(chain: Chain) {
    chain.onBlock((_, transactions) => {
      for (const transaction of transactions) this.record(transaction)
    })
  }

  /** An event that no contract of this network makes, such as a vote or a stake. */
  append(block: Block, event: Partial<HistoryEvent> & Pick<HistoryEvent, 'eventName'>): HistoryEvent {
    // An event tied to no transaction borrows the block's id. The given fields are spread last, so
    // they win over every default below, even `id`.
    const txId = event.txId ?? block.id
    const entry: HistoryEvent = {
      id: `${txId}-${this.events.length}`,
      txId,
      blockId: block.id,
      blockNumber: block.number,
      blockTimestamp: block.timestamp,
      origin: event.from ?? COIN,
      gasPayer: event.from ?? COIN,
      reverted: false,
      ...event,
    }
    this.events.push(entry)
    return entry
  }

  private record(transaction: MinedTransaction): void {
    const { receipt, origin, interpretations } = transaction
    // Compared at the end to see whether any clause or the revert handling gave an event; if not,
    // `UNKNOWN_TX` stands in, so each transaction leaves at least one.
    const before = this.events.length
    // Empty for a reverted transaction, so its logs, transfers and interpretations are not
    // recorded.
    for (const [clauseIndex, output] of receipt.outputs.entries()) {
      const meta = { ...receipt.meta, clauseIndex }
      this.logs.push(...output.events.map(event => ({ ...event, meta })))
      this.coinTransfers.push(...output.transfers.map(transfer => ({ ...transfer, meta })))
      const transfers = transfersOf(output, transaction, clauseIndex)
      this.transfers.push(...transfers)

      const meanings = interpretations[clauseIndex] ?? []
      // `from` comes first so that a meaning with its own `from` replaces the sender.
      for (const meaning of meanings) this.add(transaction, { from: origin, ...meaning })
      // A conversion moves tokens too, but the user sees one event, not four.
      if (meanings.length === 0) for (const transfer of transfers) this.addTransfer(transaction, transfer)
    }
    if (receipt.reverted) this.addIntended(transaction)
    if (this.events.length === before) {
      this.add(transaction, { eventName: 'UNKNOWN_TX', from: origin, ...target(transaction) })
    }
  }

  /** A reverted transaction moved nothing, but its sender still sees what it was meant to move. */
  private addIntended(transaction: MinedTransaction): void {
    const [clause, ...others] = transaction.body.clauses
    // With several clauses or a deployment there is no single transfer to show, and `record` falls
    // back to `UNKNOWN_TX`.
    if (!clause?.to || others.length) return
    const from = transaction.origin
    if (clause.data === '0x') {
      const value = BigInt(clause.value).toString()
      this.add(transaction, { eventName: EVENT_NAMES.QSK, from, to: clause.to, value })
      return
    }
    const transfer = readTransfer(clause.data)
    if (!transfer) return
    this.add(transaction, {
      eventName: EVENT_NAMES.FUNGIBLE_TOKEN,
      from,
      to: transfer.to,
      value: transfer.amount.toString(),
      contractAddress: clause.to,
    })
  }

  /**
   * An NFT is told by its `tokenId` and the others by `value`; coins have no contract to name.
   */
  private addTransfer(transaction: MinedTransaction, transfer: TransferRecord): void {
    const { eventType, from, to, value, tokenAddress, tokenId } = transfer
    this.add(transaction, {
      eventName: EVENT_NAMES[eventType],
      from,
      to,
      ...(eventType === 'NFT' ? { tokenId } : { value }),
      ...(eventType === 'QSK' ? {} : { contractAddress: tokenAddress }),
    })
  }

  private add(transaction: MinedTransaction, event: { eventName: string; [field: string]: unknown }): void {
    const { id, origin, receipt } = transaction
    this.events.push({
      id: `${id}-${this.events.length}`,
      txId: id,
      blockId: receipt.meta.blockID,
      blockNumber: receipt.meta.blockNumber,
      blockTimestamp: receipt.meta.blockTimestamp,
      origin,
      gasPayer: receipt.gasPayer,
      reverted: receipt.reverted,
      ...event,
    })
  }
}

const target = ({ body }: MinedTransaction) => (body.clauses[0]?.to ? { to: body.clauses[0].to } : {})

type MovedAsset = Pick<TransferRecord, 'eventType' | 'from' | 'to' | 'value' | 'tokenAddress' | 'tokenId'>

function transfersOf(
  output: { events: EventLog[]; transfers: CoinTransfer[] },
  { id, receipt }: MinedTransaction,
  clauseIndex: number,
): TransferRecord[] {
  const { blockID, blockNumber, blockTimestamp } = receipt.meta
  const common = { txId: id, blockId: blockID, blockNumber, blockTimestamp }
  // Amounts arrive in hexadecimal and are kept in decimal: `0x3e8` becomes `1000`.
  const coins = output.transfers.map(
    ({ sender, recipient, amount }): MovedAsset => ({
      eventType: 'QSK',
      from: sender,
      to: recipient,
      value: BigInt(amount).toString(),
      tokenAddress: COIN,
    }),
  )
  const tokens = output.events.flatMap((event): MovedAsset[] => {
    if (event.topics[0] !== Transfer.topic) return []
    // Both kinds of token share the event's name; only an NFT's third value is indexed.
    const isNft = event.topics.length === 4
    // Indexed values sit in the topics and the rest in the data, so decoding with the wrong one of
    // the two declarations would fail or misread.
    const [from, to, third] = (isNft ? NftTransfer : Transfer).decode(event)
    // ethers returns checksummed, mixed-case addresses, which a plain text comparison with
    // lower-case ones would miss.
    const parties = {
      from: String(from).toLowerCase(),
      to: String(to).toLowerCase(),
      tokenAddress: event.address,
    }
    return isNft
      ? [{ eventType: 'NFT', ...parties, value: '1', tokenId: String(third) }]
      : [{ eventType: 'FUNGIBLE_TOKEN', ...parties, value: String(third) }]
  })
  // Coins and tokens share one count within a clause: a coin transfer and a token transfer in
  // clause 2 end in `-2-0` and `-2-1`.
  return [...coins, ...tokens].map((transfer, index) => ({
    id: `${id}-${clauseIndex}-${index}`,
    ...common,
    ...transfer,
  }))
}
