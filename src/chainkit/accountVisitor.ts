import { type AbiFunctionFragment, type AbiRecord, abi } from './abi'
import type { ClauseOutput, SimulationBody } from './nodeApi'

/** The part of the driver that contract reads need. */
export interface Explainer {
  explain(body: SimulationBody, revision: string): Promise<ClauseOutput[]>
}

export class CallReverted extends Error {
  override readonly name = 'CallReverted'
}

/** Reads contracts at `address` once the gate has given its driver. */
export function newAccountVisitor(ready: Promise<Explainer>, address: string) {
  return {
    address,
    method(fragment: AbiFunctionFragment) {
      const coder = new abi.Function(fragment)
      return {
        /** `decoded` holds the outputs by index, and by name where they have one. */
        async call(...args: unknown[]): Promise<ClauseOutput & { decoded: AbiRecord }> {
          const clause = { to: address, value: '0', data: coder.encode(args) }
          const driver = await ready
          const [output] = await driver.explain({ clauses: [clause] }, 'best')
          if (!output || output.reverted) {
            throw new CallReverted(output?.revertReason || output?.vmError || `${fragment.name} reverted`)
          }
          return { ...output, decoded: coder.decode(output.data) }
        },
      }
    },
  }
}

export type AccountVisitor = ReturnType<typeof newAccountVisitor>
