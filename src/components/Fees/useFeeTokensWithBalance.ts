/*
 * Joins the fee tokens' records with the wallet's balances for the selected network.
 */
import { useMemo } from 'react'
import { useAppSelector } from '@/store/hooks'
import { selectAllBalances } from '@/store/selectors/balanceSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { selectAllTokens } from '@/store/selectors/tokenSelectors'
import type { TokenWithBalance } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { findFeeToken } from './feeFigures'

/** In the order of their symbols; one that the wallet doesn't know is left out. */
export function useFeeTokensWithBalance(symbols: readonly string[]): TokenWithBalance[] {
  const known = useAppSelector(selectAllTokens)
  const balances = useAppSelector(selectAllBalances)
  const { type } = useAppSelector(selectSelectedNetwork)
  // The symbols array is a dependency by identity: a caller that builds a new one on each render
  // gets a new result each time.
  return useMemo(
    () =>
      symbols.flatMap(symbol => {
        const token = findFeeToken(symbol, known, type)
        if (!token) return []
        // A known token without a stored balance still appears, with a balance of zero. Addresses
        // are compared, not symbols, which other contracts can share.
        const balance = balances.find(({ tokenAddress }) =>
          AddressUtils.compareAddresses(tokenAddress, token.address),
        ) ?? {
          balance: '0',
          isHidden: false,
          isCustomToken: false,
          timeUpdated: new Date().toISOString(),
          tokenAddress: token.address,
        }
        return [{ ...token, balance }]
      }),
    [symbols, known, balances, type],
  )
}
