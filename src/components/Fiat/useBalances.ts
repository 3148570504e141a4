/*
 * Turns a raw balance and a price into texts for display. The worth and the unit amounts are
 * memoized apart, so a new price recomputes only the worth, and a new locale only the unit
 * amounts.
 */
import { useMemo } from 'react'
import { BalanceUtils } from '@/chain/balances/BalanceUtils'
import type { FungibleToken, TokenBalance } from '@/types'
import { useFormatFiat } from './useFormatFiat'

interface Options {
  token: Pick<FungibleToken, 'decimals'> & { balance?: Pick<TokenBalance, 'balance'> }
  /** The price of one whole token. */
  exchangeRate?: number
}

/** A token's worth, and its amount with 2 and with 10 decimals. */
export function useBalances({ token: { balance, decimals }, exchangeRate = 0 }: Options) {
  const { formatLocale } = useFormatFiat()
  // A balance that was never read counts as '0', so callers still get texts.
  const amount = balance?.balance ?? '0'
  const fiatBalance = useMemo(
    () => BalanceUtils.getFiatBalance(amount, exchangeRate, decimals),
    [amount, exchangeRate, decimals],
  )
  const units = useMemo(
    () => ({
      tokenUnitBalance: BalanceUtils.getTokenUnitBalance(amount, decimals, 2, formatLocale),
      tokenUnitFullBalance: BalanceUtils.getTokenUnitBalance(amount, decimals, 10, formatLocale),
    }),
    [amount, decimals, formatLocale],
  )
  return { fiatBalance, ...units }
}
