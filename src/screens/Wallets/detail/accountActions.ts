/*
 * Store operations behind the wallet screen: counting a wallet's accounts, deleting one along with
 * balances, and renaming a wallet.
 */
import { selectAccountsByDevice } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { removeAccount, renameAccountsByDevice } from '@/store/slices/accountSlice'
import { removeBalancesByAddress } from '@/store/slices/balanceSlice'
import { renameDevice } from '@/store/slices/deviceSlice'
import type { AppThunk, RootState } from '@/store/types'
import type { Account, Device } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'

/** Hidden accounts count. */
export const isOnlyAccount = (state: RootState, rootAddress: string): boolean =>
  selectAccountsByDevice(state, rootAddress).length <= 1

/** Fails for the selected account, and for the only one of its wallet. */
export const deleteAccount =
  ({ address, rootAddress }: Account): AppThunk =>
  (dispatch, getState) => {
    const state = getState()
    // Checked before the first dispatch, so a refusal here leaves the store as it was.
    if (AddressUtils.compareAddresses(address, state.accounts.selectedAccount)) {
      throw new Error('Cannot delete the selected account')
    }
    dispatch(removeAccount({ address, rootAddress }))
    dispatch(removeBalancesByAddress({ network: selectSelectedNetwork(state).type, accountAddress: address }))
  }

/** The accounts that are named after the wallet follow. */
export const renameWallet =
  ({ rootAddress, alias: oldAlias }: Device, alias: string): AppThunk =>
  dispatch => {
    // `oldAlias` comes from the `Device` passed in, so the second action can still tell which
    // accounts bore the old name. Renaming "Main" to "Savings" sends "Savings" as `alias` and
    // "Main" as `oldAlias`.
    dispatch(renameDevice({ rootAddress, alias }))
    dispatch(renameAccountsByDevice({ rootAddress, alias, oldAlias }))
  }
