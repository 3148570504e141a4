/*
 * Frames the list of payment providers with a title and a line asking the user to choose one; the
 * choice itself and the way onward are handled by the rows of PaymentProviderList.
 */
import { Layout } from '@/components/Layout/Layout'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { PaymentProviderList } from './PaymentProviderList'

export function BuyScreen() {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  return (
    <Layout
      safeAreaTestID="BuyScreen"
      title={LL.TITLE_BUY()}
      body={
        <BaseView gap={16}>
          <BaseText typographyFont="body" color={colors.subtitle}>
            {LL.BD_SELECT_PAYMENT_PROVIDER()}
          </BaseText>
          <PaymentProviderList />
        </BaseView>
      }
    />
  )
}
