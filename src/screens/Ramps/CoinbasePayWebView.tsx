/*
 * Shows Coinbase's page for a purchase and listens to the events it reports. Each message is
 * reduced to an event name, which is tracked if it is listed, and "exit" also takes the user back
 * to the home tab. A message that can't be read throws out of hear, and ProviderPage catches it.
 */
import { useState } from 'react'
import { useOpenInTab } from '@/components/hooks/useOpenInTab'
import { Routes } from '@/constants/routes'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { AnalyticsEvent } from '@/types'
import { readCoinbaseEvent } from './messages'
import { ProviderPage } from './ProviderPage'
import { coinbasePage } from './pageAddresses'

type Props = { currentAmount: number; destinationAddress: string }

const events: Partial<Record<string, AnalyticsEvent>> = {
  open: AnalyticsEvent.BUY_CRYPTO_INITIALISED,
  transition_view: AnalyticsEvent.BUY_CRYPTO_CREATED_ORDER,
  success: AnalyticsEvent.BUY_CRYPTO_SUCCESSFULLY_COMPLETED,
  error: AnalyticsEvent.BUY_CRYPTO_FAILED,
  exit: AnalyticsEvent.BUY_CRYPTO_CLOSED,
}

export function CoinbasePayWebView({ currentAmount, destinationAddress }: Props) {
  const track = useAnalyticTracking()
  const openInTab = useOpenInTab()
  const [isLeaving, setIsLeaving] = useState(false)
  const hear = (text: string) => {
    const name = readCoinbaseEvent(text)
    // A plain lookup would also find inherited names such as "constructor".
    const event = Object.hasOwn(events, name) ? events[name] : undefined
    if (event) track(event, { provider: 'coinbase' })
    if (name !== 'exit') return
    // Hides the page behind the spinner while the tab changes.
    setIsLeaving(true)
    openInTab('HomeStack', Routes.HOME)
  }
  return (
    <ProviderPage
      url={coinbasePage({ amount: currentAmount, address: destinationAddress })}
      delay={800}
      onMessage={hear}
      isBusy={isLeaving}
    />
  )
}
