import { SwipeableRow, type SwipeableRowProps } from '@/components/SwipeableRow/SwipeableRow'
import type { Account } from '@/types'
import { AccountDetailBox } from './AccountDetailBox'
import { ACCOUNT_UNDERLAY_WIDTH, AccountUnderlay } from './AccountUnderlay'

type Props = Pick<
  SwipeableRowProps<Account>,
  'swipeableItemRefs' | 'setSelectedItem' | 'isOpen' | 'swipeEnabled'
> & {
  account: Account
  isSelected: boolean
  isBalanceVisible: boolean
  canClaimUsername: boolean
  onSelect: (account: Account) => void
  onEdit: (account: Account) => void
  onRemove: (account: Account) => void
}

const snapPoints = [ACCOUNT_UNDERLAY_WIDTH]

export function AccountRow({
  account,
  isSelected,
  isBalanceVisible,
  canClaimUsername,
  onSelect,
  onEdit,
  onRemove,
  ...swiping
}: Props) {
  return (
    <SwipeableRow
      item={account}
      itemKey={account.address}
      handleTrashIconPress={onRemove}
      canDelete={!isSelected}
      onPress={() => account.visible && onSelect(account)}
      snapPointsLeft={snapPoints}
      customUnderlay={
        <AccountUnderlay account={account} isSelected={isSelected} confirmRemoveAccount={onRemove} />
      }
      xMargins={16}
      {...swiping}
    >
      <AccountDetailBox
        account={account}
        isSelected={isSelected}
        isDisabled={!account.visible}
        isBalanceVisible={isBalanceVisible}
        canClaimUsername={canClaimUsername}
        onEditPress={onEdit}
      />
    </SwipeableRow>
  )
}
