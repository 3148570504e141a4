/*
 * Shows who pays the fees by default and lets the user change it, with a link to the page that
 * manages the delegation addresses. The choice is read and written through useDefaultDelegation,
 * whose whole result is handed to the option picker. The chosen account or address then appears
 * below the picker, once the store has changed and the screen renders again. No choice is kept in
 * the screen itself.
 */
import { useNavigation } from '@react-navigation/native'
import { AccountCard } from '@/components/Accounts/AccountCard'
import { DelegationOptions } from '@/components/Fees/DelegationOptions'
import { Layout } from '@/components/Layout/Layout'
import { Routes } from '@/constants/routes'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseCard } from '@/design/components/BaseCard'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectBalanceVisible } from '@/store/selectors/preferenceSelectors'
import { SettingsSection } from '../SettingsSection'
import { useDefaultDelegation } from './useDefaultDelegation'

export function SettingsTransactionsScreen() {
  const { LL } = useI18nContext()
  const { navigate } = useNavigation()
  // The result is spread into DelegationOptions as props, so renaming a field in the hook also
  // changes what the picker receives.
  const delegation = useDefaultDelegation()
  const isBalanceVisible = useAppSelector(selectBalanceVisible)
  // A choice made through the hook stores an account or an address and clears the other, so one
  // card at most follows from it; with no delegation both are undefined and neither card is drawn.
  const { selectedDelegationAccount: account, selectedDelegationUrl: url } = delegation
  return (
    <Layout
      safeAreaTestID="SettingsTransactionsScreen"
      title={LL.SETTINGS_TRANSACTIONS_TITLE()}
      body={
        <BaseView gap={24}>
          <SettingsSection
            title={LL.SETTINGS_TRANSACTIONS_DEFAULT_DELEGATION()}
            description={LL.SETTINGS_TRANSACTIONS_SELECT_DEFAULT_DELEGATION()}
          >
            <BaseView gap={16}>
              <DelegationOptions {...delegation} />
              {account ? (
                <AccountCard
                  testID="Selected_Delegation_Account"
                  account={account}
                  showOpacityWhenDisabled={false}
                  isZemtBalance
                  isBalanceVisible={isBalanceVisible}
                />
              ) : null}
              {url ? (
                <BaseCard testID="Selected_Delegation_Url">
                  <BaseText typographyFont="bodyBold" flexShrink={1}>
                    {url}
                  </BaseText>
                </BaseCard>
              ) : null}
            </BaseView>
          </SettingsSection>
          <SettingsSection
            title={LL.SETTINGS_TRANSACTIONS_SELECT_DELEGATION_URLS()}
            description={LL.SETTINGS_TRANSACTIONS_SELECT_DELEGATION_URLS_BODY()}
          >
            <BaseButton
              testID="Manage_Transactions_Urls"
              variant="link"
              haptics="Light"
              selfAlign="flex-start"
              px={0}
              title={LL.SETTINGS_TRANSACTIONS_MANAGE_URLS()}
              action={() => navigate(Routes.MANAGE_DELEGATION_URLS)}
            />
          </SettingsSection>
        </BaseView>
      }
    />
  )
}
