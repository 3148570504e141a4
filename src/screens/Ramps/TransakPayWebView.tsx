/*
 * Shows Transak's page for a purchase under a partner order id, and follows the order through the
 * page's messages. The id is fetched first, and the page is mounted only when it is there. Listed
 * events are tracked together with that id, and once the order is processing a button offers the
 * way back to the buy screen.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { AnimatedFloatingButton } from '@/components/Footers/AnimatedFloatingButton'
import { Routes } from '@/constants/routes'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { isAndroid } from '@/platform/os'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppSelector } from '@/store/hooks'
import { selectCurrency } from '@/store/selectors/preferenceSelectors'
import { AnalyticsEvent } from '@/types'
import { readTransakEvent } from './messages'
import { ProviderPage } from './ProviderPage'
import { transakPage } from './pageAddresses'
import { getPartnerOrderId } from './partnerOrderId'

type Props = { currentAmount: number; destinationAddress: string }

/**
 * Keys are names without their prefix: readTransakEvent turns "TRANSAK_ORDER_CREATED" into
 * "ORDER_CREATED". Other events are heard but not tracked.
 */
const events: Partial<Record<string, AnalyticsEvent>> = {
  ORDER_CREATED: AnalyticsEvent.BUY_CRYPTO_CREATED_ORDER,
  ORDER_PROCESSING: AnalyticsEvent.BUY_CRYPTO_SUCCESSFULLY_COMPLETED,
  ORDER_FAILED: AnalyticsEvent.BUY_CRYPTO_FAILED,
}

export function TransakPayWebView({ currentAmount, destinationAddress }: Props) {
  const { LL } = useI18nContext()
  const { isDark } = useTheme()
  const navigation = useNavigation()
  const track = useAnalyticTracking()
  const currency = useAppSelector(selectCurrency)
  const [partnerOrderId, setPartnerOrderId] = useState<string>()
  const [isProcessing, setIsProcessing] = useState(false)
  useEffect(() => {
    getPartnerOrderId().then(setPartnerOrderId)
  }, [])
  // ProviderPage keeps the first address it gets, so mounting it earlier would fix a page without
  // the order id. All hooks stand above this return.
  if (!partnerOrderId) return null

  const hear = (text: string) => {
    const name = readTransakEvent(text)
    const event = Object.hasOwn(events, name) ? events[name] : undefined
    if (event) track(event, { provider: 'transak', partnerOrderId })
    // Never set back, so the button stays for as long as this view is mounted.
    if (name === 'ORDER_PROCESSING') setIsProcessing(true)
  }
  const url = transakPage({
    amount: currentAmount,
    address: destinationAddress,
    partnerOrderId,
    currency,
    isDark,
    isAndroid: isAndroid(),
  })
  return (
    <BaseView flex={1} style={{ overflow: 'hidden' }}>
      <ProviderPage url={url} delay={0} onMessage={hear} />
      <AnimatedFloatingButton
        testID="Transak-backToApp"
        title={LL.BD_BACK_TO_APP()}
        isVisible={isProcessing}
        onPress={() => navigation.dispatch(StackActions.popTo(Routes.BUY))}
      />
    </BaseView>
  )
}
