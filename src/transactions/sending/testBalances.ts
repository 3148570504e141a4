import { B4LT, QSK, R3AP, TEST_B4LT_ADDRESS, ZEMT } from '@/constants/tokens'
import { type Clause, NETWORK_TYPE } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { type BigNumberUtils, BigNutils } from '@/utils/BigNutils'
import { getConvertedR3ap } from '@/utils/TransactionUtils/conversionClauses'
import { getAmountFromClause, isTokenTransferClause } from '@/utils/TransactionUtils/transfers'
import { FEE_TOKENS, feeTokenAddress } from '../delegation/feeTokens'

/** By token symbol, in base units. */
export type MaxFees = Partial<Record<string, BigNumberUtils>>

export interface BalanceTest {
  clauses: readonly Clause[]
  /** Whether someone else pays a fee in ZEMT. */
  isDelegated: boolean
  /** Absent until the fee in ZEMT is known. */
  maxFees?: MaxFees
  /** The prices in other tokens are on their way. */
  areQuotesLoading?: boolean
  networkType: NETWORK_TYPE
  /** In base units, by token address. */
  balanceOf: (tokenAddress: string) => string | undefined
}

const { compareAddresses } = AddressUtils

function amountSent(clauses: readonly Clause[], tokenAddress: string): BigNumberUtils {
  const isOfToken = (clause: Clause) =>
    tokenAddress === QSK.address
      ? clause.data === '0x' && Boolean(clause.to)
      : compareAddresses(clause.to, tokenAddress) && isTokenTransferClause(clause)
  const total = BigNutils(0)
  for (const clause of clauses.filter(isOfToken)) total.plus(getAmountFromClause(clause))
  return total
}

/** What turns into voting tokens is gone from the reward tokens, though the account itself transfers none. */
function amountConverted(clauses: readonly Clause[], networkType: NETWORK_TYPE): BigNumberUtils {
  const b4lt = networkType === NETWORK_TYPE.MAIN ? B4LT.address : TEST_B4LT_ADDRESS
  const total = BigNutils(0)
  for (const clause of clauses) total.plus(getConvertedR3ap(clause, b4lt))
  return total
}

/** For each fee token, whether the balance covers what the clauses send of it and the fee. */
export function testBalances(test: BalanceTest): Record<string, boolean> {
  const { clauses, isDelegated, maxFees, areQuotesLoading, networkType, balanceOf } = test
  const coversFee = (symbol: string) => {
    // Nothing is flagged before its fee is known.
    if (!maxFees || (areQuotesLoading && !maxFees[symbol])) return true
    const address = feeTokenAddress(symbol, networkType)
    const fee = maxFees[symbol]
    if (!fee || !address) return false
    const left = BigNutils(balanceOf(address)).minus(amountSent(clauses, address))
    if (symbol === R3AP.symbol) left.minus(amountConverted(clauses, networkType))
    return left.isBiggerThanOrEqual(isDelegated && symbol === ZEMT.symbol ? 0 : fee)
  }
  return Object.fromEntries(FEE_TOKENS.map(symbol => [symbol, coversFee(symbol)]))
}
