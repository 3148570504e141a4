import { EventFragment, FunctionFragment, Interface } from 'ethers'
import type { State } from './State'

export interface EventLog {
  address: string
  topics: string[]
  data: string
}

export interface CoinTransfer {
  sender: string
  recipient: string
  amount: string
}

/** What an indexer would make of a call that is more than a transfer. */
export interface Interpretation {
  eventName: string
  [field: string]: unknown
}

export interface Call {
  state: State
  /** The contract's own address, lower-case like the caller's. */
  address: string
  caller: string
  emit(log: EventLog): void
  interpret(meaning: Interpretation): void
}

/** Ends the clause and is told to the wallet as the reason. */
export class Revert extends Error {}

/** Parameters are as the function's declaration says: addresses and texts, amounts as bigint. */
// biome-ignore lint/suspicious/noExplicitAny: the declaration beside each handler fixes the types
type Handler = (call: Call, ...parameters: any[]) => unknown

export interface Contract {
  /** Gas of the call before it runs; unknown calls cost as much as a reading one. */
  cost(data: string): number
  knows(data: string): boolean
  run(call: Call, data: string): string
}

const READING_GAS = 2_500
const WRITING_GAS = 30_000

/**
 * A contract as a table from function declarations to what they do. The coding is an independent
 * library's on purpose: the wallet's own coder is what gets tested against this network.
 */
export function defineContract(functions: Record<string, Handler>): Contract {
  const abi = new Interface(Object.keys(functions).map(declaration => `function ${declaration}`))
  const handlers = new Map(
    Object.entries(functions).map(([declaration, handler]) => [
      FunctionFragment.from(`function ${declaration}`).selector,
      handler,
    ]),
  )
  const find = (data: string) => (data.length >= 10 ? abi.getFunction(data.slice(0, 10)) : null)

  return {
    knows: data => find(data) !== null,
    cost: data => (find(data)?.stateMutability === 'nonpayable' ? WRITING_GAS : READING_GAS),
    run(call, data) {
      const fragment = find(data)
      const handler = fragment && handlers.get(fragment.selector)
      if (!handler) throw new Revert('')
      const result = handler(call, ...decode(abi, fragment, data))
      if (fragment.outputs.length === 0) return '0x'
      return abi.encodeFunctionResult(fragment, fragment.outputs.length === 1 ? [result] : asList(result))
    },
  }
}

function decode(abi: Interface, fragment: FunctionFragment, data: string): unknown[] {
  try {
    return abi
      .decodeFunctionData(fragment, data)
      .toArray(true)
      .map(value => (isAddress(value) ? value.toLowerCase() : value))
  } catch {
    throw new Revert('')
  }
}

const isAddress = (value: unknown): value is string =>
  typeof value === 'string' && /^0x[0-9a-f]{40}$/i.test(value)

const asList = (value: unknown): unknown[] => (Array.isArray(value) ? value : [value])

/** An event by its declaration, ready to be emitted by a contract. */
export function defineEvent(declaration: string) {
  const fragment = EventFragment.from(`event ${declaration}`)
  const abi = new Interface([fragment])
  return {
    topic: fragment.topicHash,
    emit(call: Call, ...values: unknown[]): void {
      call.emit({ address: call.address, ...abi.encodeEventLog(fragment, values) })
    },
    decode: ({ data, topics }: EventLog) => abi.decodeEventLog(fragment, data, topics),
  }
}
