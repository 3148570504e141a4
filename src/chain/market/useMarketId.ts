import { useAppSelector } from '@/store/hooks'
import { selectOfficialTokens } from '@/store/selectors/tokenSelectors'
import type { FungibleToken } from '@/types'
import { marketIdOf } from './coinIds'

/** Under which the market knows the token; nothing for one that only calls itself like it. */
export const useMarketId = (token: Pick<FungibleToken, 'symbol' | 'address'> & { custom?: boolean }) =>
  marketIdOf(token, useAppSelector(selectOfficialTokens))
