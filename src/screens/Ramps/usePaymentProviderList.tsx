/*
 * Gives the payment providers that the feature flags allow on the current platform, ready to be
 * drawn with logo, payment methods and fees. The list is built in a fixed order and then filtered,
 * so the flags decide who appears but not in which place. It depends on the theme as well, because
 * the Coinbase logo takes its fill from it.
 */
import { type ReactElement, useMemo } from 'react'
import CoinifyLogo from '@/Assets/Img/coinify_logo.png'
import { useFeatureFlags } from '@/chain/featureFlags/FeatureFlagsProvider'
import { CoinbaseLogoSmallSvg, TransakLogoSmallSvg } from '@/design/artwork/partnerLogos'
import { BaseImage } from '@/design/components/BaseImage'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { isIOS } from '@/platform/os'
import { PaymentMethodsIds, PaymentProvidersEnum } from './providers'

export interface PaymentProvider {
  id: PaymentProvidersEnum
  name: string
  img: ReactElement
  paymentMethods: PaymentMethodsIds[]
  /**
   * Text to show as it stands; nothing is calculated from it.
   */
  fees: string
}

const WIDTH = 32
const { CreditCard, BankAccount, ApplePay, GoolePay } = PaymentMethodsIds

/** Those that this platform may show. */
export function usePaymentProviderList(): PaymentProvider[] {
  const { isDark } = useTheme()
  const { paymentProvidersFeature } = useFeatureFlags()
  // Keeps the same array between renders until the theme or the flags change. The platform is no
  // dependency, since it can't change while the application runs.
  return useMemo(() => {
    const disc = isDark ? COLORS.COINBASE_BACKGROUND_DARK : COLORS.COINBASE_BACKGROUND_BLUE
    const providers: PaymentProvider[] = [
      {
        id: PaymentProvidersEnum.Transak,
        name: 'Transak',
        img: <TransakLogoSmallSvg width={WIDTH} />,
        paymentMethods: [isIOS() ? ApplePay : GoolePay],
        fees: '1.0%',
      },
      {
        id: PaymentProvidersEnum.CoinbasePay,
        name: 'Coinbase',
        img: <CoinbaseLogoSmallSvg width={WIDTH} fill={disc} />,
        paymentMethods: [CreditCard, BankAccount],
        fees: '0.5 - 2.85%',
      },
      {
        id: PaymentProvidersEnum.Coinify,
        name: 'Coinify',
        img: <BaseImage source={CoinifyLogo} style={{ width: WIDTH, height: WIDTH }} />,
        paymentMethods: [CreditCard, BankAccount],
        fees: '1.0 - 5.0%',
      },
    ]
    // The flags are looked up by provider id and then by platform, so each id in the list needs an
    // entry: a missing one would throw here.
    return providers.filter(({ id }) => paymentProvidersFeature[id][isIOS() ? 'iOS' : 'android'])
  }, [isDark, paymentProvidersFeature])
}
