import { useCallback } from 'react'
import { GasUtils, type PartialClause } from '@/transactions/gas/GasUtils'
import { useTransactionGas } from '@/transactions/gas/useTransactionGas'
import { ERROR_EVENTS, GasPriceCoefficient, type TokenWithBalance } from '@/types'
import { type BigNumberUtils, BigNutils } from '@/utils/BigNutils'
import { error } from '@/utils/logger'
import { useFormatFiat } from './useFormatFiat'

const NO_CLAUSES: PartialClause[] = []

/** The whole balance of a token, and the least fee of a transfer. */
export function useTotalTokenBalance(
  token: TokenWithBalance,
  // Callers hand over the transfer that is being prepared; its clauses tell the fee.
  _amount?: string,
  _to?: string,
  decimals = 8,
) {
  const { formatLocale } = useFormatFiat()
  const { calculateGasFees } = useTransactionGas({ clauses: NO_CLAUSES, disabled: true })
  const tokenTotalToHuman = BigNutils(token.balance.balance).toHuman(token.decimals)

  /** In base units of ZEMT. Never fails: an unknown fee is zero with the error flag. */
  const getGasFees = useCallback(
    async (clauses: readonly PartialClause[]): Promise<{ gasFee: BigNumberUtils; isError: boolean }> => {
      try {
        const gas = await calculateGasFees(clauses)
        const { priorityFees } = GasUtils.getGasByCoefficient({
          gas,
          selectedFeeOption: String(GasPriceCoefficient.REGULAR),
        })
        return { gasFee: BigNutils(priorityFees?.gasRaw), isError: false }
      } catch (cause) {
        error(ERROR_EVENTS.SEND, cause)
        return { gasFee: BigNutils(0), isError: true }
      }
    },
    [calculateGasFees],
  )

  return {
    tokenTotalBalance: BigNutils(token.balance.balance).toString,
    tokenTotalToHuman,
    tokenTotalToHumanFormatted: tokenTotalToHuman.toTokenFormatFull_string(decimals, formatLocale),
    getGasFees,
  }
}
