/*
 * Derives the lists of accounts that screens work with from the stored accounts, the devices and
 * the selected address. Stored accounts are first joined with their devices, and the other lists
 * are filtered from that result, so they keep its order. An account whose device is missing makes
 * the join throw, and with it every selector built on it.
 */
import { createSelector } from '@reduxjs/toolkit'
import { type AccountWithDevice, DEVICE_TYPE, type Device } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { AddressUtils } from '@/utils/AddressUtils'
import type { RootState } from '../types'
import { createListSelector } from './createListSelector'
import { selectDevicesState } from './deviceSelectors'

const { compareAddresses } = AddressUtils

export const selectAccountsState = (state: RootState) => state.accounts

const selectStoredAccounts = (state: RootState) => state.accounts.accounts

export const selectSelectedAccountAddress = (state: RootState) => state.accounts.selectedAccount

/**
 * Passes the caller's second argument on as an input of the selectors below, so that their result
 * depends on it.
 */
const addressArgument = (_state: RootState, address?: string) => address

/** Every account joined with its device, in the order of the devices; watch-only ones come last. */
export const selectAccounts = createListSelector(
  [selectStoredAccounts, selectDevicesState],
  (accounts, devices): AccountWithDevice[] => {
    // Remembers the device found for each root address, so accounts of the same wallet search the
    // devices once. A failed search is remembered too, hence the test with has rather than get.
    const byAddress = new Map<string, Device | undefined>()
    const deviceOf = (rootAddress: string) => {
      if (!byAddress.has(rootAddress)) {
        const device = devices.find(candidate => compareAddresses(candidate.rootAddress, rootAddress))
        byAddress.set(rootAddress, device)
      }
      return byAddress.get(rootAddress)
    }
    const joined = accounts.map((account): AccountWithDevice => {
      if (AccountUtils.isObservedAccount(account)) return account
      const device = deviceOf(account.rootAddress)
      // restoreState drops such accounts at the start; later changes must not remove a device and
      // leave its accounts behind.
      if (!device) throw new Error(`No device found for account ${account.address}`)
      return { ...account, device }
    })
    // An account without a device takes the number of accounts as its position: among three
    // accounts it gets 3 and follows devices at 0 and 1. This relies on device positions staying
    // below that number.
    const position = ({ device }: AccountWithDevice) => device?.position ?? accounts.length
    // Sorting in place is fine here, since map made a new array. Accounts of one device keep their
    // stored order because the sort is stable.
    return joined.sort((a, b) => position(a) - position(b))
  },
)

/**
 * Falls back to the first account when no address matches, so it is undefined only when there are
 * no accounts.
 */
export const selectSelectedAccountOrNull = createSelector(
  [selectAccounts, selectSelectedAccountAddress],
  (accounts, selected): AccountWithDevice | undefined =>
    accounts.find(account => compareAddresses(account.address, selected)) ?? accounts[0],
)

/**
 * For callers that can't do without an account; throws when the list is empty.
 */
export const selectSelectedAccount = (state: RootState): AccountWithDevice => {
  const account = selectSelectedAccountOrNull(state)
  if (!account) throw new Error('Failed to find selected account')
  return account
}

/**
 * Leaves out the account that is actually in use, which may be the fallback to the first one.
 * selectVisibleAccountsButSelected goes by the stored address instead.
 */
export const selectOtherAccounts = createListSelector(
  [selectAccounts, selectSelectedAccount],
  (accounts, selected) => accounts.filter(account => !compareAddresses(account.address, selected.address)),
)

export const selectVisibleAccounts = createListSelector([selectAccounts], accounts =>
  accounts.filter(account => account.visible),
)

export const selectVisibleAccountsWithoutObserved = createListSelector([selectVisibleAccounts], accounts =>
  accounts.filter(account => !AccountUtils.isObservedAccount(account)),
)

export const selectVisibleAccountsButSelected = createListSelector(
  [selectVisibleAccounts, selectSelectedAccountAddress],
  (accounts, selected) => accounts.filter(account => !compareAddresses(account.address, selected)),
)

/**
 * The type admits undefined so that includes accepts the type of a missing device, which matches
 * neither entry.
 */
const SPONSORING_TYPES: (DEVICE_TYPE | undefined)[] = [
  DEVICE_TYPE.LOCAL_MNEMONIC,
  DEVICE_TYPE.LOCAL_PRIVATE_KEY,
]

/** Accounts that may pay fees for the selected one: their key is on this phone. */
export const selectDelegationAccounts = createListSelector(
  [selectAccounts, selectSelectedAccountAddress],
  (accounts, selected) =>
    accounts.filter(
      account =>
        SPONSORING_TYPES.includes(account.device?.type) && !compareAddresses(account.address, selected),
    ),
)

export const selectAccountsByDevice = createListSelector(
  [selectAccounts, addressArgument],
  (accounts, rootAddress) => accounts.filter(account => compareAddresses(account.rootAddress, rootAddress)),
)

/**
 * Strict equality, unlike the other lookups: the address must be spelled as it is stored.
 */
export const selectAccountByAddress = createSelector([selectAccounts, addressArgument], (accounts, address) =>
  accounts.find(account => account.address === address),
)

export const selectQnsNameOrAddress = (
  state: RootState,
  address: string,
  display: [before?: number, after?: number] = [],
): string => {
  // An empty name counts as none. The address is then shown as stored, or as given when no account
  // has it.
  const account = selectAccounts(state).find(candidate => compareAddresses(candidate.address, address))
  return account?.qnsName || AddressUtils.humanAddress(account?.address ?? address, ...display)
}
