import { useMemo } from 'react'
import { useAppSelector } from '@/store/hooks'
import { selectAllBalances } from '@/store/selectors/balanceSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import type { Clause } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { type MaxFees, testBalances } from './testBalances'

interface Options {
  /** Symbol of the fee token. */
  selectedToken: string
  clauses: readonly Clause[]
  /** Whether someone else pays a fee in ZEMT. */
  isDelegated: boolean
  /** The most that the transaction may cost in each token. */
  allFeeOptions?: MaxFees
  isLoadingFees: boolean
  /** The prices in other tokens than ZEMT are on their way. */
  areQuotesLoading?: boolean
}

/** Whether the selected account's balances cover what is sent and the fee. */
export function useIsEnoughGas({
  selectedToken,
  clauses,
  isDelegated,
  allFeeOptions,
  isLoadingFees,
  areQuotesLoading,
}: Options) {
  const balances = useAppSelector(selectAllBalances)
  const { type: networkType } = useAppSelector(selectSelectedNetwork)
  const hasEnoughBalanceOnToken = useMemo(
    () =>
      testBalances({
        clauses,
        isDelegated,
        maxFees: isLoadingFees ? undefined : allFeeOptions,
        areQuotesLoading,
        networkType,
        balanceOf: address =>
          balances.find(({ tokenAddress }) => AddressUtils.compareAddresses(tokenAddress, address))?.balance,
      }),
    [clauses, isDelegated, allFeeOptions, isLoadingFees, areQuotesLoading, networkType, balances],
  )
  return {
    hasEnoughBalanceOnToken,
    hasEnoughBalanceOnAny: Object.values(hasEnoughBalanceOnToken).includes(true),
    hasEnoughBalance: hasEnoughBalanceOnToken[selectedToken] ?? false,
  }
}
