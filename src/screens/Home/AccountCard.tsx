/*
 * Draws the card for the account it is handed: icon, name, badge or device name, an address pill
 * that can open two sheets, and the fiat balance below. It holds no state of its own. Whether the
 * balance is visible comes in as a prop, and a press on the eye in Balance dispatches the opposite
 * value to the store. The sheets belong to the parent, which passes down the functions that open
 * them.
 */
import { memo, useCallback } from 'react'
import { AccountIcon } from '@/components/Accounts/AccountIcon'
import { LedgerBadge } from '@/components/Accounts/LedgerBadge'
import { WatchedAccountBadge } from '@/components/Accounts/WatchedAccountBadge'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useAppDispatch } from '@/store/hooks'
import { setBalanceVisible } from '@/store/slices/userPreferencesSlice'
import { type AccountWithDevice, DEVICE_TYPE } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { AccountAddressButtonPill } from './AccountAddressButtonPill'
import { Balance } from './Balance'

type Props = {
  account: AccountWithDevice
  balanceVisible: boolean
  openSelectAccountBottomSheet: () => void
  openQRCodeSheet: () => void
  /** More tokens may turn up: the total isn't known yet. */
  isSearching: boolean
}

/** With large letters it takes more. */
const LEAST_HEIGHT = 162

/** Whose coins these are, and what they are worth. */
export const AccountCard = memo(function AccountCard({
  account,
  balanceVisible,
  openSelectAccountBottomSheet,
  openQRCodeSheet,
  isSearching,
}: Props) {
  const { colors } = useTheme()
  const dispatch = useAppDispatch()
  // Flips the value of the last render, so true dispatches false. balanceVisible has to be a
  // dependency: without it the callback would keep the first value, and later presses would
  // dispatch the same one again.
  const toggleVisible = useCallback(
    () => dispatch(setBalanceVisible(!balanceVisible)),
    [dispatch, balanceVisible],
  )
  // The left part has flex 1, so a long name is cut to one line and the pill beside it keeps its
  // place. An observed account gets its badge in place of the device lines; another account gets
  // the Ledger badge only if its device is of that type. A missing device leaves the line empty,
  // as both reads use optional chaining.
  return (
    <BaseView
      w={100}
      bg={colors.accountCard}
      borderRadius={12}
      p={16}
      justifyContent="space-between"
      gap={12}
      style={{ minHeight: LEAST_HEIGHT }}
    >
      <BaseView flexDirection="row" justifyContent="space-between" alignItems="flex-start" gap={12}>
        <BaseView flexDirection="row" flex={1} gap={12}>
          <AccountIcon address={account.address} size={45} />
          <BaseView flex={1} gap={6}>
            <BaseText
              typographyFont="buttonPrimary"
              color={colors.textReversed}
              numberOfLines={1}
              testID="HomeScreen_accountAlias"
            >
              {account.alias}
            </BaseText>
            {AccountUtils.isObservedAccount(account) ? (
              <WatchedAccountBadge bg={colors.background} textColor={colors.text} />
            ) : (
              // Below the badge there is room for the end of the name, which tells two of one model apart.
              <BaseView gap={4}>
                {account.device?.type === DEVICE_TYPE.LEDGER ? (
                  <LedgerBadge bg={colors.textReversed} logoStyle={{ color: colors.text }} />
                ) : null}
                <BaseText typographyFont="captionMedium" color={colors.textReversed} numberOfLines={2}>
                  {account.device?.alias}
                </BaseText>
              </BaseView>
            )}
          </BaseView>
        </BaseView>
        <AccountAddressButtonPill
          text={account.address}
          openQRCodeSheet={openQRCodeSheet}
          switchAccount={openSelectAccountBottomSheet}
        />
      </BaseView>
      <Balance isVisible={balanceVisible} isSearching={isSearching} toggleVisible={toggleVisible} />
    </BaseView>
  )
})
