/*
 * Runs the thunks for wallets, Ledgers, nodes, contacts, hidden collections and the reset against
 * real stores, and checks the state they leave. Each test creates its own store, so none depends
 * on another's order. Where an action must change nothing, the state from before is compared by
 * identity: reducers hand back the same object when nothing changed, so even an equal copy would
 * fail. Node tests start local servers and pass their addresses to the thunks, which have to ask
 * them for their chain.
 */
import { describe, expect, it } from 'vitest'
import { defaultMainNetwork, genesisesId } from '@/constants/networks'
import { DEVICE_TYPE, type Device, NETWORK_TYPE, type NewLedgerDevice } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { createAppStore } from '../createAppStore'
import { selectAccounts } from '../selectors/accountSelectors'
import { selectSelectedNetwork } from '../selectors/networkSelectors'
import { addAccount } from '../slices/accountSlice'
import { setLiveNodeUrl } from '../slices/networkSlice'
import { setNetworkingSideEffects, toggleBlackListCollection } from '../slices/nftSlice'
import { address, device, shouted, watched } from '../testing/fixtures'
import { startNode } from '../testing/startNode'
import { resetApp } from './appActions'
import { addContact, createContact, editContact, removeContact } from './contactActions'
import {
  addAccountForDevice,
  addDeviceAndAccounts,
  addLedgerDeviceAndAccounts,
  getNextDeviceIndex,
} from './deviceActions'
import {
  handleRemoveCustomNode,
  validateAndAddCustomNode,
  validateAndUpdateCustomNode,
} from './networkActions'
import { hideReportedCollection } from './nftActions'

// A master node from the published test vectors.
const xPub = {
  publicKey: '0339a36013301597daef41fbe593a02cc513d0b55527ec2df1050e2e8ff49c85c2',
  chainCode: '873dff81c02f525623fd1fe5167eac3a55a049de3d314bb42ee227ffed37d508',
}
/**
 * Expected addresses come from the same derivation that the code uses, so the tests check which
 * index is chosen, not the derivation itself.
 */
const child = (index: number) => AddressUtils.getAddressFromXPub(xPub, index)
/**
 * Every such wallet shares one key, and its root address unless a test overrides it. Only the
 * alias tells them apart.
 */
const hdWallet = (alias: string, fields: Partial<Device> = {}) => device('a1', { alias, xPub, ...fields })

// The collection is hidden before it is reported. Reporting must therefore leave it in the list
// once, where a second toggle would take it out. The account is named in the report, because
// another one has been added since.
it('a reported collection stays hidden for its account, whichever one is selected by then', () => {
  const store = createAppStore()
  store.dispatch(addAccount(watched('a1')))
  store.dispatch(addAccount(watched('b2')))
  const report = { network: NETWORK_TYPE.MAIN, accountAddress: address('a1') }
  const collection = address('c3')
  const hidden = () => Object.values(store.getState().nft.blackListedCollections[report.network])
  store.dispatch(toggleBlackListCollection({ ...report, collection: { address: collection } }))
  store.dispatch(hideReportedCollection(collection, report.accountAddress, report.network))
  expect(hidden()).toEqual([{ addresses: [collection] }])
})

describe('wallets', () => {
  // With 0, 1 and 3 in use the gap at 2 is filled before 4 is considered, and an empty list starts
  // at 0.
  it('take the smallest free number', () => {
    const numbered = (numbers: number[]) => numbers.map(index => device(String(index), { index }))
    expect(getNextDeviceIndex(numbered([0, 1, 3]))).toBe(2)
    expect(getNextDeviceIndex([])).toBe(0)
  })

  // Only an alias that is exactly "Wallet" and a number counts as a default and gives way to
  // "Account". "Wallet 3 old" has text after the number, so it is kept as the prefix.
  it.each([
    ['Wallet 3', 'Account'],
    ['Wallet 3 old', 'Wallet 3 old'],
    ['Savings', 'Savings'],
  ])('named %s call their accounts %s and a number', (alias, prefix) => {
    const store = createAppStore()
    const wallet = hdWallet(alias)
    expect(store.dispatch(addDeviceAndAccounts(wallet))).toMatchObject({
      alias: `${prefix} 1`,
      address: child(0),
    })
    // Index 0 is taken by the first account, so this one gets index 1, and its alias shows the
    // index plus one.
    expect(store.dispatch(addAccountForDevice(wallet))).toMatchObject({ alias: `${prefix} 2`, index: 1 })
    // The selection is stored in lower case, unlike the derived address.
    expect(store.getState().accounts.selectedAccount).toBe(child(1).toLowerCase())
  })

  // The watched account has a root address of its own, so it isn't counted among the wallet's
  // indexes. Index 1 is tried first, its address turns out to be taken, and the search goes on to
  // 2.
  it('pass over an address that is watched already', () => {
    const store = createAppStore()
    store.dispatch(addDeviceAndAccounts(hdWallet('Savings')))
    store.dispatch(addAccount({ ...watched('c1'), address: child(1), rootAddress: child(1) }))
    expect(store.dispatch(addAccountForDevice(hdWallet('Savings')))).toMatchObject({
      index: 2,
      address: child(2),
    })
  })

  // There is no public key to derive from: the root address itself becomes the account, and the
  // index -1 marks it as not derived.
  it('of a private key have one account', () => {
    const store = createAppStore()
    store.dispatch(addDeviceAndAccounts(device('b1', { type: DEVICE_TYPE.LOCAL_PRIVATE_KEY })))
    expect(selectAccounts(store.getState())).toMatchObject([
      { alias: 'Root Account', index: -1, address: address('b1') },
    ])
  })

  // The first two fail while an account is being built, the third because addresses are compared
  // without regard to case. The last has no further index to move on to, so a watched address that
  // equals its root leaves it without an account.
  it.each<[string, Device, string]>([
    ['without a public key', device('a2'), 'This is not a valid HD wallet device'],
    [
      'with a bad public key',
      device('a2', { xPub: { ...xPub, publicKey: '00' } }),
      'getAddressFromXPub: Invalid XPub',
    ],
    [
      'that is there already',
      hdWallet('Twin', { rootAddress: shouted(address('a1')) }),
      'This wallet already exists',
    ],
    [
      'whose only address is watched',
      device('c1', { type: DEVICE_TYPE.LOCAL_PRIVATE_KEY }),
      'This wallet already exists',
    ],
  ])('%s leave nothing behind', (_, wallet, message) => {
    const store = createAppStore()
    store.dispatch(addDeviceAndAccounts(hdWallet('Savings')))
    store.dispatch(addAccount(watched('c1')))
    const before = store.getState()
    expect(() => store.dispatch(addDeviceAndAccounts(wallet))).toThrow(message)
    // Throwing isn't enough: a wallet stored before its account failed would remain without any,
    // and this comparison would catch it.
    expect(store.getState()).toBe(before)
  })
})

describe('a Ledger', () => {
  // The indexes are deliberately out of order and have gaps. Accounts must come back in the order
  // of the request, numbered by index and not by position: index 4 becomes "Account 5".
  const request: NewLedgerDevice = {
    deviceId: 'bluetooth',
    rootAccount: { ...xPub, address: address('d1') },
    alias: 'Nano',
    accounts: [0, 4, 1],
  }

  it('brings the accounts that were chosen, once', async () => {
    const store = createAppStore()
    const added = await store.dispatch(addLedgerDeviceAndAccounts(request)).unwrap()
    expect(added.accounts.map(({ alias, index }) => [alias, index])).toEqual([
      ['Account 1', 0],
      ['Account 5', 4],
      ['Account 2', 1],
    ])
    expect(store.getState().accounts.selectedAccount).toBe(child(0).toLowerCase())
    const before = store.getState()
    // Adding the same device again succeeds with an empty list of accounts instead of being
    // rejected, so a repeated request does no harm.
    const again = await store.dispatch(addLedgerDeviceAndAccounts(request)).unwrap()
    expect(again).toMatchObject({ device: { alias: 'Nano' }, accounts: [] })
    expect(store.getState()).toBe(before)
  })

  it.each([{ chainCode: '' }, { publicKey: 'bad' }])('that answers with %j is not stored', async change => {
    const store = createAppStore()
    const rootAccount = { ...request.rootAccount, ...change }
    const adding = store.dispatch(addLedgerDeviceAndAccounts({ ...request, rootAccount }))
    // unwrap rejects with the plain string only if the thunk rejected with that value; an error
    // that merely escaped would arrive as an object.
    await expect(adding.unwrap()).rejects.toBe('Failed to add ledger device')
    expect(store.getState().devices).toEqual([])
  })
})

describe('nodes', () => {
  // Differs from the main chain in the id alone, which is enough for a node to be treated as one
  // of another network.
  const foreignGenesis = { ...defaultMainNetwork.genesis, id: `0x${'ab'.repeat(32)}` }

  it('are added, edited and removed, each time with the right chain’s NFTs', async () => {
    const store = createAppStore()
    const ofMainChain = await startNode()
    const ofOtherChain = await startNode(foreignGenesis)
    const selected = () => selectSelectedNetwork(store.getState())
    // The loading flag serves as a marker. It is set to false here, and clearing the NFTs turns it
    // back to true.
    const markNfts = () => store.dispatch(setNetworkingSideEffects({ isLoading: false }))
    const wereNftsCleared = () => store.getState().nft.isLoading

    markNfts()
    // The trailing slash is dropped before the address is stored, as the expected currentUrl
    // shows.
    await store.dispatch(validateAndAddCustomNode({ url: `${ofMainChain}/`, name: 'Mine' })).unwrap()
    expect(selected()).toMatchObject({
      name: 'Mine',
      type: 'mainnet',
      currentUrl: ofMainChain,
      defaultNet: false,
    })
    // The new node serves the chain that was selected already, so the NFTs still apply.
    expect(wereNftsCleared()).toBe(false)

    const { id } = selected()
    const edit = { networkToUpdateId: id, url: ofOtherChain, name: 'Other' }
    await store.dispatch(validateAndUpdateCustomNode(edit)).unwrap()
    expect(selected()).toMatchObject({ id, name: 'Other', type: 'other', urls: [ofOtherChain] })
    expect(wereNftsCleared()).toBe(true)
    // Saving under an unchanged address must work: a node may not be refused as known because of
    // its own entry.
    await store.dispatch(validateAndUpdateCustomNode({ ...edit, name: 'Same address' })).unwrap()

    // The edit left the marker at true. Without setting it anew, the check after the removal would
    // pass whatever the removal did.
    markNfts()
    store.dispatch(handleRemoveCustomNode(id))
    expect(selected()).toBe(defaultMainNetwork)
    expect(wereNftsCleared()).toBe(true)
    expect(store.getState().networks.customNetworks).toEqual([])
    // Removal is synchronous and throws from dispatch itself, unlike adding and editing, which
    // reject a promise.
    expect(() => store.dispatch(handleRemoveCustomNode(id))).toThrow('Network does not exist')
  })

  it('are refused when they are insecure, silent, no nodes, or known', async () => {
    const store = createAppStore()
    const known = await startNode()
    await store.dispatch(validateAndAddCustomNode({ url: known, name: 'Mine' })).unwrap()
    const before = store.getState().networks
    const noBlock = await startNode({ message: 'hello' })
    // In turn: plain http to a remote host, a port where no node answers, a server whose reply is
    // no block, and the known node again with a slash added. All four end in the same message, so
    // the address is passed to expect to tell which one failed.
    for (const url of ['http://node.example', 'http://localhost:1', noBlock, `${known}/`]) {
      const adding = store.dispatch(validateAndAddCustomNode({ url, name: 'Bad' }))
      await expect(adding.unwrap(), url).rejects.toBe('Failed to add custom network')
    }
    const edit = { networkToUpdateId: 'another', url: known, name: 'Bad' }
    await expect(store.dispatch(validateAndUpdateCustomNode(edit)).unwrap()).rejects.toBe(
      'Failed to add update network',
    )
    expect(store.getState().networks).toBe(before)
  })
})

describe('contacts', () => {
  // Both are in mixed-case checksum form, the form in which the list is expected to hold them even
  // when they were entered in lower case.
  const ann = '0xd8dA6BF26964aF9D7eEd9e03E53415D37aA96045'
  const bob = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed'

  it('are known by their address, in whatever case', () => {
    const store = createAppStore()
    const list = () => store.getState().contacts.contacts.map(contact => [contact.alias, contact.address])
    store.dispatch(addContact('Ann', ann.toLowerCase()))
    // The same address in other letters adds nothing and doesn't throw; the first alias stays.
    store.dispatch(addContact('Twin', ann))
    expect(list()).toEqual([['Ann', ann]])
    // The last argument names the contact to replace. Afterwards the old address is unknown, so
    // editing or removing it throws.
    store.dispatch(editContact('Bob', bob.toLowerCase(), ann.toLowerCase()))
    expect(list()).toEqual([['Bob', bob]])
    expect(() => store.dispatch(editContact('Ann', ann, ann))).toThrow('Contact does not exist!')
    expect(() => store.dispatch(removeContact(ann))).toThrow('Contact does not exist!')
    store.dispatch(removeContact(bob.toLowerCase()))
    expect(list()).toEqual([])
    // An empty address has no checksum form and has to pass through as it is.
    expect(createContact('', '', 'KNOWN' as never).address).toBe('')
  })
})

it('a reset leaves nothing but the language, the beat and the notification state', async () => {
  const store = createAppStore()
  const fresh = store.getState()
  store.dispatch(addDeviceAndAccounts(hdWallet('Savings')))
  store.dispatch(setLiveNodeUrl({ id: genesisesId.main, url: 'x' }))
  expect(await store.dispatch(resetApp())).toBe(true)
  // Language, beat and notification state were never changed here, so the whole state can be
  // compared with the fresh one. The comparison is by content, since a reset may build new
  // objects.
  expect(store.getState()).toEqual(fresh)
})
