import { abis } from '@/constants/abis'
import { QSK } from '@/constants/tokens'
import {
  ClauseType,
  type InterpretedClause,
  type ReceiptEvent,
  type SwapAmounts,
  type SwapEvent,
  type TransactionReceipt,
} from '@/types'
import { decodeEvent } from './decode'
import { SWAP_EVENT_SIG } from './signatures'
import { isSwapClause, isSwapTransaction } from './swapClauses'

type Log = Pick<ReceiptEvent, 'data' | 'topics'>

export function decodeSwapEvent(event: Log): SwapEvent | null {
  if (!event.topics[0]?.startsWith(SWAP_EVENT_SIG)) return null
  const decoded = decodeEvent(event, abis.UniswapPairV2.SwapEvent)
  return (
    decoded && {
      sender: String(decoded.sender),
      amount0In: String(decoded.amount0In),
      amount1In: String(decoded.amount1In),
      amount0Out: String(decoded.amount0Out),
      amount1Out: String(decoded.amount1Out),
      to: String(decoded.to),
    }
  )
}

export const findAndDecodeSwapEvents = (events: readonly Log[]): SwapEvent[] =>
  events.map(decodeSwapEvent).filter(event => event !== null)

/** A pair swaps one way only, so one amount of each side is "0". */
export const extractEventAmounts = ({ amount0In, amount1In, amount0Out, amount1Out }: SwapEvent) => ({
  paidAmount: amount0In === '0' ? amount1In : amount0In,
  receivedAmount: amount0Out === '0' ? amount1Out : amount0Out,
})

export function validateSwapEvents(events: readonly SwapEvent[], count: number): void {
  if (events.length < count) throw new Error(`Invalid swap event count, expected ${count}`)
}

/** What the one swap among the clauses really paid and received. */
export function decodeSwapTransferAmounts(
  clauses: readonly InterpretedClause[],
  receipt: Partial<Pick<TransactionReceipt, 'outputs'>>,
): SwapAmounts {
  const swap = clauses.find(isSwapClause)
  if (!swap || !isSwapTransaction(clauses)) throw new Error('Transaction is not a swap transaction')
  if (!receipt.outputs) throw new Error('Could not find transaction outputs')
  const events = findAndDecodeSwapEvents(receipt.outputs.flatMap(output => output.events))
  if (events.length === 0) throw new Error('Could not find or decode swap events')
  const path = swap.path ?? []
  if (path.length < 2) throw new Error('Invalid swap clause path')
  validateSwapEvents(events, 1)

  const paysCoin = swap.type === ClauseType.SWAP_QSK_FOR_TOKENS
  const getsCoin = swap.type === ClauseType.SWAP_TOKENS_FOR_QSK
  return {
    paidAmount: extractEventAmounts(events[0]).paidAmount,
    paidTokenAddress: paysCoin ? QSK.address : path[0],
    receivedAmount: extractEventAmounts(lastEvent(swap, path, events)).receivedAmount,
    receivedTokenAddress: getsCoin ? QSK.address : path[path.length - 1],
  }
}

/** Each step of the path is a swap of its own, and only the last one pays out what the user gets. */
function lastEvent(swap: InterpretedClause, path: string[], events: SwapEvent[]): SwapEvent {
  const steps = path.length - 1
  if (steps > 1 && events.length >= steps) return events[steps - 1]
  return swap.type === ClauseType.SWAP_TOKENS_FOR_TOKENS && events.length === 2 ? events[1] : events[0]
}
