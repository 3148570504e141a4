import { z } from 'zod'
import { requestJson } from '@/chain/http'
import { Transaction } from '@/chainkit/transaction'
import { ZEMT } from '@/constants/tokens'
import { type Clause, GasPriceCoefficient, type TokenWithBalance } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { type BigNumberUtils, BigNutils, type Numeric } from '@/utils/BigNutils'
import { SemanticVersionUtils } from '@/utils/SemanticVersionUtils'
import { getAmountFromClause, isTokenTransferClause } from '@/utils/TransactionUtils/transfers'
import { readNodeVersion } from './readNodeVersion'

/** Clauses of dApps may lack what a plain call doesn't need. */
export type PartialClause = Pick<Clause, 'to'> & Partial<Clause>

export interface EstimateGasResult {
  caller: string
  /** The gas limit to use. */
  gas: number
  reverted: boolean
  revertReason: string
  vmError: string
  /** Wei for one unit of gas under the legacy scheme, as decimal text. */
  baseGasPrice: string
}

export interface FeeByCoefficient {
  /** In ZEMT, with two decimals. */
  gasFee: string
  /** In wei. */
  gasRaw: BigNumberUtils
}

interface GasPricing {
  gas: number
  baseGasPrice: string
  gasPriceCoefficient?: number
}

const BASE_GAS_PRICE = '10000000000000'
const HIGHEST_COEFFICIENT = 255
const SIMULATION_GAS = 20_000_000
/** Execution at the moment of mining may cost a little more than in the simulation. */
const MARGIN = 15_000
/** The first node version that can simulate on top of the newest block. */
const SIMULATES_NEXT = '2.1.3'

const text = z
  .string()
  .nullish()
  .transform(value => value ?? '')

const outputsSchema = z.array(
  z.object({ gasUsed: z.number().nonnegative(), reverted: z.boolean(), revertReason: text, vmError: text }),
)

const intrinsicGasOf = (clauses: readonly PartialClause[]): number =>
  Transaction.intrinsicGas(clauses.map(({ to, value = '0x0', data = '0x' }) => ({ to, value, data })))

/** A `gas` above zero is kept as the limit, whatever the simulation used. */
async function estimateGas(
  nodeUrl: string,
  clauses: readonly PartialClause[],
  gas: number,
  caller: string,
  gasPayer: string,
): Promise<EstimateGasResult> {
  const intrinsicGas = intrinsicGasOf(clauses)
  const version = await readNodeVersion(nodeUrl)
  const revision = version && SemanticVersionUtils.moreThanOrEqual(version, SIMULATES_NEXT) ? 'next' : 'best'
  const data = { clauses, caller, gas: gas ? Math.max(gas - intrinsicGas, 1) : SIMULATION_GAS, gasPayer }
  const url = `${nodeUrl}/accounts/*?revision=${revision}`
  const outputs = await requestJson(url, outputsSchema, { method: 'POST', data })

  const used = outputs.reduce((total, { gasUsed }) => total + gasUsed, 0)
  const last = outputs.at(-1)
  return {
    caller,
    gas: gas || intrinsicGas + (used > 0 ? used + MARGIN : 0),
    reverted: last?.reverted ?? false,
    revertReason: last?.revertReason || last?.vmError || '',
    vmError: last?.vmError ?? '',
    baseGasPrice: BASE_GAS_PRICE,
  }
}

function getTxFeeWithCoeff({ gas, baseGasPrice, gasPriceCoefficient }: GasPricing): FeeByCoefficient {
  const gasRaw = BigNutils(baseGasPrice)
    .times(gasPriceCoefficient ?? GasPriceCoefficient.REGULAR)
    .idiv(HIGHEST_COEFFICIENT)
    .plus(baseGasPrice)
    .times(gas)
  return { gasFee: gasRaw.clone().toHuman(ZEMT.decimals).decimals(2).toString, gasRaw }
}

const gasToZemt = (pricing: GasPricing) => {
  const { gasFee, gasRaw } = getTxFeeWithCoeff(pricing)
  return { gasFee, gasRaw: gasRaw.toBN }
}

function getGasByCoefficient({
  gas: estimate,
  selectedFeeOption,
}: {
  gas?: EstimateGasResult
  selectedFeeOption: string
}) {
  const feeAt = (gasPriceCoefficient: GasPriceCoefficient) =>
    getTxFeeWithCoeff({
      gas: estimate?.gas ?? 0,
      baseGasPrice: estimate?.baseGasPrice ?? '0',
      gasPriceCoefficient,
    })
  const gasFeeOptions: Record<GasPriceCoefficient, FeeByCoefficient> = {
    [GasPriceCoefficient.REGULAR]: feeAt(GasPriceCoefficient.REGULAR),
    [GasPriceCoefficient.MEDIUM]: feeAt(GasPriceCoefficient.MEDIUM),
    [GasPriceCoefficient.HIGH]: feeAt(GasPriceCoefficient.HIGH),
  }
  const gasPriceCoef = Number(selectedFeeOption)
  const priorityFees: FeeByCoefficient | undefined = gasFeeOptions[gasPriceCoef as GasPriceCoefficient]
  return { gasPriceCoef, priorityFees, gasFeeOptions }
}

/** Whether the balance is more than what the clauses send of ZEMT and, unless another account pays, the fee. */
function calculateIsEnoughGas({
  clauses,
  isDelegated,
  zemt,
  txFee,
}: {
  clauses: readonly Clause[]
  isDelegated: boolean
  zemt: Pick<TokenWithBalance, 'balance'>
  txFee?: Numeric
}) {
  const txCostTotal = BigNutils(isDelegated ? 0 : txFee)
  for (const clause of clauses) {
    const isZemtTransfer =
      AddressUtils.compareAddresses(clause.to, ZEMT.address) && isTokenTransferClause(clause)
    if (isZemtTransfer) txCostTotal.plus(getAmountFromClause(clause))
  }
  return { isGas: BigNutils(zemt.balance.balance).isBiggerThan(txCostTotal), txCostTotal, gasCost: txFee }
}

export const GasUtils = {
  estimateGas,
  getTxFeeWithCoeff,
  gasToZemt,
  getGasByCoefficient,
  calculateIsEnoughGas,
}
