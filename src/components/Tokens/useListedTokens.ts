/*
 * Gives a component two callbacks, bound to the selected network and account, that change which
 * tokens the account's balance list holds. Listing writes a zero entry to the store first and then
 * starts an update of the account's balances from the chain. Unlisting dispatches only the removal
 * of the balance entry and doesn't touch the record of a custom token.
 */
import { useCallback } from 'react'
import { updateAccountBalances } from '@/chain/balances/updateAccountBalances'
import { useSteadyMorvek } from '@/chain/node/useSteadyMorvek'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { addTokenBalance, removeTokenBalance } from '@/store/slices/balanceSlice'
import { addOrUpdateCustomTokens } from '@/store/slices/tokenSlice'
import { AnalyticsEvent, ERROR_EVENTS, type FungibleToken } from '@/types'
import { warn } from '@/utils/logger'

/** Puts tokens on the selected account's list, and takes them off. */
export function useListedTokens() {
  const dispatch = useAppDispatch()
  const track = useAnalyticTracking()
  const client = useSteadyMorvek()
  const { type: network } = useAppSelector(selectSelectedNetwork)
  const { address: accountAddress } = useAppSelector(selectSelectedAccount)

  const list = useCallback(
    (token: FungibleToken) => {
      // A token without the custom flag skips this and gets a balance entry alone.
      if (token.custom) dispatch(addOrUpdateCustomTokens({ network, accountAddress, newTokens: [token] }))
      const balance = {
        balance: '0',
        tokenAddress: token.address,
        // Not read yet.
        timeUpdated: '',
        isCustomToken: token.custom,
        isHidden: false,
      }
      // The update below is told the account but not the token, so the entry goes into the store
      // before it.
      dispatch(addTokenBalance({ network, accountAddress, balance }))
      // Not awaited: `list` returns before the balance is known, and a failed read leaves the
      // entry in place with a warning in the log.
      dispatch(updateAccountBalances(client, accountAddress)).catch(cause =>
        warn(ERROR_EVENTS.TOKENS, 'Balance of the added token not read', cause),
      )
      track(AnalyticsEvent.TOKENS_CUSTOM_TOKEN_ADDED)
    },
    [dispatch, track, client, network, accountAddress],
  )
  const unlist = useCallback(
    (tokenAddress: string) => dispatch(removeTokenBalance({ network, accountAddress, tokenAddress })),
    [dispatch, network, accountAddress],
  )
  return { list, unlist }
}
