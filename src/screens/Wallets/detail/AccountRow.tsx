/*
 * Puts an account card into a swipeable row and connects the ways to act on it: a press, the named
 * actions and the buttons underneath. Visibility and claiming are handled here; selecting,
 * renaming and removing go back to the caller.
 */
import { SwipeableRow, type SwipeableRowProps } from '@/components/SwipeableRow/SwipeableRow'
import { useI18nContext } from '@/i18n'
import { useAppDispatch } from '@/store/hooks'
import { toggleAccountVisibility } from '@/store/slices/accountSlice'
import type { Account } from '@/types'
import { AccountDetailBox } from './AccountDetailBox'
import { ACCOUNT_UNDERLAY_WIDTH, AccountUnderlay } from './AccountUnderlay'
import { useClaim } from './useClaim'

type Props = Pick<
  SwipeableRowProps<Account>,
  'swipeableItemRefs' | 'setSelectedItem' | 'isOpen' | 'swipeEnabled'
> & {
  account: Account
  isSelected: boolean
  isBalanceVisible: boolean
  canClaimUsername: boolean
  /**
   * Called for visible accounts only: a press on a hidden one does nothing.
   */
  onSelect: (account: Account) => void
  onEdit: (account: Account) => void
  onRemove: (account: Account) => void
}

/**
 * Kept outside the component so that each render passes the same array.
 */
const snapPoints = [ACCOUNT_UNDERLAY_WIDTH]

/**
 * `swiping` goes on to `SwipeableRow` whole and is spread last, so it would win over a prop of the
 * same name set before it.
 */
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
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const claim = useClaim(account)
  const toggle = () => dispatch(toggleAccountVisibility({ address: account.address }))
  // The label tells what a press will do, so a visible account gets the hide text. The action is
  // left out for the selected account and where swiping is off.
  const hide = { name: 'hide', label: account.visible ? LL.COMMON_HIDE() : LL.COMMON_SHOW(), run: toggle }
  return (
    <SwipeableRow
      item={account}
      itemKey={account.address}
      handleTrashIconPress={onRemove}
      canDelete={!isSelected}
      actions={[
        { name: 'rename', label: LL.BTN_RENAME_ACCOUNT(), run: () => onEdit(account) },
        ...(isSelected || !swiping.swipeEnabled ? [] : [hide]),
        ...(canClaimUsername ? [{ name: 'claim', label: LL.BTN_CLAIM(), run: claim }] : []),
      ]}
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
