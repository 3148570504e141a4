import { toWatchedEntry, type WalletEntry } from '@/components/Pickers/WalletEntry'
import { selectAccounts, selectAccountsByDevice } from '@/store/selectors/accountSelectors'
import { createListSelector } from '@/store/selectors/createListSelector'
import { selectDevices } from '@/store/selectors/deviceSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { removeAccountsByDevice } from '@/store/slices/accountSlice'
import { removeBalancesByAddress } from '@/store/slices/balanceSlice'
import { removeDevice } from '@/store/slices/deviceSlice'
import type { AppThunk, RootState } from '@/store/types'
import type { Account } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { AddressUtils } from '@/utils/AddressUtils'

/** The wallets in their order, and after them the watch-only accounts. */
export const selectWalletEntries = createListSelector(
  [(state: RootState) => selectDevices(state), selectAccounts],
  (devices, accounts): WalletEntry[] => [
    ...devices,
    ...accounts.filter(AccountUtils.isObservedAccount).map(toWatchedEntry),
  ],
)

/** The user can't be left without any wallet; a watch-only account is none. */
export const canRemoveWallet = (entry: WalletEntry, deviceCount: number): boolean =>
  AccountUtils.isObservedAccount(entry) || deviceCount > 1

/** `select` moves the selection, and the screens with it, off an account that is about to go. */
export const removeWallet =
  (entry: WalletEntry, select: (account: Account) => void): AppThunk =>
  (dispatch, getState) => {
    const state = getState()
    const { rootAddress } = entry
    if (!canRemoveWallet(entry, state.devices.length)) throw new Error('Cannot delete the last device!')

    const accountAddress = selectAccountsByDevice(state, rootAddress).map(({ address }) => address)
    const { selectedAccount } = state.accounts
    if (accountAddress.some(address => AddressUtils.compareAddresses(address, selectedAccount))) {
      const next = selectAccounts(state).find(
        account => !AddressUtils.compareAddresses(account.rootAddress, rootAddress),
      )
      if (next) select(next)
    }
    // The accounts go first: one without its wallet could not be read.
    dispatch(removeAccountsByDevice({ rootAddress }))
    dispatch(removeDevice({ rootAddress }))
    dispatch(removeBalancesByAddress({ network: selectSelectedNetwork(state).type, accountAddress }))
  }
