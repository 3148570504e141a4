/*
 * Lists the accounts under one root address and hosts what can be done with them. Removal goes in
 * steps: a row asks, `useAccountDelete` accepts the account, the warning sheet is confirmed, the
 * identity check passes, and only then is the account deleted. The sheets and the identity prompt
 * exist once beside the list and serve all its rows.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { FlatList } from 'react-native'
import { useClaimableUsernames } from '@/chain/names/useClaimableUsernames'
import { EditIconHeaderButton } from '@/components/HeaderButtons/EditIconHeaderButton'
import { PlusIconHeaderButton } from '@/components/HeaderButtons/PlusIconHeaderButton'
import { useSetSelectedAccount } from '@/components/hooks/useSetSelectedAccount'
import { Layout } from '@/components/Layout/Layout'
import { IdentityPrompt } from '@/components/Security/IdentityPrompt'
import { closeRows, type SwipeHandle } from '@/components/SwipeableRow/swipeHandles'
import type { Routes } from '@/constants/routes'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { untilSettled } from '@/design/components/SettlingCover'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { showSuccessToast } from '@/platform/toast'
import { addAccountForDevice } from '@/store/actions/deviceActions'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectAccountsByDevice, selectSelectedAccountOrNull } from '@/store/selectors/accountSelectors'
import { selectDevice } from '@/store/selectors/deviceSelectors'
import { selectBalanceVisible } from '@/store/selectors/preferenceSelectors'
import { useCheckIdentity } from '@/transactions/identity/useCheckIdentity'
import { type Account, DEVICE_TYPE } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import type { WalletsRouteParams } from '../routeParams'
import { AccountRow } from './AccountRow'
import { ClaimableBanner } from './ClaimableBanner'
import { EditWalletAccountBottomSheet } from './EditWalletAccountBottomSheet'
import { RemoveAccountWarningBottomSheet } from './RemoveAccountWarningBottomSheet'
import { useAccountDelete } from './useAccountDelete'
import { useCloseWhen } from './useCloseWhen'
import { useRenaming } from './useRenaming'

/**
 * Wallet types that get the add button. `undefined` is in the element type so that `includes`
 * takes `wallet?.type`; it isn't in the list, so without a wallet there is no button.
 */
const HD_TYPES: (DEVICE_TYPE | undefined)[] = [DEVICE_TYPE.LOCAL_MNEMONIC, DEVICE_TYPE.LEDGER]

/** One wallet with its accounts, or one watch-only account. */
export function WalletDetailScreen() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const { rootAddress } =
    useRoute<RouteProp<WalletsRouteParams, typeof Routes.WALLET_DETAILS>>().params.device
  // Undefined for a watch-only account and once the wallet is gone. Editing the wallet, adding
  // accounts and swiping are then unavailable.
  const wallet = useAppSelector(state => selectDevice(state, rootAddress))
  const accounts = useAppSelector(state => selectAccountsByDevice(state, rootAddress))
  // Supplies the title when there is no wallet.
  const watched = accounts.find(AccountUtils.isObservedAccount)
  const selected = useAppSelector(selectSelectedAccountOrNull)?.address
  const isBalanceVisible = useAppSelector(selectBalanceVisible)
  const { onSetSelectedAccount } = useSetSelectedAccount()
  // A ref, so that changes to the map don't render the screen again.
  const rows = useRef(new Map<string, SwipeHandle>())
  // Compared by address for each row, so one account at a time counts as open.
  const [openAccount, setOpenAccount] = useState<Account>()
  const removalSheet = useBottomSheetModal()
  const { accountToRemove, setAccountToRemove, deleteAccount } = useAccountDelete()
  // Deletion hangs on the confirmed identity, not on the sheet's button. `deleteAccount` then
  // checks again that the account isn't the only one: with two accounts the request passes, but if
  // the other has gone by the time of the check, the user gets the warning and nothing is deleted.
  const removal = useCheckIdentity({ allowAutoPassword: false, onIdentityConfirmed: deleteAccount })
  const { editWallet, editAccount, sheet } = useRenaming(wallet)
  // Also finds the names of accounts that are added here.
  const { unclaimedAddresses } = useClaimableUsernames()
  // Counts this list only: with three unclaimed addresses of which one is listed here, the banner
  // says 1. At 0 there is no banner.
  const usernames = accounts.filter(({ address }) => unclaimedAddresses.includes(address)).length

  // Both have to be missing. Testing the wallet alone would close the screen of a watch-only
  // account at once.
  useCloseWhen(!wallet && !watched)

  // Rows close even if the request is refused. The sheet opens only for an accepted account; the
  // only one of its wallet brings a warning toast instead.
  const askToRemove = (account: Account) => {
    closeRows(rows)
    if (setAccountToRemove(account)) removalSheet.onOpen()
  }
  // If the dispatch throws, the success toast isn't reached. The result of `untilSettled` goes
  // back to the button that ran the action.
  const addAccount = () => {
    if (!wallet) return
    dispatch(addAccountForDevice(wallet))
    showSuccessToast({ text1: LL.WALLET_MANAGEMENT_NOTIFICATION_CREATE_ACCOUNT_SUCCESS() })
    return untilSettled()
  }

  return (
    <Layout
      safeAreaTestID="WalletDetailScreen"
      title={(wallet ?? watched)?.alias ?? ''}
      headerRightElement={
        <BaseView flexDirection="row" gap={8}>
          {wallet && wallet.type !== DEVICE_TYPE.LEDGER ? <EditIconHeaderButton action={editWallet} /> : null}
          {HD_TYPES.includes(wallet?.type) ? <PlusIconHeaderButton action={addAccount} /> : null}
        </BaseView>
      }
      fixedHeader={
        <>
          <BaseText typographyFont="body" py={8} testID="account-count">
            {LL.WALLET_DETAIL_ACCOUNTS_NUMER({ count: accounts.length })}
          </BaseText>
          {usernames > 0 ? <ClaimableBanner usernames={usernames} /> : null}
        </>
      }
      fixedBody={
        <>
          <FlatList
            testID="accounts"
            data={accounts}
            keyExtractor={({ address }) => address}
            ListFooterComponent={<BaseSpacer height={20} />}
            renderItem={({ item }) => (
              <AccountRow
                account={item}
                isSelected={item.address === selected}
                isBalanceVisible={isBalanceVisible}
                canClaimUsername={unclaimedAddresses.includes(item.address)}
                swipeableItemRefs={rows}
                swipeEnabled={wallet !== undefined}
                setSelectedItem={setOpenAccount}
                isOpen={openAccount?.address === item.address}
                onSelect={onSetSelectedAccount}
                onEdit={editAccount}
                onRemove={askToRemove}
              />
            )}
          />
          <RemoveAccountWarningBottomSheet
            ref={removalSheet.ref}
            accountToRemove={accountToRemove}
            isBalanceVisible={isBalanceVisible}
            onConfirm={() => {
              // Closing the sheet leaves `accountToRemove` set, which `deleteAccount` still needs
              // after the identity check.
              removalSheet.onClose()
              // Not awaited: the deletion follows through `onIdentityConfirmed`, not from this
              // call's result.
              void removal.checkIdentityBeforeOpening()
            }}
            onCancel={removalSheet.onClose}
          />
          <EditWalletAccountBottomSheet {...sheet} />
          <IdentityPrompt check={removal} />
        </>
      }
    />
  )
}
