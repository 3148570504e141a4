import { AccountCard } from '@/components/Accounts/AccountCard'
import { useSetSelectedAccount } from '@/components/hooks/useSetSelectedAccount'
import { SelectAccountBottomSheet } from '@/components/Pickers/SelectAccountBottomSheet'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import type { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import type { AccountWithDevice } from '@/types'

type Props = {
  account: AccountWithDevice
  /** With it the user may choose among `accounts`. */
  picker?: ReturnType<typeof useBottomSheetModal>
  accounts?: AccountWithDevice[]
  /** The dApp named the account: a press doesn't open the picker. */
  isFixed?: boolean
}

const NONE: AccountWithDevice[] = []

export function SigningAccount({ account, picker, accounts = NONE, isFixed = false }: Props) {
  const { LL } = useI18nContext()
  const { onSetSelectedAccount } = useSetSelectedAccount()
  return (
    <BaseView gap={12}>
      <BaseText typographyFont="subSubTitle">{LL.CONNECTED_APP_SELECTED_ACCOUNT_LABEL()}</BaseText>
      <AccountCard
        testID="request-account"
        account={account}
        showOpacityWhenDisabled={false}
        onPress={picker && !isFixed ? picker.onOpen : undefined}
      />
      {picker ? (
        <SelectAccountBottomSheet
          ref={picker.ref}
          accounts={accounts}
          selectedAccount={account}
          setSelectedAccount={onSetSelectedAccount}
          closeBottomSheet={picker.onClose}
        />
      ) : null}
    </BaseView>
  )
}
