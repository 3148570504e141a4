/*
 * Runs the wallet actions against a real store, with wallets made by createDevice, and checks what
 * the selectors and slices hold afterwards. Only the select callback is a spy, and it still
 * dispatches, so the selection really moves. The cases cover removing wallets, removing and adding
 * accounts, and how names carry over.
 */
import { describe, expect, it, vi } from 'vitest'
import { addAccountForDevice, addDeviceAndAccounts } from '@/store/actions/deviceActions'
import { createAppStore } from '@/store/createAppStore'
import { selectDevices } from '@/store/selectors/deviceSelectors'
import { addAccount, setSelectedAccount } from '@/store/slices/accountSlice'
import { watched } from '@/store/testing/fixtures'
import { type Account, DerivationPath } from '@/types'
import { createDevice } from './creation/createDevice'
import { deleteAccount, isOnlyAccount, renameWallet } from './detail/accountActions'
import { removeWallet, selectWalletEntries } from './management/walletActions'

/** Wallets with one account each; the last one is selected. */
async function storeWith(count: number) {
  const store = createAppStore()
  // One at a time, with the state read afresh in each round: createDevice is told which wallets
  // exist, and a stale list would hide the one just added.
  for (let i = 0; i < count; i++) {
    const { devices, accounts } = store.getState()
    const known = { devices, accounts: accounts.accounts }
    const { device } = await createDevice({ derivationPath: DerivationPath.QSK }, known)
    store.dispatch(addDeviceAndAccounts(device))
  }
  const select = vi.fn((account: Account) => void store.dispatch(setSelectedAccount(account)))
  const names = () => store.getState().accounts.accounts.map(({ alias }) => alias)
  // Wallets and names are functions, so each call reads the store as it is then, not as it was at
  // setup.
  return { store, select, names, wallets: () => selectDevices(store.getState()) }
}

describe('removing a wallet', () => {
  it('moves the selection to the first remaining one, and its name is free again', async () => {
    const { store, select, wallets } = await storeWith(3)
    const [first, second, third] = wallets()
    store.dispatch(removeWallet(third!, select))
    // The third wallet was selected, so removing it has to hand the selection to an account of the
    // first.
    expect(select.mock.calls[0]?.[0].rootAddress).toBe(first?.rootAddress)
    store.dispatch(removeWallet(first!, select))
    // Positions close up: the second wallet moves from 1 to 0 and is otherwise unchanged.
    expect(wallets()).toEqual([{ ...second, position: 0 }])

    const { devices, accounts } = store.getState()
    const { device } = await createDevice(
      { derivationPath: DerivationPath.QSK },
      { devices, accounts: accounts.accounts },
    )
    // With the first wallet gone, its number is the lowest one free, so the new wallet takes it
    // although "Wallet 2" still exists.
    expect(device).toMatchObject({ alias: 'Wallet 1', index: 0 })
  })

  it('refuses the last one, but not a watched account beside it', async () => {
    const { store, select, wallets } = await storeWith(1)
    store.dispatch(addAccount(watched('7')))
    // The watched account doesn't count as a device, so this wallet is still the last one.
    expect(() => store.dispatch(removeWallet(wallets()[0]!, select))).toThrow(
      'Cannot delete the last device!',
    )
    const [, entry] = selectWalletEntries(store.getState())
    // A watched account has no wallet behind it; its entry carries an empty wallet and position
    // -1.
    expect(entry).toMatchObject({ wallet: '', position: -1 })
    store.dispatch(removeWallet(entry!, select))
    expect(selectWalletEntries(store.getState())).toEqual(wallets())
    expect(store.getState().accounts.accounts).toHaveLength(1)
  })
})

describe('the accounts of a wallet', () => {
  it('come back at the address that was removed; the selected one stays', async () => {
    const { store, wallets } = await storeWith(1)
    const [wallet] = wallets()
    const [first] = store.getState().accounts.accounts
    expect(isOnlyAccount(store.getState(), wallet!.rootAddress)).toBe(true)
    const second = store.dispatch(addAccountForDevice(wallet!))
    // The refusal shows that adding an account also selects it, which is what frees the first one
    // for deletion.
    expect(() => store.dispatch(deleteAccount(second))).toThrow('Cannot delete the selected account')
    store.dispatch(deleteAccount(first!))
    // Only the new address is lowered, so the stored one is expected in lower case already.
    expect(store.dispatch(addAccountForDevice(wallet!)).address.toLowerCase()).toBe(first?.address)
  })

  it('follow the name of the wallet unless they have their own', async () => {
    const { store, wallets, names } = await storeWith(1)
    store.dispatch(addAccountForDevice(wallets()[0]!))
    const rename = (name: string) => store.dispatch(renameWallet(wallets()[0]!, name))
    rename('Savings')
    expect([wallets()[0]?.alias, ...names()]).toEqual(['Savings', 'Savings 1', 'Savings 2'])
    rename('Main')
    // The second rename has to recognise "Savings 1" as a derived name, not one the user chose, or
    // it would stay.
    expect(names()).toEqual(['Main 1', 'Main 2'])
  })
})
