import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { selectAllTokens } from '@/store/selectors/tokenSelectors'
import { findFeeToken } from './feeFigures'

/** What is known of a fee token on the selected network. */
export function useFeeToken(symbol: string) {
  const tokens = useAppSelector(selectAllTokens)
  const { type } = useAppSelector(selectSelectedNetwork)
  return findFeeToken(symbol, tokens, type)
}
