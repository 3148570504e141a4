/*
 * Prices the tokens outside the chain's own from one shared price list. The hook picks the tokens
 * of the given or the selected account, and `fiatOfTokens` looks each up by its list key and
 * converts its balance.
 */
import { useMemo } from 'react'
import { BalanceUtils } from '@/chain/balances/BalanceUtils'
import { PRICE_FIELDS, type PriceList } from '@/chain/market/schemas'
import { useOskaneStatsTokensInfo } from '@/chain/market/useMarketData'
import { useAppSelector } from '@/store/hooks'
import {
  selectNonOskaneTokensBalancesByAccount,
  selectNonOskaneTokensWithBalances,
} from '@/store/selectors/balanceSelectors'
import { selectCurrency } from '@/store/selectors/preferenceSelectors'
import { selectOfficialTokens } from '@/store/selectors/tokenSelectors'
import type { CURRENCY, FungibleToken, TokenWithBalance } from '@/types'
import { priceListSymbol } from './priceListSymbol'

/**
 * Shared, so the result keeps its identity when tokens change before prices arrive.
 */
const NONE: string[] = []

/**
 * Gives one text per token, in the same order. A token without an entry is worth '0', and an entry
 * without this currency's price counts as priced at 0.
 */
export function fiatOfTokens(
  tokens: readonly TokenWithBalance[],
  prices: PriceList,
  currency: CURRENCY,
  official: readonly FungibleToken[],
): string[] {
  const field = PRICE_FIELDS[currency]
  return tokens.map(token => {
    const entry = prices[priceListSymbol(token, official)]
    if (!entry) return '0'
    return BalanceUtils.getFiatBalance(token.balance.balance, Number(entry[field] ?? 0), token.decimals)
  })
}

/** The worth of each token that isn't the chain's own; none of them while prices are unknown. */
export function useNonOskaneTokenFiat(accountAddress?: string) {
  const tokens = useAppSelector(state =>
    accountAddress
      ? selectNonOskaneTokensBalancesByAccount(state, accountAddress)
      : selectNonOskaneTokensWithBalances(state),
  )
  const currency = useAppSelector(selectCurrency)
  const official = useAppSelector(selectOfficialTokens)
  const { data: prices } = useOskaneStatsTokensInfo()
  const balances = useMemo(
    () => (prices ? fiatOfTokens(tokens, prices, currency, official) : NONE),
    [tokens, prices, currency, official],
  )
  // Missing prices matter only if some token passes the balance check.
  return { balances, lacksPrices: !prices && tokens.some(BalanceUtils.getIsTokenWithBalance) }
}
