/*
 * Opens the page of the provider named in the route params, for the selected account. The
 * account's address is both where the coins go and the key of the page, so switching accounts
 * mounts a new page instead of carrying the old one over.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Layout } from '@/components/Layout/Layout'
import type { Routes } from '@/constants/routes'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccountAddress } from '@/store/selectors/accountSelectors'
import { CoinbasePayWebView } from './CoinbasePayWebView'
import { CoinifyPayWebView } from './CoinifyPayWebView'
import { PaymentProvidersEnum } from './providers'
import type { RampsRouteParams } from './routeParams'
import { TransakPayWebView } from './TransakPayWebView'

export function BuyWebviewScreen() {
  const { params } = useRoute<RouteProp<RampsRouteParams, typeof Routes.BUY_WEBVIEW>>()
  const address = useAppSelector(selectSelectedAccountAddress)
  // Without an account there is no address to buy for, so not even the frame is drawn.
  if (!address) return null
  // What one account has begun isn't for another.
  const shared = { currentAmount: 0, destinationAddress: address }
  const page = () => {
    // Missing params or an unknown provider leave the frame with an empty body.
    switch (params?.provider) {
      case PaymentProvidersEnum.CoinbasePay:
        return <CoinbasePayWebView {...shared} key={address} />
      case PaymentProvidersEnum.Transak:
        return <TransakPayWebView {...shared} key={address} />
      case PaymentProvidersEnum.Coinify:
        return <CoinifyPayWebView {...shared} key={address} target="buy" />
      default:
        return null
    }
  }
  return <Layout safeAreaTestID="BuyWebviewScreen" title={params?.providerName} fixedBody={page()} />
}
