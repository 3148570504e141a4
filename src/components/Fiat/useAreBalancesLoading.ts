import { useAppSelector } from '@/store/hooks'
import { selectQskBalance } from '@/store/selectors/balanceSelectors'
import { selectIsTokensOwnedLoading } from '@/store/selectors/cacheSelectors'
import type { TokenBalance } from '@/types'

/**
 * Whether bones stand for a balance: that of the coin unless told otherwise. Also after a failed first read: a zero
 * there would tell the owner of coins that they are gone.
 */
export const useAreBalancesLoading = (balance?: Pick<TokenBalance, 'timeUpdated'>): boolean =>
  useAppSelector(
    state => selectIsTokensOwnedLoading(state) || (balance ?? selectQskBalance(state))?.timeUpdated === '',
  )
