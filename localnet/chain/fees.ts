import type { TransactionBody } from '@/chainkit/transaction'

/** Wei of the gas token for one unit of gas: the legacy price, and the floor of the base fee. */
export const BASE_GAS_PRICE = 10n ** 13n

export const STANDARD_PRIORITY_FEE = BASE_GAS_PRICE / 20n

const MAX_COEFFICIENT = 255n

const legacyPrice = ({ gasPriceCoef = 0 }: TransactionBody) =>
  BASE_GAS_PRICE + (BASE_GAS_PRICE * BigInt(gasPriceCoef)) / MAX_COEFFICIENT

export const isDynamic = (body: TransactionBody) => body.maxFeePerGas !== undefined

/** The most that one unit of gas may cost the payer: this much is held back before execution. */
export const highestPrice = (body: TransactionBody): bigint =>
  isDynamic(body) ? BigInt(body.maxFeePerGas ?? 0) : legacyPrice(body)

/** What one unit of gas does cost in a block with this base fee (none before the fork). */
export function chargedPrice(body: TransactionBody, baseFee: bigint | undefined): bigint {
  if (!isDynamic(body)) return legacyPrice(body)
  const price = (baseFee ?? 0n) + BigInt(body.maxPriorityFeePerGas ?? 0)
  const highest = highestPrice(body)
  return price < highest ? price : highest
}
