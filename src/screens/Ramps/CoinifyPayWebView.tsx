/*
 * Shows Coinify's page for buying, selling or past trades, and turns its messages into state. For
 * a sale, "trade.trade-created" brings the deposit to be paid, which shows the sign button;
 * signing opens the send summary with amount, address and request key filled in.
 * "trade.trade-placed" clears the deposit and tracks the trade as completed. The request key ties
 * a deposit to its payment, so that the button goes away once that is paid.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { AnimatedFloatingButton } from '@/components/Footers/AnimatedFloatingButton'
import { Routes } from '@/constants/routes'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { randomUUID } from '@/platform/uuid'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppSelector } from '@/store/hooks'
import { selectQskTokenWithBalance } from '@/store/selectors/balanceSelectors'
import { selectCurrency } from '@/store/selectors/preferenceSelectors'
import { AnalyticsEvent, ERROR_EVENTS } from '@/types'
import { type Deposit, readCoinifyMessage, readDeposit } from './messages'
import { ProviderPage } from './ProviderPage'
import { type CoinifyTarget, coinifyHistoryPage, coinifyTradePage } from './pageAddresses'
import { OffRampProvidersEnum } from './providers'
import { useIsPaid } from './useIsPaid'

type Props = { currentAmount: number; destinationAddress: string; target: CoinifyTarget }

const provider = OffRampProvidersEnum.Coinify
const completed = {
  buy: AnalyticsEvent.BUY_CRYPTO_SUCCESSFULLY_COMPLETED,
  sell: AnalyticsEvent.SELL_CRYPTO_SUCCESSFULLY_COMPLETED,
}

/** Buys, sells, or lists the trades. A sale is paid from here. */
export function CoinifyPayWebView({ currentAmount, destinationAddress, target }: Props) {
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  const track = useAnalyticTracking()
  const currency = useAppSelector(selectCurrency)
  const qsk = useAppSelector(selectQskTokenWithBalance)
  // Made once per mount, so that fallback keys from an earlier visit can't match those of this
  // one.
  const [opening] = useState(randomUUID)
  const [deposit, setDeposit] = useState<Deposit>()
  // Counts placed trades for the fallback key. Two deposits of 5 to the same address end in
  // "1:address:5" and "2:address:5" if a trade was placed between them; a repeated message before
  // that keeps its key.
  const [sale, setSale] = useState(1)

  // A message without an id may be repeated; the same amount is another sale once the one before was placed.
  const requestKey =
    deposit && `coinify:${deposit.tradeId ?? `${opening}:${sale}:${deposit.address}:${deposit.amount}`}`
  const isPaid = useIsPaid(requestKey)

  const hear = (text: string) => {
    // Past trades need no handling, and returning here leaves target as one of the two keys of
    // completed.
    if (target === 'trade-history') return
    const { event, context } = readCoinifyMessage(text)
    if (event === 'trade.trade-created' && target === 'sell') setDeposit(readDeposit(context))
    if (event === 'trade.trade-placed') {
      setDeposit(undefined)
      setSale(last => last + 1)
      track(completed[target], { provider })
    }
  }
  const sign = () => {
    if (!deposit || !qsk) return
    // The request key goes along because useIsPaid above looks for that same key.
    navigation.navigate(Routes.TRANSACTION_SUMMARY_SEND, {
      token: qsk,
      amount: deposit.amount,
      address: deposit.address,
      requestKey,
      navigation: { screen: Routes.SELL_TRADE_HISTORY, params: { provider } },
    })
  }
  // ProviderPage keeps the first address it is given, so a later change of currency doesn't reload
  // the page.
  const url =
    target === 'trade-history'
      ? coinifyHistoryPage()
      : coinifyTradePage(target, { amount: currentAmount, address: destinationAddress, currency })
  return (
    <BaseView flex={1} style={{ overflow: 'hidden' }}>
      <ProviderPage
        url={url}
        delay={400}
        onMessage={hear}
        tag={target === 'sell' ? ERROR_EVENTS.SELL : ERROR_EVENTS.BUY}
      />
      <AnimatedFloatingButton
        testID="Coinify-sign"
        title={LL.SIGN_TRANSACTION()}
        isVisible={deposit !== undefined && !isPaid}
        onPress={sign}
      />
    </BaseView>
  )
}
