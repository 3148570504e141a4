import { useAppSelector } from '@/store/hooks'
import { selectQskBalance } from '@/store/selectors/balanceSelectors'
import { selectIsTokensOwnedLoading } from '@/store/selectors/cacheSelectors'

/** Also after a failed first read: a zero there would tell the owner of coins that they are gone. */
export const useAreBalancesLoading = (): boolean =>
  useAppSelector(state => selectIsTokensOwnedLoading(state) || selectQskBalance(state)?.timeUpdated === '')
