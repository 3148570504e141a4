/*
 * Shows an account's fiat balances, or a dash when the amount would mislead.
 */
import { combineFiatBalances } from '@/components/Fiat/combineFiatBalances'
import { FiatBalance } from '@/components/Fiat/FiatBalance'
import { useAccountFiat } from '@/components/Fiat/useAccountFiat'
import { QSK } from '@/constants/tokens'
import { BaseText } from '@/design/components/BaseText'
import { useAppSelector } from '@/store/hooks'
import { selectBalanceForTokenByAccount } from '@/store/selectors/balanceSelectors'
import type { Account } from '@/types'

type Props = { account: Account; isVisible: boolean; isLoading: boolean }

/** What one account is worth; no amount while that isn't known, which is not the same as nothing. */
export function AccountDetailFiatBalance({ account, isVisible, isLoading }: Props) {
  const { balances, isIncomplete, lacksPrices } = useAccountFiat(account.address)
  // No stored QSK entry means the balance wasn't read yet; a stored zero counts as read and may be
  // shown as zero.
  const wasRead = useAppSelector(
    state => selectBalanceForTokenByAccount(state, QSK.address, account.address) !== undefined,
  )
  // Leads to the dash only if the known balances add up to 0. With 12 known and a price lacking,
  // 12 is shown, whereas `isIncomplete` gives the dash whatever the sum.
  const isUnknown = !wasRead || lacksPrices
  if (isIncomplete || (isUnknown && combineFiatBalances(balances).amount === 0)) {
    return (
      <BaseText typographyFont="captionRegular" style={{ opacity: 0.7 }}>
        –
      </BaseText>
    )
  }
  return (
    <FiatBalance
      balances={balances}
      isVisible={isVisible}
      isLoading={isLoading}
      typographyFont="captionRegular"
      style={{ opacity: 0.7 }}
    />
  )
}
