/*
 * Shows the label, the eye that hides or shows the amount, and the account's fiat total. The eye
 * pictures the present state, open while the amount is visible, and a press calls toggleVisible,
 * so the flag changes outside and returns as isVisible.
 */
import { memo } from 'react'
import { AccountFiatBalance } from '@/components/Fiat/AccountFiatBalance'
import { useAreBalancesLoading } from '@/components/Fiat/useAreBalancesLoading'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

type Props = { isVisible: boolean; isSearching: boolean; toggleVisible: () => void }

export const Balance = memo(function Balance({ isVisible, isSearching, toggleVisible }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // Joined below with isSearching: if either is true the total counts as loading, so a sum isn't
  // presented as final while tokens may still be added.
  const isLoading = useAreBalancesLoading()
  return (
    <BaseView gap={4}>
      <BaseView flexDirection="row" gap={8}>
        <BaseText typographyFont="body" color={colors.textReversed}>
          {LL.BD_YOUR_BALANCE()}
        </BaseText>
        <BaseIcon
          name={isVisible ? 'icon-eye' : 'icon-eye-off'}
          size={18}
          color={colors.textReversed}
          haptics="Light"
          action={toggleVisible}
          testID="toggle-balance-visibility"
        />
      </BaseView>
      <BaseView flexDirection="row" alignItems="baseline" justifyContent="flex-start">
        <AccountFiatBalance isVisible={isVisible} isLoading={isLoading || isSearching} />
      </BaseView>
    </BaseView>
  )
})
