/*
 * A full-width confirm button that leaves both the decision whether it may be pressed and the work
 * itself to the transaction screen.
 */
import { BaseButton } from '@/design/components/BaseButton'
import { useI18nContext } from '@/i18n'
import type { TransactionScreen } from '@/transactions/useTransactionScreen'

/**
 * Needs just these two members, not the whole screen object.
 */
type Props = { transaction: Pick<TransactionScreen, 'isDisabledButtonState' | 'onSubmit'> }

/** Signs and sends what the screen shows. */
export function ConfirmTransactionButton({ transaction }: Props) {
  const { LL, toUpper } = useI18nContext()
  return (
    <BaseButton
      testID="confirm-send-button"
      w={100}
      haptics="Medium"
      title={toUpper(LL.COMMON_BTN_CONFIRM())}
      disabled={transaction.isDisabledButtonState}
      action={transaction.onSubmit}
    />
  )
}
