/*
 * Prepares a simulation of clauses step by step and runs it on the node. The clauses are checked
 * and normalised on creation; the setters check their argument, write it into one shared request
 * body and return the same explainer for chaining. Nothing is sent before execute, which waits for
 * the driver and adds the reason to outputs that reverted.
 */
import type { ClauseOutput, SimulationBody } from '@/chainkit/nodeApi'
import type { Driver } from '@/chainkit/nodeDriver'
import { validators } from '@/chainkit/validators'
import { decodeRevertReason } from './decodeRevertReason'

const { address, bigInt, bytes, list, nullable, optional, record, test, uint64 } = validators

const clausesSchema = list(record({ to: nullable(address), value: bigInt, data: optional(bytes) }))

export interface ExplainedClause {
  to: string | null
  value: string | number | bigint
  data?: string
}

/** Runs clauses on the node without sending them. */
export function newExplainer(ready: Promise<Pick<Driver, 'head' | 'explain'>>, clauses: ExplainedClause[]) {
  // Bad clauses throw here, before any request. A value of '0xff' is sent as '255', a missing data
  // as '0x', and a missing to as null.
  const body: SimulationBody = {
    clauses: test(clauses, clausesSchema, 'arg0').map(({ to, value, data = '0x' }) => ({
      to: to?.toLowerCase() ?? null,
      value: BigInt(value).toString(),
      data: data.toLowerCase(),
    })),
  }
  // Addresses given to cache travel beside the body, not in it, and stay undefined unless cache is
  // called.
  let hints: string[] | undefined
  const readAddress = (text: string) => test(text, address, 'arg0').toLowerCase()

  const explainer = {
    caller(text: string) {
      body.caller = readAddress(text)
      return explainer
    },
    gas(amount: number) {
      body.gas = test(amount, uint64, 'arg0')
      return explainer
    },
    gasPrice(price: string | number | bigint) {
      // Unlike the value of a clause, the price keeps its notation: '0xFF' becomes '0xff', not
      // '255'.
      body.gasPrice = String(test(price, bigInt, 'arg0')).toLowerCase()
      return explainer
    },
    gasPayer(text: string) {
      body.gasPayer = readAddress(text)
      return explainer
    },
    cache(addresses: string[]) {
      hints = test(addresses, list(address), 'arg0').map(text => text.toLowerCase())
      return explainer
    },
    /** One output for each clause that was run; those that reverted say why. */
    async execute(): Promise<ClauseOutput[]> {
      // The head is read only after the wait, so the clauses run on the block that is newest at
      // that moment, not at creation.
      const driver = await ready
      const outputs = await driver.explain(body, driver.head.id, hints)
      return outputs.map(output =>
        output.reverted ? { ...output, revertReason: decodeRevertReason(output.data) } : output,
      )
    },
  }
  return explainer
}
