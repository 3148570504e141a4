/*
 * Tells whether an account holds too little for what a list of clauses sends. The clauses are
 * added up by `sumsSent`, and each sum is compared with the balance of the same token address.
 * Balances read for these very tokens come first; until that query has an answer, the stored ones
 * are used. The result is true only if the caller also says that the clauses would revert.
 */
import { useQuery } from '@tanstack/react-query'
import { useEffect, useMemo } from 'react'
import { BalanceUtils } from '@/chain/balances/BalanceUtils'
import { updateAccountBalances } from '@/chain/balances/updateAccountBalances'
import { useSteadyMorvek } from '@/chain/node/useSteadyMorvek'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectAllBalances } from '@/store/selectors/balanceSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { type Clause, ERROR_EVENTS, type TokenBalance } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { warn } from '@/utils/logger'
import { type SumSent, sumsSent } from './sumsSent'

const ASK_AGAIN = 10_000

type Known = Pick<TokenBalance, 'tokenAddress' | 'balance' | 'timeUpdated'>

/** A balance that was never read lacks nothing. */
export const isBelow = (sums: readonly SumSent[], balances: readonly Known[]): boolean =>
  sums.some(({ tokenAddress, amount = 0n }) => {
    // With 5n held and 7n to send the sum is below; with 7n held it isn't, since an exact match is
    // enough. A token that isn't in the list counts as never read.
    const known = balances.find(balance => AddressUtils.compareAddresses(balance.tokenAddress, tokenAddress))
    return !!known?.timeUpdated && BigInt(known.balance) < amount
  })

/** Whether the account has less than the clauses send, and would fail for it: an earlier clause may bring it in. */
export function useLacksBalance(clauses: readonly Clause[], wouldRevert: boolean): boolean {
  const dispatch = useAppDispatch()
  const client = useSteadyMorvek()
  const network = useAppSelector(selectSelectedNetwork)
  const { address } = useAppSelector(selectSelectedAccount)
  const stored = useAppSelector(selectAllBalances)
  const sums = useMemo(() => sumsSent(clauses), [clauses])

  useEffect(() => {
    // Brings the stored balances up to date, as they are the fallback below. A failure is only
    // logged, and the hook goes on with what the store has.
    dispatch(updateAccountBalances(client, address)).catch(cause =>
      warn(ERROR_EVENTS.DAPP, 'Balances not refreshed', cause),
    )
  }, [dispatch, client, address])

  // dApps also ask for tokens that the account doesn't list.
  const tokens = sums.map(({ tokenAddress }) => tokenAddress)
  // Waits while client and selected network differ in their genesis id, or balances of one chain
  // would be kept under the key of another.
  const { data: read } = useQuery({
    queryKey: ['REQUESTED_BALANCES', network.genesis.id, address, tokens],
    queryFn: () => BalanceUtils.readBalances(tokens, address, network, client),
    enabled: wouldRevert && tokens.length > 0 && client.genesis.id === network.genesis.id,
    refetchInterval: ASK_AGAIN,
    gcTime: 0,
  })
  return wouldRevert && isBelow(sums, read ?? stored)
}
