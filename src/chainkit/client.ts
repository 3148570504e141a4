/*
 * Reads one node over HTTP: blocks, fees, receipts and contract functions. Every reply passes
 * through a zod schema before callers see it, so a malformed one throws. Contract calls start in
 * contracts.load, which builds clauses that carry their own decoder. A single read and a batch
 * both run through simulate but report trouble differently: the read throws CallReverted, while
 * the batch turns a revert or an undecodable answer into a failed entry.
 */
import { z } from 'zod'
import { type AbiFunctionFragment, type AbiRaw, abi } from './abi'
import { CallReverted } from './accountVisitor'
import {
  blockSchema,
  type ClauseOutput,
  feeHistorySchema,
  type NodeBlock,
  type NodeReceipt,
  nodePaths,
  outputSchema,
  priorityFeeSchema,
  receiptSchema,
} from './nodeApi'
import { SimpleNet } from './simpleNet'
import { orAborted, sleep } from './wait'

/** A call of one contract function, which knows how to read its answer. */
export interface ContractClause {
  to: string
  value: string
  data: string
  decode: (data: string) => AbiRaw[]
}

/**
 * On success array is set, otherwise errorMessage; toResult never fills both.
 */
export interface ClauseResult {
  success: boolean
  result: { array?: AbiRaw[]; errorMessage?: string }
}

/** No receipt came in time. */
export class PollError extends Error {
  override readonly name = 'PollError'
}

export class MorvekClient {
  private constructor(private readonly net: SimpleNet) {}

  /**
   * Passing a SimpleNet lets several users share one connection object; a string gets a new one.
   */
  static at(node: string | SimpleNet): MorvekClient {
    return new MorvekClient(typeof node === 'string' ? new SimpleNet(node) : node)
  }

  readonly blocks = {
    getBlockCompressed: async (revision: string | number): Promise<NodeBlock | null> =>
      blockSchema.nullable().parse(await this.net.http('GET', nodePaths.block(revision))),
  }

  readonly gas = {
    getMaxPriorityFeePerGas: async (): Promise<string> =>
      priorityFeeSchema.parse(await this.net.http('GET', nodePaths.priorityFee)).maxPriorityFeePerGas,

    getFeeHistory: async (options: {
      blockCount: number
      newestBlock: string | number
      rewardPercentiles?: number[]
    }): Promise<{ baseFeePerGas: string[]; reward?: string[][] }> => {
      const { blockCount, newestBlock, rewardPercentiles = [] } = options
      // The percentiles travel as one comma-separated text, [20, 40, 75] as "20,40,75", and the
      // parameter is left out when there are none.
      const query = {
        blockCount: String(blockCount),
        newestBlock: String(newestBlock),
        ...(rewardPercentiles.length ? { rewardPercentiles: rewardPercentiles.join(',') } : {}),
      }
      const answer = await this.net.http('GET', nodePaths.feeHistory, { query })
      // The schema lets reward be null or missing. Taking it out first means the result has no
      // such key in either case, as the return type promises.
      const { reward, ...history } = feeHistorySchema.parse(answer)
      return reward ? { ...history, reward } : history
    },
  }

  readonly transactions = {
    /** Null until the transaction is in a block. */
    getReceipt: async (id: string, signal?: AbortSignal): Promise<NodeReceipt | null> =>
      receiptSchema.nullable().parse(await this.net.http('GET', nodePaths.receipt(id), { signal })),

    /** Lost requests only cost time: the transaction may be in a block all the same. */
    waitForTransaction: async (
      id: string,
      { intervalMs = 3000, timeoutMs = 50_000 }: { intervalMs?: number; timeoutMs?: number } = {},
    ): Promise<NodeReceipt> => {
      // One controller bounds the whole wait: when the timer fires it ends the request or the
      // pause of the moment, and the loop then falls through to PollError. With the defaults,
      // requests start at 0, 3, 6 ... 48 seconds at best, so about 17 fit.
      const abort = new AbortController()
      const { signal } = abort
      const timer = setTimeout(() => abort.abort(), timeoutMs)
      try {
        while (!signal.aborted) {
          // Any failed request becomes null, the same as "not in a block yet", and is tried again.
          // Parsing stays outside the catch, so a reply of the wrong shape ends the wait at once.
          const answer = await orAborted(
            this.net.http('GET', nodePaths.receipt(id), { signal }),
            signal,
          ).catch(() => null)
          const receipt = receiptSchema.nullable().parse(answer)
          if (receipt) return receipt
          await sleep(intervalMs, signal)
        }
      } finally {
        clearTimeout(timer)
      }
      throw new PollError(`No receipt within ${timeoutMs} ms`)
    },

    /** One result per clause, in order; clauses behind one that reverts are not run by the node. */
    executeMultipleClausesCall: async (clauses: ContractClause[]): Promise<ClauseResult[]> => {
      if (clauses.length === 0) return []
      const outputs = await this.simulate(clauses)
      // Goes over the clauses, not the outputs, because the node may send fewer. If the second of
      // three reverts, two outputs come back and the third clause finds undefined, which becomes
      // "not executed".
      return clauses.map(({ decode }, i) => toResult(outputs[i], decode))
    },
  }

  readonly contracts = {
    load: (address: string, functions: readonly AbiFunctionFragment[]) => {
      // Keyed by bare function name: of two overloads in the list, the later one replaces the
      // earlier.
      const clause: Record<string, (...args: unknown[]) => ContractClause> = {}
      const read: Record<string, (...args: unknown[]) => Promise<AbiRaw[]>> = {}
      for (const fragment of functions) {
        const coder = new abi.Function(fragment)
        const make = (...args: unknown[]): ContractClause => ({
          to: address,
          value: '0x0',
          data: coder.encode(args),
          decode: data => coder.decodeRaw(data),
        })
        clause[fragment.name] = make
        read[fragment.name] = async (...args) => {
          const call = make(...args)
          const [output] = await this.simulate([call])
          // Has to come before decoding, as the data of a reverted call isn't the function's
          // return value.
          if (!output || output.reverted) throw new CallReverted(reasonOf(output))
          return call.decode(output.data)
        }
      }
      return { address, clause, read }
    },
  }

  private async simulate(clauses: ContractClause[]): Promise<ClauseOutput[]> {
    // Copies just the fields the node needs; decode stays behind for the answer.
    const body = { clauses: clauses.map(({ to, value, data }) => ({ to, value, data })) }
    const answer = await this.net.http('POST', nodePaths.simulation, { body, query: { revision: 'best' } })
    return z.array(outputSchema).parse(answer)
  }
}

const reasonOf = (output: ClauseOutput | undefined): string =>
  output ? output.revertReason || output.vmError || 'execution reverted' : 'not executed'

function toResult(output: ClauseOutput | undefined, decode: ContractClause['decode']): ClauseResult {
  if (!output || output.reverted) return { success: false, result: { errorMessage: reasonOf(output) } }
  // Caught here so that one undecodable answer doesn't reject the results of the other clauses.
  try {
    return { success: true, result: { array: decode(output.data) } }
  } catch (error) {
    return {
      success: false,
      result: { errorMessage: error instanceof Error ? error.message : 'undecodable' },
    }
  }
}
