/*
 * Reads the delegation settings of the selected network and checks them against what exists now: a
 * stored account must still be there with its device, and a stored URL must still be in the list.
 * The default option rests on both checks, so it doesn't name a sponsor that the other selectors
 * can't return. Settings are keyed by genesis id, whereas balances are keyed by network type.
 */
import { createSelector } from '@reduxjs/toolkit'
import { ZEMT } from '@/constants/tokens'
import { type AccountWithDevice, DelegationType } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { readAmount } from '../readAmount'
import type { RootState } from '../types'
import { selectAccounts, selectDelegationAccounts } from './accountSelectors'
import { createListSelector, NO_ITEMS } from './createListSelector'
import { selectSelectedNetwork } from './networkSelectors'

const { compareAddresses } = AddressUtils

export const selectDelegationState = (state: RootState) => state.delegation

/**
 * Undefined while nothing is stored for this network, hence the `?.` in its readers.
 */
const selectSettings = (state: RootState) => state.delegation[selectSelectedNetwork(state).genesis.id]

export const selectDelegationUrls = (state: RootState): string[] => selectSettings(state)?.urls ?? NO_ITEMS

/** The living account: the stored copy may be old, and its wallet may be gone. */
export const getDefaultDelegationAccount = createSelector(
  [selectAccounts, (state: RootState) => selectSettings(state)?.defaultDelegationAccount?.address],
  (accounts, address): AccountWithDevice | undefined =>
    accounts.find(account => account.device && compareAddresses(account.address, address)),
)

/** Earlier versions kept a sponsor that the user had deleted. */
export const getDefaultDelegationUrl = (state: RootState): string | undefined =>
  selectDelegationUrls(state).find(url => url === selectSettings(state)?.defaultDelegationUrl)

export const getDefaultDelegationOption = (state: RootState): DelegationType => {
  const option = selectSettings(state)?.defaultDelegationOption ?? DelegationType.NONE
  // With the option URL and a stored sponsor that is no longer in `urls`,
  // `getDefaultDelegationUrl` gives undefined and the result is NONE. The stored option isn't
  // touched, so it applies again once the sponsor is back.
  const isOrphaned =
    (option === DelegationType.ACCOUNT && !getDefaultDelegationAccount(state)) ||
    (option === DelegationType.URL && !getDefaultDelegationUrl(state))
  return isOrphaned ? DelegationType.NONE : option
}

/**
 * `||` rather than `??`, so an empty symbol is replaced as well.
 */
export const selectDefaultDelegationToken = (state: RootState): string =>
  selectSettings(state)?.defaultToken || ZEMT.symbol

/** The sponsoring accounts that hold the gas token on the selected network, largest holding first. */
export const selectDelegationAccountsWithZemt = createListSelector(
  [selectDelegationAccounts, (state: RootState) => state.balances[selectSelectedNetwork(state).type]],
  (accounts, balances = {}) => {
    const zemtOf = (address: string): bigint => {
      // A stored key may be spelled differently from the account's address, so it is searched for
      // instead of being used directly.
      const stored = Object.keys(balances).find(key => compareAddresses(key, address))
      const record = balances[stored ?? '']?.find(balance =>
        compareAddresses(balance.tokenAddress, ZEMT.address),
      )
      return readAmount(record?.balance) ?? 0n
    }
    // Amounts are read once per account, before the sort. They are bigints and a comparator must
    // return a number, so they are compared, not subtracted: 5n against 20n gives 1, which puts
    // 20n first.
    return accounts
      .map(account => ({ account, amount: zemtOf(account.address) }))
      .filter(({ amount }) => amount > 0n)
      .sort((a, b) => (a.amount < b.amount ? 1 : a.amount > b.amount ? -1 : 0))
      .map(({ account }) => account)
  },
)
