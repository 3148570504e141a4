/*
 * Shows the account that is about to go, a warning and two buttons. It removes nothing and doesn't
 * close itself: both choices go to the caller.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { SheetButtons } from '@/components/Sheets/SheetButtons'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseText } from '@/design/components/BaseText'
import { useI18nContext } from '@/i18n'
import { isAndroid } from '@/platform/os'
import type { Account } from '@/types'
import { AccountDetailBox } from './AccountDetailBox'

type Props = {
  /**
   * Undefined until an account was chosen; the sheet then leaves out the card and keeps the rest.
   */
  accountToRemove?: Account
  isBalanceVisible: boolean
  onConfirm: () => void
  onCancel: () => void
  ref?: Ref<BottomSheetModal>
}

export function RemoveAccountWarningBottomSheet({
  accountToRemove,
  isBalanceVisible,
  onConfirm,
  onCancel,
  ref,
}: Props) {
  const { LL, toUpper } = useI18nContext()
  // The card has a fixed plain look: a hidden account isn't dimmed here, and there is no edit icon
  // or claim button, the latter because `canClaimUsername` defaults to false.
  return (
    <BaseBottomSheet ref={ref} dynamicHeight title={LL.BTN_REMOVE_ACCOUNT()} contentStyle={{ gap: 16 }}>
      {accountToRemove ? (
        <AccountDetailBox
          account={accountToRemove}
          isSelected={false}
          isDisabled={false}
          isEditable={false}
          isBalanceVisible={isBalanceVisible}
        />
      ) : null}
      <BaseText typographyFont="body">{LL.BD_ACCOUNT_REMOVAL()}</BaseText>
      {isAndroid() ? (
        <BaseText typographyFont="body">{LL.SB_UPGRADE_SECURITY_WARNING_ANDROID()}</BaseText>
      ) : null}
      <SheetButtons
        confirmTitle={toUpper(LL.BTN_REMOVE_ACCOUNT())}
        onConfirm={onConfirm}
        onCancel={onCancel}
      />
    </BaseBottomSheet>
  )
}
