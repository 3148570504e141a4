import type { MorvekClient } from '@/chainkit/client'
import { toBigInt } from '@/chainkit/hex'
import { GasPriceCoefficient } from '@/types'
import { BigNumberUtils, BigNutils, type Numeric } from '@/utils/BigNutils'
import { type FeeOptions, forEachSpeed, protect, type TxOptions } from './FeeOption'

export interface FeeHistory {
  /** Hexadecimal wei per unit of gas, oldest block first. */
  baseFeePerGas: string[]
  /** For each block the tips at `REWARD_PERCENTILES`. */
  reward?: string[][]
}

export interface FeeData {
  maxPriorityFee: string
  feeHistory: FeeHistory
}

const HISTORY_BLOCKS = 8
const REWARD_PERCENTILES = [20, 40, 75]

/** `column` is the speed's percentile. The base fee may rise before the transaction is mined. */
const SPEEDS: Record<GasPriceCoefficient, { column: number; baseFeeMultiplier: string }> = {
  [GasPriceCoefficient.REGULAR]: { column: 0, baseFeeMultiplier: '1.02' },
  [GasPriceCoefficient.MEDIUM]: { column: 1, baseFeeMultiplier: '1.03' },
  [GasPriceCoefficient.HIGH]: { column: 2, baseFeeMultiplier: '1.046' },
}

export async function getFees(client: Pick<MorvekClient, 'gas'>): Promise<FeeData> {
  const [maxPriorityFee, feeHistory] = await Promise.all([
    client.gas.getMaxPriorityFeePerGas(),
    client.gas.getFeeHistory({
      blockCount: HISTORY_BLOCKS,
      newestBlock: 'best',
      rewardPercentiles: REWARD_PERCENTILES,
    }),
  ])
  return { maxPriorityFee, feeHistory }
}

/** One speed's tip: that of the newest block, unless so few paid tips there that it tells nothing. */
function tipAt(rewards: string[][], column: number): BigNumberUtils {
  const newest = rewards.at(-1) ?? []
  const isTelling = new Set(newest.map(tip => BigNutils(tip).toString)).size === REWARD_PERCENTILES.length
  return isTelling
    ? BigNutils(newest[column])
    : BigNumberUtils.average(rewards.map(row => row[column])).decimals(0)
}

/** For one unit of gas. Nothing when the node gives no tips. */
export function calculateFeeHistory(
  { baseFeePerGas, reward }: FeeHistory,
  maxPriorityFee: Numeric,
): FeeOptions | undefined {
  const baseFee = baseFeePerGas.at(-1)
  if (!reward?.length || baseFee === undefined) return undefined
  return forEachSpeed(speed => {
    const { column, baseFeeMultiplier } = SPEEDS[speed]
    const priorityFee = BigNumberUtils.min(tipAt(reward, column), maxPriorityFee)
    return {
      estimatedFee: BigNutils(baseFee).plus(priorityFee),
      maxFee: BigNutils(baseFee).times(baseFeeMultiplier).decimals(0).plus(priorityFee),
      priorityFee,
    }
  })
}

export const pelagonTxOptions = (perGas: FeeOptions): TxOptions =>
  forEachSpeed(speed => ({
    maxFeePerGas: perGas[speed].maxFee.toString,
    maxPriorityFeePerGas: perGas[speed].priorityFee.toString,
  }))

export const forWholeTransaction = (perGas: FeeOptions, gas: number): FeeOptions =>
  protect(
    forEachSpeed(speed => ({
      estimatedFee: perGas[speed].estimatedFee.clone().times(gas),
      maxFee: perGas[speed].maxFee.clone().times(gas),
      priorityFee: perGas[speed].priorityFee.clone().times(gas),
    })),
  )

/** Whether `to` lies more than so many percent above `from`. */
const risesBy = (percent: bigint, from: bigint, to: bigint): boolean => (to - from) * 100n > percent * from

/** More than 5 percent above the fourth-oldest block. A shorter history tells no trend. */
export function isBaseFeeRampingUp({ baseFeePerGas }: FeeHistory): boolean {
  const fees = baseFeePerGas.map(toBigInt)
  const [from, to] = [fees[3], fees.at(-1)]
  return from !== undefined && to !== undefined && risesBy(5n, from, to)
}

/** Whether a higher speed would gain anything: not while the base fee is flat, or falls after a peak. */
export function isSpeedChangeUseful(history: FeeHistory): boolean {
  if (isBaseFeeRampingUp(history)) return true
  const fees = history.baseFeePerGas.map(toBigInt)
  const sorted = (values: bigint[]) => [...values].sort((a, b) => (a < b ? -1 : 1))
  const [lowest] = sorted(fees)
  const highest = sorted(fees).at(-1)
  if (lowest === undefined || highest === undefined) return false
  if (highest === lowest || (highest - lowest) * 100n < lowest) return false
  const peak = fees.lastIndexOf(highest)
  if (peak >= 5) return risesBy(5n, fees[peak - 4], highest)
  const [lowestSince = highest] = sorted(fees.slice(peak + 1))
  return !risesBy(2n, lowestSince, highest)
}
