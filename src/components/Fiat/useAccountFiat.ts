import { BalanceUtils } from '@/chain/balances/BalanceUtils'
import { useTokenList } from '@/chain/tokens/useTokenList'
import { QSK, ZEMT } from '@/constants/tokens'
import { useAppSelector } from '@/store/hooks'
import { selectBalanceForToken, selectBalanceForTokenByAccount } from '@/store/selectors/balanceSelectors'
import { selectNetworkMZDTokens } from '@/store/selectors/tokenSelectors'
import type { TokenBalance } from '@/types'
import { BigNutils } from '@/utils/BigNutils'
import { useNonOskaneTokenFiat } from './useNonOskaneTokenFiat'
import { type TokenWithCompleteInfo, useTokenWithCompleteInfo } from './useTokenWithCompleteInfo'

const isHeld = (balance: TokenBalance | undefined): boolean => !BigNutils(balance?.balance).isZero

/** The market has given no answer yet. One without a price in the user's currency is an answer. */
const isUnanswered = ({ tokenInfo, exchangeRateLoading }: TokenWithCompleteInfo): boolean =>
  tokenInfo === undefined || exchangeRateLoading

/** What an account is worth, token by token: the selected one unless told otherwise. */
export function useAccountFiat(accountAddress?: string) {
  const { R3AP, B4LT } = useAppSelector(selectNetworkMZDTokens)
  const qsk = useTokenWithCompleteInfo(QSK, accountAddress)
  const zemt = useTokenWithCompleteInfo(ZEMT, accountAddress)
  const r3ap = useTokenWithCompleteInfo(R3AP, accountAddress)
  const b4lt = useAppSelector(state =>
    accountAddress
      ? selectBalanceForTokenByAccount(state, B4LT.address, accountAddress)
      : selectBalanceForToken(state, B4LT.address),
  )
  const isListKnown = useTokenList()
  const others = useNonOskaneTokenFiat(accountAddress)
  const b4ltFiat = BalanceUtils.getFiatBalance(b4lt?.balance ?? '0', r3ap.exchangeRate ?? 0, B4LT.decimals)
  const chainTokens = [qsk, zemt, r3ap]
  const unpriced = chainTokens.filter(
    token => token.exchangeRate === undefined && (isHeld(token.balance) || (token === r3ap && isHeld(b4lt))),
  )
  return {
    balances: [...chainTokens.map(({ fiatBalance }) => fiatBalance), b4ltFiat, ...others.balances],
    /** Which other tokens there are, or what they are worth, was never answered: a sum would lack them. */
    isIncomplete: !isListKnown || others.lacksPrices,
    isLoading: unpriced.some(isUnanswered),
    /** Some of the chain's own tokens are held, but what they are worth isn't known. */
    lacksPrices: unpriced.length > 0,
  }
}
