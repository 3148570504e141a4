/*
 * Reads the account's tokens page by page from the chain and turns them into a list of those the
 * home screen could still add. The pages stay in the query; the list is derived from them, the
 * visible balances and the registry, so listing a token drops it from here without another fetch.
 * Failures are logged and shown as a toast, and the query's own fields are returned beside the
 * tokens for loading and paging.
 */
import { useInfiniteQuery } from '@tanstack/react-query'
import { useEffect, useMemo } from 'react'
import { useSteadyMorvek } from '@/chain/node/useSteadyMorvek'
import { fetchTokensOwned } from '@/chain/tokens/tokensOwned'
import { useI18nContext } from '@/i18n'
import { showWarningToast } from '@/platform/toast'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectVisibleBalances } from '@/store/selectors/balanceSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { selectOfficialTokens } from '@/store/selectors/tokenSelectors'
import { ERROR_EVENTS, type FungibleToken } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { HexUtils } from '@/utils/HexUtils'
import { error as logError } from '@/utils/logger'
import { labelled } from '@/utils/tokenLabel'

/** A token as it can be listed, and how much of it there is. */
export type OwnedToken = { token: FungibleToken; balance: string }

/** What the account holds and its home list doesn't show. */
export function useTokensOwned() {
  const { LL } = useI18nContext()
  // The client can belong to another network than the selected one for a while; the query stays
  // disabled until both have the same genesis id.
  const client = useSteadyMorvek()
  const network = useAppSelector(selectSelectedNetwork)
  const { address } = useAppSelector(selectSelectedAccount)
  const balances = useAppSelector(selectVisibleBalances)
  const official = useAppSelector(selectOfficialTokens)

  // Kept by chain and account: no late answer reaches another list.
  const query = useInfiniteQuery({
    queryKey: ['TOKENS_OWNED', network.genesis.id, address],
    queryFn: ({ pageParam }) => fetchTokensOwned(address, pageParam, client, network),
    initialPageParam: 0,
    // The page parameter is a plain page number: after page 0 with hasNext comes 1. Returning
    // undefined ends the paging.
    getNextPageParam: ({ hasNext }, _pages, page) => (hasNext ? page + 1 : undefined),
    enabled: client.genesis.id === network.genesis.id,
    gcTime: 0,
    refetchOnWindowFocus: false,
  })
  const { data, error } = query

  // Runs when the error object changes, not on each render, so one failure isn't announced over
  // and over.
  useEffect(() => {
    if (!error) return
    logError(ERROR_EVENTS.TOKENS, error)
    showWarningToast({ text1: LL.HEADS_UP(), text2: LL.CUSTOM_TOKENS_NOT_AVAIABLE() })
  }, [error, LL])

  const tokens = useMemo(() => {
    const known = new Set(balances.map(({ tokenAddress }) => tokenAddress))
    // Keyed by normalized address: a token that turns up on two pages gives one entry, in its
    // first place and with the later balance.
    const found = new Map<string, OwnedToken>()
    for (const record of data?.pages.flatMap(page => page.tokens) ?? []) {
      const { tokenName: name, tokenSymbol: symbol, tokenDecimals: decimals, balance } = record
      const tokenAddress = HexUtils.normalize(record.tokenAddress)
      // Skips what the home list already shows, and records without a name or symbol, which
      // couldn't be told apart in a list.
      if (known.has(tokenAddress) || !name || !symbol) continue
      // One of the registry keeps its logo and its price.
      const listed = official.find(token => AddressUtils.compareAddresses(token.address, tokenAddress))
      const custom = { address: tokenAddress, name, symbol, decimals, icon: '', custom: true }
      found.set(tokenAddress, { token: listed ?? labelled(custom, official), balance })
    }
    return [...found.values()]
  }, [data, balances, official])

  return { ...query, tokens }
}
