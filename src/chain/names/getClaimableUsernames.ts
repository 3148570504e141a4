import { type AccountWithDevice, DEVICE_TYPE } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { AddressUtils, type QnsEntry } from '@/utils/AddressUtils'

/**
 * Addresses of the accounts that can claim a username. One whose name isn't known yet can't: a second name would
 * take the place of the first.
 */
export const getClaimableUsernames = (
  names: readonly QnsEntry[] | undefined,
  accounts: readonly AccountWithDevice[],
): string[] =>
  accounts
    .filter(
      account =>
        account.visible &&
        !AccountUtils.isObservedAccount(account) &&
        account.device?.type !== DEVICE_TYPE.LEDGER &&
        names?.find(({ address }) => AddressUtils.compareAddresses(address, account.address))?.name === '',
    )
    .map(({ address }) => address)
