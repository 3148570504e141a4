/*
 * Checks the store's selectors against real stores: each case creates one, fills it by dispatching
 * slice actions and reads the state back through selectors. The shared helpers add wallets first,
 * then accounts, and for token cases also balances and listed tokens. No store is shared between
 * cases, so the cases may run in any order. Within a case the order of dispatches matters, because
 * adding accounts also selects one, and the selected account and network decide what many
 * selectors return. The last case calls nearly all selectors twice and compares the results by
 * identity around an unrelated change.
 */
import { describe, expect, it } from 'vitest'
import { defaultMainNetwork, defaultTestNetwork, genesisesId } from '@/constants/networks'
import { B4LT, QSK, R3AP, TEST_B4LT_ADDRESS, TEST_R3AP_ADDRESS, ZEMT } from '@/constants/tokens'
import {
  type Account,
  ActivityStatus,
  ActivityType,
  DEVICE_TYPE,
  DelegationType,
  type Device,
  type FungibleToken,
  NETWORK_TYPE,
  NetworkHardFork,
  type NftCollection,
  type TokenBalance,
} from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { createAppStore } from '../createAppStore'
import { addAccount, setSelectedAccount } from '../slices/accountSlice'
import { addActivity } from '../slices/activitiesSlice'
import { updateTokenBalances } from '../slices/balanceSlice'
import { setDefaultDelegationAccount, setDefaultDelegationOption } from '../slices/delegationSlice'
import { addDevice } from '../slices/deviceSlice'
import { addBookmark, setFeaturedDApps } from '../slices/discoverySlice'
import { addCustomNetwork, changeSelectedNetwork, setHardFork, setLiveNodeUrl } from '../slices/networkSlice'
import { setCollections, setNFTs, toggleBlackListCollection } from '../slices/nftSlice'
import { addOfficialTokens, addOrUpdateCustomTokens, setSuggestedTokens } from '../slices/tokenSlice'
import { setLanguage } from '../slices/userPreferencesSlice'
import { account, address, device, shouted, watched } from '../testing/fixtures'
import * as accounts from './accountSelectors'
import * as activities from './activitySelectors'
import * as balances from './balanceSelectors'
import * as cache from './cacheSelectors'
import * as contacts from './contactSelectors'
import * as delegation from './delegationSelectors'
import * as devices from './deviceSelectors'
import * as discovery from './discoverySelectors'
import * as networks from './networkSelectors'
import * as nfts from './nftSelectors'
import * as preferences from './preferenceSelectors'
import * as tokens from './tokenSelectors'

/**
 * Three wallets, added in this order, which is also the order that the account lists are expected
 * to follow. The types differ because delegation leaves some kinds of wallet out.
 */
const first = device('a1', { alias: 'First' })
const second = device('b1', { alias: 'Second', type: DEVICE_TYPE.LOCAL_PRIVATE_KEY })
const ledger = device('d1', { alias: 'Ledger', type: DEVICE_TYPE.LEDGER })

/**
 * Wallets go in before accounts. addAccount selects the first account it appends, so entries[0] is
 * the selected one in the returned store unless a case selects another.
 */
function open(entries: Account[], wallets: Device[] = [first, second, ledger]) {
  const store = createAppStore()
  for (const wallet of wallets) store.dispatch(addDevice(wallet))
  store.dispatch(addAccount(entries))
  return store
}

/**
 * Deliberately not in wallet order: addAccount stores the accounts as listed here, so a selector
 * that returned the stored order would give c1 first and fail. It also means that the watch-only
 * c1 starts out selected.
 */
const everyone = [
  watched('c1'),
  account('b1', 'b1'),
  account('d1', 'd1'),
  account('a1', 'a1'),
  account('a2', 'a1'),
]
/**
 * The last two characters suffice to tell the accounts apart, since each fixture address here ends
 * in the digits it was made from.
 */
const names = (list: { address: string }[]) => list.map(entry => entry.address.slice(-2))

/**
 * The defaults carry no position, which the sorting case relies on. Fields are spread last, so
 * they override any default.
 */
const balance = (tokenAddress: string, amount: string, fields: Partial<TokenBalance> = {}): TokenBalance => ({
  tokenAddress,
  balance: amount,
  timeUpdated: '',
  isHidden: false,
  isCustomToken: false,
  ...fields,
})

/**
 * Name and symbol both equal the digits, so expected lists of symbols can be read as lists of
 * addresses.
 */
const token = (digits: string, fields: Partial<FungibleToken> = {}): FungibleToken => ({
  name: digits,
  symbol: digits,
  address: address(digits),
  decimals: 18,
  custom: false,
  icon: '',
  ...fields,
})

describe('accounts', () => {
  it('follow the order of their wallets, watch-only ones last', () => {
    const state = open(everyone).getState()
    // Stored as c1, b1, d1, a1, a2. The wallets were added as a1, b1, d1, so a1 and a2 move to the
    // front, in the order they were stored, and c1, which has no wallet, goes last.
    expect(names(accounts.selectAccounts(state))).toEqual(['a1', 'a2', 'b1', 'd1', 'c1'])
    expect(accounts.selectAccounts(state)[0].device?.alias).toBe('First')
    expect(accounts.selectAccounts(state)[4]).not.toHaveProperty('device')
    // Two accounts drop out here: d1, whose wallet is a Ledger, and the watch-only c1.
    expect(names(accounts.selectDelegationAccounts(state))).toEqual(['a1', 'a2', 'b1'])
    expect(names(accounts.selectVisibleAccountsWithoutObserved(state))).not.toContain('c1')
    // The two lookups differ on purpose: by wallet, another spelling of the address still matches,
    // while by account address only the stored spelling does. Callers of selectAccountByAddress
    // must pass the address as the store holds it.
    expect(names(accounts.selectAccountsByDevice(state, shouted(address('a1'))))).toEqual(['a1', 'a2'])
    expect(accounts.selectAccountByAddress(state, shouted(address('a1')))).toBeUndefined()
  })

  it('find their wallet however its address is written', () => {
    // The wallet keeps the altered spelling, whereas addAccount normalizes the account's
    // rootAddress. The two texts therefore differ, and the join works only if it compares them as
    // addresses.
    const wallet = { ...device('ab'), rootAddress: shouted(address('ab')) }
    const state = open([account('ab', 'ab')], [wallet]).getState()
    expect(accounts.selectSelectedAccount(state).device).toMatchObject({ rootAddress: wallet.rootAddress })
    expect(devices.selectDevice(state, address('ab'))?.rootAddress).toBe(wallet.rootAddress)
  })

  it('fail by name when something is missing', () => {
    // Nothing is selected in a new store. The OrNull variant reports that as undefined, while the
    // strict one throws, so code that runs before onboarding needs the former.
    const empty = createAppStore().getState()
    expect(accounts.selectSelectedAccountOrNull(empty)).toBeUndefined()
    expect(() => accounts.selectSelectedAccount(empty)).toThrow('Failed to find selected account')
    expect(devices.selectHasOnboarded(empty)).toBe(false)
    // The root address ff belongs to none of the three default wallets. One such account makes the
    // whole list throw instead of being skipped.
    const orphan = open([account('ff', 'ff')]).getState()
    expect(() => accounts.selectAccounts(orphan)).toThrow(`No device found for account ${address('ff')}`)
  })

  it('fall back to the first one when the selected one is gone', () => {
    const state = open(everyone).getState()
    // Built by hand because the reducers don't lead here: setSelectedAccount ignores an unknown
    // address, and removeAccount moves the selection on.
    const lost = { ...state, accounts: { ...state.accounts, selectedAccount: address('ff') } }
    // The fallback is the first account in wallet order, a1, not c1, which is first in the stored
    // list.
    expect(names([accounts.selectSelectedAccount(lost)])).toEqual(['a1'])
    expect(names(accounts.selectOtherAccounts(lost))).toEqual(['a2', 'b1', 'd1', 'c1'])
    // All five remain, a1 included: the fallback that selectOtherAccounts leaves out is still
    // listed by this selector.
    expect(accounts.selectVisibleAccountsButSelected(lost)).toHaveLength(5)
  })

  it('are shown by name, else shortened', () => {
    const state = open([account('a1', 'a1', { qnsName: 'ann.qsk' }), account('a2', 'a1')]).getState()
    expect(accounts.selectQnsNameOrAddress(state, shouted(address('a1')))).toBe('ann.qsk')
    // The pair gives the number of characters kept at each end: four at the front, counting the
    // 0x, and two at the back.
    expect(accounts.selectQnsNameOrAddress(state, address('a2'), [4, 2])).toBe('0x00…a2')
  })
})

describe('networks', () => {
  // Takes type and genesis from the test network, so it counts as a test network until a case
  // overrides them.
  const custom = {
    ...defaultTestNetwork,
    id: 'custom',
    urls: ['https://one', 'https://two'],
    currentUrl: 'https://one',
  }

  it('give out the node address in use, while it is one of their own', () => {
    const store = createAppStore()
    // Skips the first address and takes the second, so that the change of currentUrl can be seen.
    const [, backup] = defaultMainNetwork.urls
    store.dispatch(setLiveNodeUrl({ id: defaultMainNetwork.id, url: backup }))
    expect(networks.selectSelectedNetwork(store.getState())).toEqual({
      ...defaultMainNetwork,
      currentUrl: backup,
    })
    expect(networks.selectNetworkById(store.getState(), 'mainnet')?.currentUrl).toBe(backup)

    store.dispatch(addCustomNetwork(custom))
    // This address is not in the network's urls, so it must have no effect. The toBe below is
    // stricter than equality: the very object that was added comes back, not a copy with a new
    // currentUrl.
    store.dispatch(setLiveNodeUrl({ id: 'custom', url: 'https://foreign' }))
    expect(networks.selectNetworkById(store.getState(), 'custom')).toBe(custom)
    // Networks the user added come before the built-in ones.
    expect(networks.selectNetworks(store.getState()).map(({ id }) => id)).toEqual([
      'custom',
      'mainnet',
      'testnet',
    ])
    // Called with a type, this returns a selector, which is then applied to the state. The custom
    // network is found because it inherited its type from the test network.
    const ofTestChain = networks.selectNetworksByType(NETWORK_TYPE.TEST)
    expect(ofTestChain(store.getState()).map(({ id }) => id)).toEqual(['custom', 'testnet'])
  })

  it('share a fork level by chain, and fall back to the main network', () => {
    const store = createAppStore()
    // Stored with the main network's genesis, so this network and the default one are the same
    // chain under two ids.
    store.dispatch(addCustomNetwork({ ...custom, genesis: defaultMainNetwork.genesis }))
    store.dispatch(changeSelectedNetwork(custom))
    // The fork level is set while the custom network is selected. Selecting an unknown id then
    // falls back to the main network, which still reports PELAGON because the two share a genesis.
    store.dispatch(setHardFork(NetworkHardFork.PELAGON))
    store.dispatch(changeSelectedNetwork({ id: 'gone' }))
    const state = store.getState()
    expect(networks.selectSelectedNetwork(state)).toBe(defaultMainNetwork)
    expect(networks.selectSelectedNetworkHardfork(state)).toBe(NetworkHardFork.PELAGON)
    expect(networks.selectChainTag(state)).toBe(74)
    // No block was ever stored, so the reference comes from the genesis id: 0x and the next 16 hex
    // digits, which are its first eight bytes.
    expect(cache.selectBlockRef(state)).toBe(genesisesId.main.slice(0, 18))
  })
})

describe('default sponsor', () => {
  const genesisId = genesisesId.main

  it('is the living account, or none', () => {
    const store = open(everyone)
    store.dispatch(setDefaultDelegationOption({ type: DelegationType.ACCOUNT, genesisId }))
    // The account saved as sponsor carries the alias Old, but the selector returns Account 1
    // together with its wallet. The saved copy thus serves to find the account, and what is shown
    // comes from the account list.
    store.dispatch(
      setDefaultDelegationAccount({ delegationAccount: account('b1', 'b1', { alias: 'Old' }), genesisId }),
    )
    expect(delegation.getDefaultDelegationAccount(store.getState())).toMatchObject({
      alias: 'Account 1',
      device: { alias: 'Second' },
    })
    // No account ee exists in the store. The option stored above is still ACCOUNT, yet it reads as
    // NONE, so a sponsor that is gone also switches the option off.
    store.dispatch(setDefaultDelegationAccount({ delegationAccount: account('ee', 'ee'), genesisId }))
    expect(delegation.getDefaultDelegationAccount(store.getState())).toBeUndefined()
    expect(delegation.getDefaultDelegationOption(store.getState())).toBe(DelegationType.NONE)
  })

  it('can be one that holds the gas token, the richest first', () => {
    const store = open(everyone)
    store.dispatch(setSelectedAccount({ address: address('d1') }))
    // Amounts mix decimal and hex to show that they are compared as numbers: 0xc9 is 201 and so
    // beats 200, although it would sort before it as text. The zero of a1 drops it. The largest
    // amount, 0xffff on d1, is missing from the result, being that of the selected account, on a
    // Ledger.
    const amounts = { a1: '0x0', a2: '200', b1: '0xc9', d1: '0xffff' }
    for (const [digits, amount] of Object.entries(amounts)) {
      const newBalances = [balance(ZEMT.address, amount)]
      store.dispatch(
        updateTokenBalances({ network: NETWORK_TYPE.MAIN, accountAddress: address(digits), newBalances }),
      )
    }
    expect(names(delegation.selectDelegationAccountsWithZemt(store.getState()))).toEqual(['b1', 'a2'])
  })
})

describe('balances and tokens', () => {
  const owner = address('a1')
  const network = NETWORK_TYPE.MAIN

  // The single account is selected by being added, so selectors that read the selected account see
  // these balances without further setup.
  function hold(newBalances: TokenBalance[]) {
    const store = open([account('a1', 'a1')])
    store.dispatch(updateTokenBalances({ network, accountAddress: owner, newBalances }))
    store.dispatch(addOfficialTokens({ network, tokens: [token('01'), token('02'), token('03')] }))
    return store
  }

  it('offer for sending what is there, in a fixed order', () => {
    // Four of the eight records survive. A zero in either notation and an amount that is no number
    // are dropped, and so is 99, since no known token has that address. R3AP, one of the chain's
    // own tokens, leads without a position. Then come 03 at position 0, 01 at position 2, and 02,
    // which has none.
    const store = hold([
      balance(address('01'), '1', { position: 2 }),
      balance(address('02'), '0x1'),
      balance(address('03'), '1', { position: 0 }),
      balance(address('99'), '1', { position: 1 }),
      balance(ZEMT.address, '0'),
      balance(B4LT.address, 'unreadable'),
      balance(R3AP.address, '5'),
      balance(QSK.address, '0x0'),
    ])
    const sendable = balances.selectSendableTokensWithBalance(store.getState())
    expect(sendable.map(({ symbol }) => symbol)).toEqual(['R3AP', '03', '01', '02'])
    // The plain list judges neither amount nor token, so all eight records are in it.
    expect(balances.selectVisibleBalances(store.getState())).toHaveLength(8)
  })

  it('know hidden records by address, but don’t list them', () => {
    // Lookups by token address return the record although it is hidden, while the token list
    // leaves it out. Code that needs the real amount should use the former.
    const store = hold([balance(QSK.address, '7', { isHidden: true })])
    const state = store.getState()
    expect(balances.selectQskBalance(state)?.balance).toBe('7')
    expect(balances.selectQskBalanceByAccount(state, owner)).toBe('7')
    expect(balances.selectQskTokenWithBalance(state)).toBeUndefined()
    // An account without a record for the token gets a zero balance rather than undefined, so
    // callers can read the amount directly.
    expect(balances.selectZemtTokenWithBalanceByAccount(state, owner).balance).toEqual({
      balance: '0',
      accountAddress: owner,
      tokenAddress: ZEMT.address,
      isCustomToken: false,
    })
    // QSK isn't reported as missing although it is hidden, because its record exists. A token the
    // user removed is therefore not suggested again.
    store.dispatch(setSuggestedTokens({ network, tokens: [address('01'), QSK.address] }))
    expect(balances.selectMissingSuggestedTokens(store.getState())).toEqual([address('01')])
  })

  it('let the registry redraw the chain’s tokens, and the user add to them', () => {
    const store = hold([])
    // A second dispatch for the same network: 01 to 03 from hold stay listed, 88 is appended, and
    // ZEMT keeps its place while its icon changes.
    store.dispatch(
      addOfficialTokens({ network, tokens: [{ ...ZEMT, icon: 'new' }, token('88', { icon: 'logo' })] }),
    )
    store.dispatch(
      addOrUpdateCustomTokens({
        network,
        accountAddress: owner,
        newTokens: [
          token('02', { name: 'Mine' }),
          token('77', { symbol: ' r3\u200bAP' }),
          token('88', { icon: '' }),
        ],
      }),
    )
    const all = tokens.selectAllTokens(store.getState())
    expect(all.map(({ symbol }) => symbol)).toEqual([
      'QSK',
      'ZEMT',
      'R3AP',
      'B4LT',
      '01',
      '02',
      '03',
      '88',
      AddressUtils.humanAddress(address('77')),
    ])
    expect(all[7].icon).toBe('logo')
    expect(all[1].icon).toBe('new')
    expect(all[5].name).toBe('Mine')
    // Counts listed tokens only: 01, 02, 03 and 88. The user's 77 is not among them, and the
    // chain's own four are filtered out.
    expect(tokens.selectNonOskaneFungibleTokens(store.getState())).toHaveLength(4)

    store.dispatch(changeSelectedNetwork(defaultTestNetwork))
    const { R3AP: reward, B4LT: vote } = tokens.selectNetworkMZDTokens(store.getState())
    expect([reward.address, vote.address]).toEqual([TEST_R3AP_ADDRESS, TEST_B4LT_ADDRESS])
  })
})

describe('activities', () => {
  it('are those of the selected account on the selected chain', () => {
    const store = open([account('a1', 'a1')])
    // Base for the five records below. The sender is spelled differently from the stored account,
    // so matching has to ignore that.
    const sent = {
      type: ActivityType.TRANSFER_FT,
      isTransaction: true,
      timestamp: 1,
      from: shouted(address('a1')),
    }
    const genesisId = genesisesId.main
    // Record 0 meets every condition. The others each differ in one respect: 1 is already final, 2
    // is on another chain, 3 was sent by another account, and 4 is a certificate, not a
    // transaction.
    for (const [index, fields] of [
      { status: ActivityStatus.PENDING, genesisId },
      { status: ActivityStatus.SUCCESS, genesisId },
      { status: ActivityStatus.PENDING, genesisId: genesisesId.test },
      { status: ActivityStatus.PENDING, genesisId, from: address('b1') },
      { type: ActivityType.SIGN_CERT, isTransaction: false, genesisId },
    ].entries()) {
      // Fields come last so that they can replace the sender or the type. The distinct ids matter,
      // since addActivity overwrites a record with the same one.
      store.dispatch(addActivity({ ...sent, id: `0xa${index}`, txId: `0xa${index}`, ...fields }))
    }
    const state = store.getState()
    const ids = (list: { id: string }[]) => list.map(({ id }) => id)
    // Newest first, because addActivity puts new records at the front. All timestamps are 1, so
    // they don't decide the order.
    expect(ids(activities.selectAllActivitiesByAccountAddressAndNetwork(state))).toEqual([
      '0xa4',
      '0xa1',
      '0xa0',
    ])
    expect(ids(activities.selectActivitiesWithoutFinality(state))).toEqual(['0xa0'])
    expect(activities.selectActivity(state, '0XA1')?.id).toBe('0xa1')
  })
})

describe('NFTs', () => {
  it('of a hidden collection are left out where the user looks', () => {
    const store = open([account('a1', 'a1')])
    const pagination = { countLimit: 0, hasNext: false, hasCount: true, totalElements: 2, totalPages: 1 }
    const collections = ['ab', 'cd'].map(digits => ({ address: address(digits) }) as NftCollection)
    store.dispatch(
      setCollections({ collectionData: { collections, pagination }, currentAccountAddress: address('a1') }),
    )
    for (const digits of ['ab', 'cd']) {
      // The collection address is spelled differently here than in the collections above, so
      // hiding must match the two spellings.
      const nft = { id: digits, address: shouted(address(digits)), tokenId: '1' }
      store.dispatch(
        setNFTs({ address: address('a1'), collectionAddress: nft.address, nfts: [nft as never], pagination }),
      )
    }
    // Hiding applies to one network and one account, which is why both are part of the payload.
    const hidden = { network: NETWORK_TYPE.MAIN, collection: collections[0], accountAddress: address('a1') }
    store.dispatch(toggleBlackListCollection(hidden))
    const state = store.getState()
    expect(names(nfts.selectNftCollections(state).collections)).toEqual(['cd'])
    expect(nfts.selectAllVisibleNFTs(state).map(({ id }) => id)).toEqual(['cd'])
    // The hidden collection's NFT is still stored, and a direct lookup finds it too. Hiding
    // affects the lists for display, not the data.
    expect(nfts.selectAllNfts(state)).toHaveLength(2)
    expect(nfts.isBlacklistedCollection(state, shouted(address('ab')))).toBe(true)
    expect(nfts.selectNFTWithAddressAndTokenId(state, shouted(address('ab')), '1')?.id).toBe('ab')
    expect(nfts.selectNFTsForCollection(state, address('ef'))).toBeUndefined()

    store.dispatch(changeSelectedNetwork(defaultTestNetwork))
    // The toggle named the main network only, so on the test network nothing is hidden and both
    // collections return.
    expect(nfts.selectNftCollections(store.getState()).collections).toHaveLength(2)
  })
})

describe('dApps', () => {
  const dapp = (href: string, fields = {}) => ({ name: href, href, desc: '', createAt: 1, ...fields })

  it('are listed once per address', () => {
    const store = createAppStore()
    store.dispatch(addBookmark(dapp('https://a.example')))
    // The same site with a trailing slash. The bookmark list keeps the entry that came first.
    store.dispatch(addBookmark(dapp('https://a.example/')))
    store.dispatch(addBookmark(dapp('https://b.example', { isCustom: true })))
    store.dispatch(
      setFeaturedDApps([
        dapp('https://b.example/', { image: 'b', tags: ['Swap'] }),
        dapp('nowhere', { image: 'lost' }),
        dapp('https://c.example:8080/x', { image: 'c', tags: ['swapping'] }),
      ]),
    )
    const state = store.getState()
    expect(discovery.selectBookmarkedDapps(state).map(({ href }) => href)).toEqual([
      'https://a.example',
      'https://b.example',
    ])
    expect(discovery.selectAllDapps(state).map(({ href }) => href)).toEqual([
      'https://a.example',
      'https://a.example/',
      'https://b.example',
      'nowhere',
      'https://c.example:8080/x',
    ])
    // Images are keyed by host, including the port if there is one. The entry nowhere is no valid
    // URL and has no host, so its image is left out.
    expect(discovery.selectFeaturedImages(state)).toEqual({ 'b.example': 'b', 'c.example:8080': 'c' })
    expect(discovery.selectSwapFeaturedDapps(state)).toHaveLength(1)
  })
})

it('every selector gives the identical value while nothing that it reads changes', () => {
  const store = open(everyone)
  const groups = {
    accounts,
    activities,
    balances,
    cache,
    contacts,
    delegation,
    devices,
    discovery,
    networks,
    nfts,
    preferences,
    tokens,
  }
  // Left out because it takes a network type instead of the state and returns a selector, so
  // calling it like the others would say nothing about its results.
  const { selectNetworksByType: _maker, ...networkSelectors } = networks
  const all = Object.values({ ...groups, networks: networkSelectors }).flatMap(group => Object.entries(group))
  // Both addresses are passed to every selector, and those that need just the state ignore them.
  // The name travels along to label a failure.
  const run = () =>
    all.map(
      ([name, select]) =>
        [
          name,
          (select as (...args: unknown[]) => unknown)(store.getState(), address('a1'), address('a2')),
        ] as const,
    )
  const before = run()
  // Replaces the root state and the preferences, while the other slices keep their identity. A
  // selector that builds a new array or object on each call is caught here even if its contents
  // are equal.
  store.dispatch(setLanguage('de'))
  const after = run()
  // Guards against a loop over few or no entries, which would pass without checking anything.
  expect(before.length).toBeGreaterThan(100)
  for (const [index, [name, value]] of after.entries()) {
    if (name !== 'selectLanguage') expect(Object.is(value, before[index][1]), name).toBe(true)
  }
})
