import { BalanceUtils } from '@/chain/balances/BalanceUtils'
import { QSK, ZEMT } from '@/constants/tokens'
import { useAppSelector } from '@/store/hooks'
import { selectBalanceForToken, selectBalanceForTokenByAccount } from '@/store/selectors/balanceSelectors'
import { selectNetworkMZDTokens } from '@/store/selectors/tokenSelectors'
import { BigNutils } from '@/utils/BigNutils'
import { useNonOskaneTokenFiat } from './useNonOskaneTokenFiat'
import { type TokenWithCompleteInfo, useTokenWithCompleteInfo } from './useTokenWithCompleteInfo'

const isHeldWithoutPrice = ({ balance, exchangeRate }: TokenWithCompleteInfo): boolean =>
  exchangeRate === undefined && !BigNutils(balance?.balance).isZero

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
  const others = useNonOskaneTokenFiat(accountAddress)
  const b4ltFiat = BalanceUtils.getFiatBalance(b4lt?.balance ?? '0', r3ap.exchangeRate ?? 0, B4LT.decimals)
  const chainTokens = [qsk, zemt, r3ap]
  return {
    balances: [...chainTokens.map(({ fiatBalance }) => fiatBalance), b4ltFiat, ...others],
    isLoading: chainTokens.some(({ tokenInfoLoading }) => tokenInfoLoading),
    /** Some of the chain's own tokens are held, but what they are worth isn't known. */
    lacksPrices: chainTokens.some(isHeldWithoutPrice),
  }
}
