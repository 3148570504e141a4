/*
 * Lists the providers a user can buy from, each as a row with its logo, payment methods and fees.
 * The data comes from usePaymentProviderList; a tap on a row opens the web view screen for that
 * provider and tracks the choice.
 */
import { useNavigation } from '@react-navigation/native'
import { Routes } from '@/constants/routes'
import { ApplePaySVG, GooglePaySVG } from '@/design/artwork/logos'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { AnalyticsEvent } from '@/types'
import { PaymentMethodsIds } from './providers'
import { type PaymentProvider, usePaymentProviderList } from './usePaymentProviderList'

/**
 * Draws the small sign for one payment method. The two pay logos have fixed sizes with a height of
 * 22, and the row that holds them has that as its least height, so rows with only the smaller
 * icons stand as tall as rows with logos.
 */
function MethodMark({ method }: { method: PaymentMethodsIds }) {
  const { colors } = useTheme()
  switch (method) {
    // In their own size nobody could read them.
    case PaymentMethodsIds.ApplePay:
      return <ApplePaySVG width={35} height={22} />
    case PaymentMethodsIds.GoolePay:
      return <GooglePaySVG width={42} height={22} />
    case PaymentMethodsIds.BankAccount:
      return <BaseIcon name="icon-landmark" size={12} color={colors.text} />
    case PaymentMethodsIds.CreditCard:
      return <BaseIcon name="icon-credit-card" size={12} color={colors.text} />
  }
}

function ProviderRow({ provider }: { provider: PaymentProvider }) {
  // img is a ready element and is placed in the row as it is.
  const { id, name, img, paymentMethods, fees } = provider
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const navigation = useNavigation()
  const track = useAnalyticTracking()
  const open = () => {
    // The id decides which page BuyWebviewScreen shows, so a provider added to the list needs a
    // case there too, or its screen stays empty. The name becomes that screen's title.
    navigation.navigate(Routes.BUY_WEBVIEW, { provider: id, providerName: name })
    track(AnalyticsEvent.BUY_CRYPTO_PROVIDER_SELECTED, { provider: id })
  }
  // A plain function, not a component: a component defined in here would be a new type on each
  // render and mount its text anew.
  const caption = (text: string) => (
    <BaseText typographyFont="captionSemiBold" color={colors.subtitle}>
      {text}
    </BaseText>
  )
  return (
    <BaseTouchable
      action={open}
      haptics="Light"
      aria-label={name}
      testID={`PaymentProvider-${id}`}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 16,
        padding: 16,
        borderWidth: 1,
        borderRadius: 12,
        borderColor: colors.cardBorder,
        backgroundColor: colors.card,
      }}
    >
      {img}
      <BaseView flex={1} gap={4}>
        <BaseText typographyFont="subSubTitleSemiBold">{name}</BaseText>
        <BaseView flexDirection="row" flexWrap="wrap" alignItems="center" style={{ columnGap: 12 }}>
          <BaseView flexDirection="row" alignItems="center" gap={8} style={{ minHeight: 22 }}>
            {caption(LL.SB_PAY_WITH())}
            {paymentMethods.map(method => (
              <MethodMark key={method} method={method} />
            ))}
          </BaseView>
          <BaseView flexDirection="row" alignItems="center" gap={8}>
            {caption(LL.SB_FEES())}
            <BaseText typographyFont="captionSemiBold">{fees}</BaseText>
          </BaseView>
        </BaseView>
      </BaseView>
      <BaseIcon name="icon-chevron-right" size={16} color={colors.text} />
    </BaseTouchable>
  )
}

/**
 * The hook runs during this component's own render, so it must be used as an element and not
 * called as a function. Ids serve as keys and must differ between providers.
 */
export const PaymentProviderList = () => (
  <BaseView gap={12}>
    {usePaymentProviderList().map(provider => (
      <ProviderRow key={provider.id} provider={provider} />
    ))}
  </BaseView>
)
