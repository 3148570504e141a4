import { selectAccounts } from '@/store/selectors/accountSelectors'
import type { RootState } from '@/store/types'
import { DEVICE_TYPE, type WatchedAccount } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { AddressUtils } from '@/utils/AddressUtils'

/** The account that watches the address, or the key of the text that says why there is none. */
export function watchAddress(
  state: RootState,
  address: string,
): WatchedAccount | 'ERROR_INVALID_ADDRESS' | 'ERROR_WALLET_ALREADY_EXISTS' {
  // A typing mistake would show a QR code to which coins are sent that nobody can fetch.
  if (!AddressUtils.isValid(address) || AddressUtils.hasWrongChecksum(address)) return 'ERROR_INVALID_ADDRESS'
  const accounts = selectAccounts(state)
  if (accounts.some(account => AddressUtils.compareAddresses(account.address, address)))
    return 'ERROR_WALLET_ALREADY_EXISTS'
  const count = accounts.filter(AccountUtils.isObservedAccount).length
  return {
    address,
    rootAddress: address,
    alias: AccountUtils.nextAlias(count + 1, 'Wallet'),
    visible: true,
    type: DEVICE_TYPE.LOCAL_WATCHED,
    index: -1,
  }
}
