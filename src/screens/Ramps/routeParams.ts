/*
 * Types the parameters of the buy and sell routes; where `undefined` is allowed, a screen must
 * cope without a provider.
 */
import type { Routes } from '@/constants/routes'
import type { OffRampProvidersEnum, PaymentProvidersEnum } from './providers'

export type RampsRouteParams = {
  [Routes.BUY]: undefined
  [Routes.BUY_WEBVIEW]: { provider: PaymentProvidersEnum; providerName: string }
  [Routes.SELL_WEBVIEW]: { provider: OffRampProvidersEnum } | undefined
  [Routes.SELL_TRADE_HISTORY]: { provider: OffRampProvidersEnum } | undefined
}
