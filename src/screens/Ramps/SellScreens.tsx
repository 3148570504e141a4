/*
 * Provides the two screens of a sale, the sale itself and the list of past trades, which differ
 * only in the target they pass on. Both read the provider from the route, and Coinify is the only
 * one that fills the body.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Layout } from '@/components/Layout/Layout'
import type { Routes } from '@/constants/routes'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccountAddress } from '@/store/selectors/accountSelectors'
import { CoinifyPayWebView } from './CoinifyPayWebView'
import { OffRampProvidersEnum } from './providers'
import type { RampsRouteParams } from './routeParams'

type Params = RouteProp<RampsRouteParams, typeof Routes.SELL_WEBVIEW | typeof Routes.SELL_TRADE_HISTORY>

function SellPage({ target }: { target: 'sell' | 'trade-history' }) {
  // The flow can be opened without naming the only provider.
  const { provider = OffRampProvidersEnum.Coinify } = useRoute<Params>().params ?? {}
  const { LL } = useI18nContext()
  const address = useAppSelector(selectSelectedAccountAddress)
  // Comes after the hooks, which must run in the same order on each render. Without an account
  // nothing is drawn.
  if (!address) return null
  return (
    <Layout
      safeAreaTestID={`SellPage-${target}`}
      title={LL.BTN_SELL()}
      fixedBody={
        provider === OffRampProvidersEnum.Coinify ? (
          <CoinifyPayWebView key={address} currentAmount={0} destinationAddress={address} target={target} />
        ) : null
      }
    />
  )
}

/**
 * Each screen fixes its target, so the route params needn't carry it.
 */
export const SellWebviewScreen = () => <SellPage target="sell" />
export const SellTradeHistoryScreen = () => <SellPage target="trade-history" />
