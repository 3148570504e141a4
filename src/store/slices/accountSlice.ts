/*
 * Keeps the user's accounts and the address of the selected one. Accounts enter through
 * addAccount, which normalizes their addresses, and later reducers find them by comparing
 * addresses rather than raw text. The removing reducers protect the selection: they move it or
 * refuse by throwing, in which case the state stays as it was. Updates for an unknown address are
 * silently ignored.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { Account } from '@/types'
import { AddressUtils, type QnsEntry } from '@/utils/AddressUtils'
import { HexUtils } from '@/utils/HexUtils'
import { storeNames } from './storeNames'

export interface AccountSliceState {
  accounts: Account[]
  /**
   * An address, not a copy of the account, so renames and other edits need no second update.
   * Undefined until the first account is added.
   */
  selectedAccount?: string
}

export const initialAccountState: AccountSliceState = { accounts: [], selectedAccount: undefined }

/** Compared as plain text: a wallet's name may hold any character. */
const isNumbered = (alias: string, name: string) =>
  alias.startsWith(`${name} `) && /^\d+$/.test(alias.slice(name.length + 1))

const { compareAddresses } = AddressUtils

/**
 * Returns the stored entry itself, so a reducer may assign to its fields. Undefined when nothing
 * matches, which callers must check.
 */
const find = (state: AccountSliceState, address: string) =>
  state.accounts.find(account => compareAddresses(account.address, address))

export const AccountSlice = createSlice({
  name: 'accounts',
  initialState: initialAccountState,
  reducers: {
    /** Appends the accounts whose address is new, and selects the first of them. */
    addAccount: (state, { payload }: PayloadAction<Account | Account[]>) => {
      const added = (Array.isArray(payload) ? payload : [payload])
        .map(account => ({
          ...account,
          address: HexUtils.normalize(account.address),
          rootAddress: HexUtils.normalize(account.rootAddress),
        }))
        .filter(account => !find(state, account.address))
      // Without this, added[0] would be undefined below. Adding known accounts changes neither the
      // list nor the selection.
      if (added.length === 0) return
      state.accounts.push(...added)
      state.selectedAccount = added[0].address
    },
    removeAccount: (state, { payload }: PayloadAction<Pick<Account, 'address' | 'rootAddress'>>) => {
      if (state.accounts.length <= 1) throw new Error('Cannot delete the last account!')
      // Each wallet must keep at least one account. Dropping a whole wallet is the task of
      // removeAccountsByDevice.
      const ofDevice = state.accounts.filter(a => compareAddresses(a.rootAddress, payload.rootAddress))
      if (ofDevice.length <= 1) throw new Error('Cannot delete the last account on the device!')

      // The selection moves before the entry goes. With A, B, C stored and B selected, removing B
      // selects A, the first other one in stored order.
      if (compareAddresses(state.selectedAccount, payload.address)) {
        const next = state.accounts.find(account => !compareAddresses(account.address, payload.address))
        state.selectedAccount = next?.address
      }
      const index = state.accounts.findIndex(account => compareAddresses(account.address, payload.address))
      // The check matters: for an unknown address the index is -1, and splice(-1, 1) would remove
      // the last account.
      if (index >= 0) state.accounts.splice(index, 1)
    },
    removeAccountsByDevice: (state, { payload }: PayloadAction<{ rootAddress: string }>) => {
      const kept = state.accounts.filter(a => !compareAddresses(a.rootAddress, payload.rootAddress))
      // Unlike removeAccount, this doesn't pick a new selection, so the caller must first select
      // an account of another wallet. An empty remainder is refused as well.
      if (!kept.some(account => compareAddresses(account.address, state.selectedAccount))) {
        throw new Error('Cannot delete the selected account!')
      }
      // filter returns a new array even if nothing was dropped, so assigning it only on a change
      // keeps the list's identity.
      if (kept.length < state.accounts.length) state.accounts = kept
    },
    setSelectedAccount: (state, { payload }: PayloadAction<{ address: string }>) => {
      if (find(state, payload.address)) state.selectedAccount = payload.address
    },
    renameAccount: (state, { payload }: PayloadAction<{ address: string; alias: string }>) => {
      const account = find(state, payload.address)
      if (account) account.alias = payload.alias
    },
    /** After a wallet was renamed: its accounts follow, unless they have names of their own. */
    renameAccountsByDevice: (
      state,
      { payload }: PayloadAction<{ rootAddress: string; alias: string; oldAlias: string }>,
    ) => {
      for (const account of state.accounts) {
        if (!compareAddresses(account.rootAddress, payload.rootAddress)) continue
        // Only generated names are replaced. If Ledger becomes Vault, both "Ledger 2" and "Account
        // 2" follow, while "Savings" stays.
        if (!isNumbered(account.alias, payload.oldAlias) && !isNumbered(account.alias, 'Account')) continue
        // The number comes from the account's zero-based index, not from its old name: at index 2,
        // "Ledger 7" becomes "Vault 3".
        account.alias = `${payload.alias} ${account.index + 1}`
      }
    },
    setAccountVisibility: (state, { payload }: PayloadAction<{ address: string; visibile: boolean }>) => {
      const account = find(state, payload.address)
      if (account) account.visible = payload.visibile
    },
    toggleAccountVisibility: (state, { payload }: PayloadAction<{ address: string }>) => {
      const account = find(state, payload.address)
      if (account) account.visible = !account.visible
    },
    setAccountsQns: (state, { payload }: PayloadAction<QnsEntry[]>) => {
      storeNames(state.accounts, payload)
    },
    onAccountAttemptClaim: (state, { payload }: PayloadAction<{ address: string }>) => {
      const account = find(state, payload.address)
      // No reducer here sets this back to false, so it lasts as long as the account entry.
      if (account) account.hasAttemptedClaim = true
    },
    resetAccountState: () => initialAccountState,
  },
})

export const {
  addAccount,
  removeAccount,
  removeAccountsByDevice,
  setSelectedAccount,
  renameAccount,
  renameAccountsByDevice,
  setAccountVisibility,
  toggleAccountVisibility,
  setAccountsQns,
  onAccountAttemptClaim,
  resetAccountState,
} = AccountSlice.actions
