import { useQuery } from '@tanstack/react-query'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { selectTokensForNetwork } from '@/store/selectors/tokenSelectors'
import { refetchUntilAnswered } from '../refetchUntilAnswered'
import { hasTokenList } from './getTokensFromGithub'
import { updateOfficialTokens } from './tokenActions'

const HOUR = 3_600_000

/** Keeps the registry's tokens of the selected network current. Gives whether they were ever read. */
export function useTokenList(): boolean {
  const dispatch = useAppDispatch()
  const network = useAppSelector(selectSelectedNetwork)
  const isStored = useAppSelector(state => Boolean(selectTokensForNetwork(state)?.officialTokens.length))
  const { isSuccess } = useQuery({
    queryKey: ['TOKEN_LIST', network.genesis.id],
    // The tokens themselves are kept in the store, which outlasts a restart.
    queryFn: async () => {
      await dispatch(updateOfficialTokens(network))
      return true
    },
    staleTime: HOUR,
    refetchInterval: refetchUntilAnswered(() => false),
  })
  return isStored || isSuccess || !hasTokenList(network)
}
