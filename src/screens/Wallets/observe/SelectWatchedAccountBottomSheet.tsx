/*
 * Shows the account that is about to be watched, with its balance, and asks for consent. It keeps
 * no state: the account, the balance and the callbacks come from the parent, and without an
 * account just the title appears.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { AccountCard } from '@/components/Accounts/AccountCard'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { useI18nContext } from '@/i18n'
import type { Account } from '@/types'

type Props = {
  account?: Account
  /** In whole coins; absent while it isn't known. */
  formattedBalance?: string
  /**
   * Shown unless the parent says otherwise.
   */
  isBalanceVisible?: boolean
  confirmAccount: () => void
  /**
   * Called after a confirmation, whereas `onDismiss` is handed to the sheet itself.
   */
  closeBottomSheet?: () => void
  onDismiss?: () => void
  ref?: Ref<BottomSheetModal>
}

/** A tap on the account confirms it. */
export function SelectWatchedAccountBottomSheet({
  account,
  formattedBalance,
  isBalanceVisible = true,
  confirmAccount,
  closeBottomSheet,
  onDismiss,
  ref,
}: Props) {
  const { LL } = useI18nContext()
  const confirm = () => {
    // Confirms before closing, so the parent acts while the account is still on display.
    confirmAccount()
    closeBottomSheet?.()
  }
  return (
    <BaseBottomSheet
      ref={ref}
      dynamicHeight
      title={LL.SB_CONFIRM_OPERATION()}
      onDismiss={onDismiss}
      contentStyle={{ gap: 16 }}
    >
      {account ? (
        <AccountCard
          testID="watched-account"
          account={account}
          formattedBalance={formattedBalance}
          isBalanceVisible={isBalanceVisible}
          onPress={confirm}
        />
      ) : null}
    </BaseBottomSheet>
  )
}
