/*
 * Tests the account, device and delegation slices through a complete store, because one removal
 * can concern several of them. Each store is filled by dispatching real actions, devices first and
 * accounts after. Comparing whole states with toBe checks identity, so it fails even when a
 * reducer merely rebuilds an equal state.
 */
import { describe, expect, it } from 'vitest'
import { type Account, DelegationType, type Device } from '@/types'
import { createAppStore } from '../createAppStore'
import type { RootState } from '../reducer'
import { account, address, device, shouted, watched } from '../testing/fixtures'
import {
  addAccount,
  removeAccount,
  removeAccountsByDevice,
  renameAccountsByDevice,
  setAccountsQns,
  setAccountVisibility,
  setSelectedAccount,
} from './accountSlice'
import { setDefaultDelegationAccount, setDefaultDelegationOption } from './delegationSlice'
import { addDevice, bulkUpdateDevices, removeDevice, setDeviceIsBackup } from './deviceSlice'

const A = device('a1', { alias: 'Wallet 1' })
const B = device('b1', { alias: 'Wallet 2' })
/**
 * The second argument names the wallet: the first has two accounts and can lose one, while b1 is
 * the sole account of the second.
 */
const twoWallets = [account('a1', 'a1'), account('a2', 'a1', { index: 1 }), account('b1', 'b1')]

function open(accounts: Account[] = twoWallets, devices: Device[] = [A, B]) {
  const store = createAppStore()
  for (const entry of devices) store.dispatch(addDevice(entry))
  // With an empty list no account action is dispatched, which lets the device tests run without
  // accounts.
  if (accounts.length > 0) store.dispatch(addAccount(accounts))
  return store
}

const addresses = (state: RootState) => state.accounts.accounts.map(entry => entry.address)

describe('accounts', () => {
  it('adds only new addresses, normalised, and selects the first of them', () => {
    const store = open()
    expect(store.getState().accounts.selectedAccount).toBe(address('a1'))
    const before = store.getState()
    // The address is that of a2 in another spelling, and the wallet differs, so this shows that
    // the address alone decides whether an account is new.
    store.dispatch(addAccount(account('zz', 'b1', { address: shouted(address('a2')) })))
    expect(store.getState()).toBe(before)

    // The list starts with a known account, so the selection must move to b2, the first one really
    // added, and not to a1.
    store.dispatch(
      addAccount([account('a1', 'a1'), { ...account('b2', 'b1'), address: shouted(address('b2')) }]),
    )
    expect(addresses(store.getState()).at(-1)).toBe(address('b2'))
    expect(store.getState().accounts.selectedAccount).toBe(address('b2'))
  })

  it('selects another account when the selected one is removed', () => {
    const store = open()
    // Adding the accounts selected a1, so removing it forces a new choice, and a2 of the same
    // wallet takes over.
    store.dispatch(removeAccount(twoWallets[0]))
    expect(store.getState().accounts.selectedAccount).toBe(address('a2'))
    expect(addresses(store.getState())).toEqual([address('a2'), address('b1')])
  })

  it.each<[string, Account[], Parameters<ReturnType<typeof open>['dispatch']>[0], string]>([
    [
      'the last account',
      [account('a1', 'a1')],
      removeAccount(account('a1', 'a1')),
      'Cannot delete the last account!',
    ],
    [
      'the last account of a wallet',
      [account('a1', 'a1'), account('b1', 'b1')],
      removeAccount(account('b1', 'b1')),
      'Cannot delete the last account on the device!',
    ],
    [
      'a watch-only account by itself',
      [account('a1', 'a1'), watched('c1')],
      removeAccount(watched('c1')),
      'Cannot delete the last account on the device!',
    ],
    ['the wallet in use', twoWallets, removeAccountsByDevice(A), 'Cannot delete the selected account!'],
  ])('refuses to remove %s, and changes nothing', (_, accounts, action, message) => {
    const store = open(accounts)
    const before = store.getState()
    // The error passes through dispatch to the caller, and the store keeps the state object it had
    // before.
    expect(() => store.dispatch(action)).toThrow(message)
    expect(store.getState()).toBe(before)
  })

  it('renames the accounts that carry the name of their wallet', () => {
    // The number in a generated name is the index plus one: index 2 gives 'Account 3' and index 4
    // gives 'K (.*) 5'. 'Kasse' was chosen freely, 'K (.*) 5 pot' has text after the number, and
    // b1 belongs to the other wallet, so these three must keep their names.
    const named = [
      account('a1', 'a1', { alias: 'Account 3', index: 2 }),
      account('a2', 'a1', { alias: 'Kasse' }),
      account('a3', 'a1', { alias: 'K (.*) 5', index: 4 }),
      account('a4', 'a1', { alias: 'K (.*) 5 pot' }),
      account('b1', 'b1'),
    ]
    const aliases = (oldAlias: string) => {
      const store = open(named)
      store.dispatch(
        renameAccountsByDevice({ rootAddress: shouted(A.rootAddress), alias: 'Savings', oldAlias }),
      )
      return store.getState().accounts.accounts.map(({ alias }) => alias)
    }
    const kept = ['K (.*) 5 pot', 'Account 1']
    // The old name contains characters that are special in regular expressions and must be matched
    // as plain text.
    expect(aliases('K (.*)')).toEqual(['Savings 3', 'Kasse', 'Savings 5', ...kept])
    // 'K' is just the beginning of the old name and the empty text is no name at all, so 'K (.*)
    // 5' stays. 'Account 3' is renamed whatever the old name was.
    for (const old of ['K', '']) expect(aliases(old)).toEqual(['Savings 3', 'Kasse', 'K (.*) 5', ...kept])
  })

  it('keeps the state when nothing changes', () => {
    const store = open()
    const before = store.getState()
    // Sets the visibility the account already has; the next two actions name an address that no
    // account has.
    store.dispatch(setAccountVisibility({ address: address('a1'), visibile: true }))
    store.dispatch(setSelectedAccount({ address: address('ff') }))
    store.dispatch(setAccountsQns([{ address: address('ff'), name: 'nobody.qsk' }]))
    expect(store.getState()).toBe(before)
  })
})

describe('devices', () => {
  it('keeps positions without gaps', () => {
    const store = open([], [A, B, device('c1')])
    // Removing the first of three moves the second from position 1 to 0 and the third from 2 to 1.
    store.dispatch(removeDevice({ rootAddress: shouted(A.rootAddress) }))
    expect(store.getState().devices.map(({ rootAddress, position }) => [rootAddress, position])).toEqual([
      [B.rootAddress, 0],
      [address('c1'), 1],
    ])
  })

  it('changes none of several devices when one of them is unknown', () => {
    const store = open()
    const before = store.getState()
    const message = `Device with root address ${address('ff')} does not exist`
    // The known device comes first in the list, so its new alias must not remain when the second
    // one fails.
    expect(() => store.dispatch(bulkUpdateDevices([{ ...A, alias: 'New' }, device('ff')]))).toThrow(message)
    expect(() => store.dispatch(setDeviceIsBackup({ rootAddress: address('ff') }))).toThrow(message)
    expect(store.getState()).toBe(before)
  })
})

describe('default sponsor', () => {
  const genesisIds = ['0x01', '0x02']

  function withSponsor(sponsor: Account, devices = [A, { ...B, wallet: 'sealed secret' }]) {
    // The extra account b2 keeps b1 from being the last on its wallet, which removeAccount would
    // refuse to delete.
    const store = open([...twoWallets, account('b2', 'b1', { index: 1 })], devices)
    for (const genesisId of genesisIds) {
      // The sponsor is handed over with its whole device, key included, so that the test can tell
      // whether the key is dropped on storing.
      const delegationAccount = { ...sponsor, device: devices[1] }
      store.dispatch(setDefaultDelegationAccount({ delegationAccount, genesisId }))
      store.dispatch(setDefaultDelegationOption({ type: DelegationType.ACCOUNT, genesisId }))
    }
    return store
  }

  it('is stored without its key', () => {
    const store = withSponsor(account('b1', 'b1'))
    // Searching the serialised slice finds the key at whatever depth it might lie. The alias
    // checked next shows that the device itself is still stored.
    expect(JSON.stringify(store.getState().delegation)).not.toContain('sealed secret')
    expect(store.getState().delegation['0x01'].defaultDelegationAccount?.device?.alias).toBe('Wallet 2')
  })

  // The three rows remove the sponsor by itself, with the accounts of its wallet, or through the
  // device. The selected account is a1, so none of them is refused.
  it.each([
    ['account', removeAccount({ address: shouted(address('b1')), rootAddress: address('b1') })],
    ['accounts', removeAccountsByDevice({ rootAddress: address('b1') })],
    ['wallet', removeDevice({ rootAddress: address('b1') })],
  ])('goes on every chain with its %s', (_, removal) => {
    const store = withSponsor(account('b1', 'b1'))
    // A third chain gets a sponsor from the other wallet, to show that the cleanup spares
    // unrelated ones.
    store.dispatch(setDefaultDelegationAccount({ delegationAccount: account('a2', 'a1'), genesisId: '0x03' }))
    store.dispatch(removal)
    const { delegation } = store.getState()
    for (const genesisId of genesisIds) {
      // The option must fall back from ACCOUNT to NONE along with the account. toEqual ignores
      // keys that are undefined, so the account may be either deleted or set to undefined.
      expect(delegation[genesisId]).toEqual({
        urls: [],
        defaultDelegationOption: DelegationType.NONE,
        defaultToken: 'ZEMT',
      })
    }
    expect(delegation['0x03'].defaultDelegationAccount?.address).toBe(address('a2'))
  })
})
