import { toHexNumber } from '@/chainkit/hex'
import { Transaction, type TransactionBody } from '@/chainkit/transaction'
import { type Clause, GasPriceCoefficient } from '@/types'
import { HexUtils } from '@/utils/HexUtils'

export interface TransactionOptions {
  clauses: readonly Clause[]
  /** Of an estimate; the transaction's limit is 0 without one. */
  gas?: { gas: number }
  /** Id of a transaction that must be mined first. */
  dependsOn?: string
  isDelegated: boolean
  gasPriceCoef?: number
  /** Wei as decimal text. They count only when both are given. */
  maxFeePerGas?: string
  maxPriorityFeePerGas?: string
}

/** Blocks after the reference block. */
const EXPIRATION = 100
const DELEGATED = { features: 1 }

const feeFields = (options: TransactionOptions): Partial<TransactionBody> => {
  const { maxFeePerGas, maxPriorityFeePerGas, gasPriceCoef = GasPriceCoefficient.REGULAR } = options
  return maxFeePerGas && maxPriorityFeePerGas
    ? {
        maxFeePerGas: toHexNumber(maxFeePerGas),
        maxPriorityFeePerGas: toHexNumber(maxPriorityFeePerGas),
      }
    : { gasPriceCoef }
}

/** Unsigned, and different at each call: no two transactions share a nonce. */
export function buildTransaction(
  chain: { genesisId: string; headId: string },
  options: TransactionOptions,
): Transaction {
  const { clauses, gas, dependsOn, isDelegated } = options
  return Transaction.of({
    chainTag: Number.parseInt(chain.genesisId.slice(-2), 16),
    blockRef: chain.headId.slice(0, 18),
    expiration: EXPIRATION,
    clauses: clauses.map(({ to, value, data }) => ({ to, value, data })),
    gas: gas?.gas ?? 0,
    dependsOn: dependsOn || null,
    nonce: HexUtils.generateRandom(8),
    ...(isDelegated ? { reserved: DELEGATED } : {}),
    ...feeFields(options),
  })
}
