/*
 * Drives a real store through the actions of many slices and checks the state or the selectors
 * afterwards. Each test makes its own store with `createAppStore`, so nothing carries over between
 * them. Much of it is about identity: an address respelled by `shouted` must find the entry stored
 * under the plain one, while urls and transaction ids count exactly. Some tests compare the whole
 * state by reference, to show that an action without news changes nothing.
 */
import { describe, expect, it, vi } from 'vitest'
import { genesisesId } from '@/constants/networks'
import {
  type Activity,
  ActivityType,
  ContactType,
  CURRENCY,
  DelegationType,
  type DiscoveryDApp,
  type FungibleToken,
  NETWORK_TYPE,
  NFTMediaType,
  type NftCollection,
  type TokenBalance,
} from '@/types'
import { addDelegationUrl } from '../actions/delegationActions'
import { createAppStore } from '../createAppStore'
import { getDefaultDelegationOption, getDefaultDelegationUrl } from '../selectors/delegationSelectors'
import { address, shouted } from '../testing/fixtures'
import { addActivity } from './activitiesSlice'
import {
  addTokenBalance,
  removeBalancesByAddress,
  removeTokenBalance,
  updateTokenBalances,
} from './balanceSlice'
import { deleteVisitedUrl, setVisitedUrl } from './browserSlice'
import { insertContact, setContactsQns, updateContact } from './contactsSlice'
import { deleteDelegationUrl, setDefaultDelegationUrl } from './delegationSlice'
import { addBookmark, closeTab, openTab, removeBookmark, updateTab } from './discoverySlice'
import { clearNFTCache, setCollections, toggleBlackListCollection, updateCollection } from './nftSlice'
import { increaseDappVisitCounter, removeDappVisitCounter } from './notificationSlice'
import { addOfficialTokens, addOrUpdateCustomTokens, setSuggestedTokens } from './tokenSlice'
import {
  initialUserPreferencesState,
  resetUserPreferencesState,
  setCurrency,
  setLanguage,
} from './userPreferencesSlice'
import { incrementDismissCount, setMajorVersion } from './versionUpdateSlice'

const network = NETWORK_TYPE.MAIN
/**
 * Many payloads carry `shouted(owner)`, while the expectations read the state under this plain
 * form, which shows that the key doesn't depend on the caller's spelling.
 */
const owner = address('a1')

/**
 * A visible zero balance without a position, unless `fields` says otherwise; it is spread last and
 * so wins.
 */
const balance = (digits: string, fields: Partial<TokenBalance> = {}): TokenBalance => ({
  tokenAddress: address(digits),
  balance: '0',
  timeUpdated: '2026-01-01T00:00:00.000Z',
  isHidden: false,
  isCustomToken: false,
  ...fields,
})

describe('balances', () => {
  it('keeps the user’s choices through a refresh', () => {
    const store = createAppStore()
    // A function, because each dispatch can put a new list in the store and an old reference would
    // go stale.
    const list = () => store.getState().balances.mainnet[owner]
    const bucket = { network, accountAddress: shouted(owner) }
    store.dispatch(addTokenBalance({ ...bucket, balance: balance('ab') }))
    store.dispatch(addTokenBalance({ ...bucket, balance: balance('cd') }))
    // Hides the token rather than dropping it: the list below still has `ab`, with `isHidden`
    // true.
    store.dispatch(removeTokenBalance({ ...bucket, tokenAddress: shouted(address('ab')) }))
    // The refresh brings 7 for `ab`, a new token `ef`, and nothing for `cd`. Its entries all say
    // `isHidden: false`, which must not undo the hiding.
    const fresh = [balance('ab', { balance: '7' }), balance('ef')].map(entry => ({
      ...entry,
      tokenAddress: shouted(entry.tokenAddress),
    }))
    store.dispatch(updateTokenBalances({ ...bucket, newBalances: fresh }))
    // `ab` takes the new balance but stays hidden at position 0, `cd` survives although the
    // refresh lacks it, and `ef` joins without a position.
    expect(list().map(entry => [entry.tokenAddress, entry.balance, entry.isHidden, entry.position])).toEqual([
      [address('ab'), '7', true, 0],
      [address('cd'), '0', false, 1],
      [address('ef'), '0', false, undefined],
    ])

    const before = store.getState()
    store.dispatch(updateTokenBalances({ ...bucket, newBalances: fresh }))
    // `toBe` compares references, so this fails if the repeated refresh merely rebuilds equal
    // lists.
    expect(store.getState()).toBe(before)

    // Adding a hidden token again shows it. There is no fourth entry, and the stored 7 isn't
    // overwritten by the 0 of the payload.
    store.dispatch(
      addTokenBalance({ ...bucket, balance: { ...balance('ab'), tokenAddress: shouted(address('ab')) } }),
    )
    expect(list()).toHaveLength(3)
    expect(list()[0]).toMatchObject({ isHidden: false, balance: '7' })
  })

  it('removes lists of one network only', () => {
    const store = createAppStore()
    for (const type of [NETWORK_TYPE.MAIN, NETWORK_TYPE.TEST]) {
      // Even an empty list creates the owner's key, which gives the removal something to take from
      // one network and leave in the other.
      store.dispatch(updateTokenBalances({ network: type, accountAddress: owner, newBalances: [] }))
    }
    store.dispatch(removeBalancesByAddress({ network, accountAddress: [shouted(owner)] }))
    expect(store.getState().balances).toMatchObject({ mainnet: {}, testnet: { [owner]: [] } })
    // `toMatchObject` lets extra keys pass, so it takes this exact check to prove that the owner's
    // key is gone.
    expect(store.getState().balances.mainnet).toEqual({})
  })
})

describe('tokens', () => {
  const token = (digits: string, fields: Partial<FungibleToken> = {}): FungibleToken => ({
    name: 'Token',
    symbol: 'TKN',
    address: address(digits),
    decimals: 18,
    custom: false,
    icon: '',
    ...fields,
  })

  it('updates known tokens in their place', () => {
    const store = createAppStore()
    const add = (newTokens: FungibleToken[]) =>
      store.dispatch(addOrUpdateCustomTokens({ network, accountAddress: shouted(owner), newTokens }))
    add([token('ab'), token('cd')])
    // The first token in another spelling: it must be renamed where it stands, neither appended as
    // a third nor moved behind the second.
    add([token('ab', { address: shouted(address('ab')), name: 'Renamed' })])
    const custom = store.getState().tokens.tokens.mainnet.custom[owner]
    expect(custom.map(({ name }) => name)).toEqual(['Renamed', 'Token'])
  })

  it('stays the same when the registry and the indexer say nothing new', () => {
    const store = createAppStore()
    const load = () => {
      store.dispatch(addOfficialTokens({ network, tokens: [token('ab'), token('cd')] }))
      // Suggests both tokens in the opposite order to the registry, one of them shouted.
      store.dispatch(setSuggestedTokens({ network, tokens: [shouted(address('cd')), address('ab')] }))
    }
    load()
    const before = store.getState()
    load()
    // The same two suggestions, reordered and in plain spelling, are no news either.
    store.dispatch(setSuggestedTokens({ network, tokens: [address('ab'), address('cd')] }))
    expect(store.getState()).toBe(before)
  })
})

describe('activities', () => {
  // The default `id` is shared, so transfers made here with different `txId`s can be told apart by
  // `txId` alone.
  const activity = (fields: Partial<Activity>): Activity => ({
    id: '0xAB',
    type: ActivityType.TRANSFER_QSK,
    timestamp: 1,
    from: owner,
    ...fields,
  })

  it('tells transactions apart by their exact id, everything else by its own in any case', () => {
    const store = createAppStore()
    const cert = activity({ id: 'cd-EF', type: ActivityType.SIGN_CERT })
    // Five additions make three entries: the two `txId`s differ in case and stay apart, the
    // certificate's ids differ in case and are one, and the last item repeats `0xab`.
    for (const added of [
      activity({ txId: '0xab' }),
      activity({ txId: '0xAB' }),
      cert,
      { ...cert, id: 'CD-ef', name: 'again' },
      activity({ txId: '0xab', name: 'again' }),
    ]) {
      store.dispatch(addActivity(added))
    }
    // New entries go to the front, while a repeat is updated in place: `0xab` stays last although
    // it was added last. The certificate shows the later spelling, `CD-ef`.
    expect(store.getState().activities.activities.map(({ id, txId, name }) => [txId ?? id, name])).toEqual([
      ['CD-ef', 'again'],
      ['0xAB', undefined],
      ['0xab', 'again'],
    ])
  })
})

describe('delegation urls', () => {
  it('warns of a url that is there already, but not when it makes the entry', () => {
    const store = createAppStore()
    const warn = vi.fn()
    const add = (url: string) =>
      store.dispatch(addDelegationUrl({ url, genesisId: '0x01', callbackIfAlreadyPresent: warn }))
    // The initial state has no entry for `0x01`, so this call makes it, and its own url must not
    // count as already present.
    add('https://a.example')
    // Urls are compared as plain strings, so the trailing slash makes this a second url and gives
    // no warning.
    add('https://a.example/')
    expect(warn).not.toHaveBeenCalled()
    add('https://a.example')
    expect(warn).toHaveBeenCalledOnce()
    expect(store.getState().delegation['0x01'].urls).toEqual(['https://a.example', 'https://a.example/'])
  })

  it('lists a default url only when that makes the entry', () => {
    const store = createAppStore()
    const url = 'https://a.example'
    // Three cases follow: a new entry lists its default url, the main network's existing entry
    // takes the default without listing it, and a new entry without a url starts with an empty
    // list.
    store.dispatch(setDefaultDelegationUrl({ url, genesisId: '0x01' }))
    store.dispatch(setDefaultDelegationUrl({ url, genesisId: genesisesId.main }))
    store.dispatch(setDefaultDelegationUrl({ genesisId: '0x02' }))
    const { delegation } = store.getState()
    expect(delegation['0x01'].urls).toEqual([url])
    expect(delegation[genesisesId.main]).toMatchObject({ urls: [], defaultDelegationUrl: url })
    expect(delegation['0x02'].urls).toEqual([])
  })

  it('asks no sponsor any more that was deleted', () => {
    const genesisId = genesisesId.main
    const url = 'https://a.example'
    // Option, default url and list agree at first, so deleting the url has to undo all three.
    const settings = {
      urls: [url],
      defaultToken: 'ZEMT',
      defaultDelegationOption: DelegationType.URL,
      defaultDelegationUrl: url,
    }
    // Goes through the selectors because they can report something other than the stored fields,
    // as the second store shows.
    const shown = ({ getState }: ReturnType<typeof createAppStore>) => [
      getDefaultDelegationOption(getState()),
      getDefaultDelegationUrl(getState()),
    ]
    const store = createAppStore({ delegation: { [genesisId]: settings } })
    expect(shown(store)).toEqual([DelegationType.URL, url])
    store.dispatch(deleteDelegationUrl({ url, genesisId }))
    // The token has nothing to do with the url and is kept.
    expect(store.getState().delegation[genesisId]).toEqual({
      urls: [],
      defaultToken: 'ZEMT',
      defaultDelegationOption: DelegationType.NONE,
    })
    // A stored state whose default url is no longer listed. No reducer has run on it, so the
    // selectors themselves must report that there is no sponsor.
    const old = createAppStore({ delegation: { [genesisId]: { ...settings, urls: [] } } })
    expect(shown(old)).toEqual([DelegationType.NONE, undefined])
  })
})

describe('NFTs', () => {
  const collection = (fields: Partial<NftCollection> = {}): NftCollection => ({
    id: address('ab'),
    address: address('ab'),
    name: '',
    symbol: '',
    creator: '',
    description: '',
    mediaType: NFTMediaType.UNKNOWN,
    updated: false,
    fromRegistry: false,
    ...fields,
  })
  const pagination = { countLimit: 0, hasNext: false, hasCount: true, totalElements: 1, totalPages: 1 }

  it('merges pages by address, and forgets them without the user’s marks', () => {
    const store = createAppStore()
    const currentAccountAddress = shouted(owner)
    const addPage = (page: NftCollection) =>
      store.dispatch(
        setCollections({ collectionData: { collections: [page], pagination }, currentAccountAddress }),
      )
    addPage(collection())
    // The same collection on a second page, shouted: its symbol must be merged into the first
    // entry instead of adding another.
    addPage(collection({ address: shouted(address('ab')), symbol: 'AB' }))
    store.dispatch(
      updateCollection({
        currentAccountAddress,
        collection: { address: shouted(address('ab')), name: 'Cats' },
      }),
    )
    // One entry is left, with the symbol of the second page, the name from the update and the
    // address as first stored.
    expect(store.getState().nft.collections[owner].collections).toEqual([
      collection({ symbol: 'AB', name: 'Cats' }),
    ])

    const toggle = () =>
      store.dispatch(
        toggleBlackListCollection({ network, collection: collection(), accountAddress: shouted(owner) }),
      )
    toggle()
    // Collections can be loaded again, but the blacklist is the user's own choice and has to
    // outlive the cache. The second toggle then takes the address off.
    store.dispatch(clearNFTCache())
    expect(store.getState().nft).toMatchObject({ collections: {}, nfts: {}, isLoading: true })
    expect(store.getState().nft.blackListedCollections.mainnet[owner].addresses).toEqual([address('ab')])
    toggle()
    expect(store.getState().nft.blackListedCollections.mainnet[owner].addresses).toEqual([])
  })
})

describe('discovery and browser', () => {
  const dapp = (href: string, fields: Partial<DiscoveryDApp> = {}): DiscoveryDApp => ({
    name: href,
    href,
    desc: '',
    createAt: 1,
    isCustom: true,
    ...fields,
  })

  it('knows a bookmark by its site', () => {
    const store = createAppStore()
    for (const href of ['https://a.example/one', 'https://b.example', 'no address'])
      store.dispatch(addBookmark(dapp(href)))
    // Another path of the same site is enough: `/two` removes the bookmark stored with `/one`.
    store.dispatch(removeBookmark({ isCustom: true, href: 'https://a.example/two' }))
    // A string without an origin still has to match its equal, or such a bookmark could never be
    // removed.
    store.dispatch(removeBookmark({ isCustom: true, href: 'no address' }))
    expect(store.getState().discovery.custom.map(({ href }) => href)).toEqual(['https://b.example'])
  })

  it('shows the last tab after another was closed', () => {
    const store = createAppStore()
    for (const id of ['1', '2', '3']) store.dispatch(openTab({ id, href: 'https://a.example', title: id }))
    // The undefined title must not erase the stored `3`, while the preview is taken over.
    store.dispatch(updateTab({ id: '3', title: undefined, preview: 'picture' }))
    store.dispatch(closeTab('1'))
    // Tab 3 was opened last, so it is current, and it stays so when tab 1 goes.
    expect(store.getState().discovery.tabsManager).toMatchObject({
      currentTabId: '3',
      tabs: [{ id: '2' }, { title: '3', preview: 'picture' }],
    })
    // With the last tab gone, the current id has to be null instead of naming a closed tab.
    for (const id of ['2', '3']) store.dispatch(closeTab(id))
    expect(store.getState().discovery.tabsManager).toEqual({ currentTabId: null, tabs: [] })
  })

  it('forgets the history of a whole site', () => {
    const store = createAppStore()
    const hrefs = () => store.getState().browser.visitedUrls.map(({ href }) => href)
    // The fourth visit repeats the first, so three entries remain and the repeated page moves to
    // the end.
    for (const href of [
      'https://a.example/1',
      'https://b.example/',
      'https://a.example/2',
      'https://a.example/1',
    ]) {
      store.dispatch(setVisitedUrl(dapp(href)))
    }
    expect(hrefs()).toEqual(['https://b.example/', 'https://a.example/2', 'https://a.example/1'])
    // No origin can be read from this, so nothing is removed.
    store.dispatch(deleteVisitedUrl('nothing'))
    expect(hrefs()).toHaveLength(3)
    // `/3` was never visited, yet both visited pages of its site go.
    store.dispatch(deleteVisitedUrl('https://a.example/3'))
    expect(hrefs()).toEqual(['https://b.example/'])
  })
})

describe('preferences and bookkeeping', () => {
  it('resets the preferences, but not the language', () => {
    const store = createAppStore()
    // Two choices are made, so that the reset can be seen to drop one and keep the other.
    store.dispatch(setLanguage('de'))
    store.dispatch(setCurrency(CURRENCY.EUR))
    store.dispatch(resetUserPreferencesState())
    expect(store.getState().userPreferences).toEqual({ ...initialUserPreferencesState, language: 'de' })
  })

  it('counts visits of a dApp to two', () => {
    const store = createAppStore()
    // Reads the counter after every visit, so the stop at two shows as 1, 2, 2.
    const counts = [1, 2, 3].map(() => {
      store.dispatch(increaseDappVisitCounter({ dappId: 'x' }))
      return store.getState().notification.dappVisitCounter.x
    })
    expect(counts).toEqual([1, 2, 2])
    store.dispatch(removeDappVisitCounter({ dappId: 'x' }))
    expect(store.getState().notification.dappVisitCounter).toEqual({})
  })

  it('counts dismissals against one version', () => {
    const store = createAppStore()
    store.dispatch(setMajorVersion('2.0.0'))
    store.dispatch(incrementDismissCount())
    // Setting the same version again must keep the count of 1; the change to 3.0.0 below starts it
    // over.
    store.dispatch(setMajorVersion('2.0.0'))
    expect(store.getState().versionUpdate.updateRequest.dismissCount).toBe(1)
    store.dispatch(setMajorVersion('3.0.0'))
    expect(store.getState().versionUpdate.updateRequest).toEqual({ dismissCount: 0, lastDismissedDate: null })
  })

  it('never lets a name vouch for another address', () => {
    const store = createAppStore()
    // Both are in lower case here. The expectations have mixed case, because `updateContact`
    // stores the checksummed form.
    const [old, next] = [
      '0xd8da6bf26964af9d7eed9e03e53415d37aa96045',
      '0x5aaeb6053f3e94c9b9a09f33669435e7ef1beaed',
    ]
    store.dispatch(insertContact({ alias: 'Ann', address: old, type: ContactType.KNOWN }))
    // The same address, shouted: this insert is ignored, so the list below has a single contact.
    store.dispatch(insertContact({ alias: 'Twin', address: shouted(old), type: ContactType.KNOWN }))
    store.dispatch(setContactsQns([{ address: shouted(old), name: 'ann.qsk' }]))
    // Old and new address differ in spelling alone, so the name stays while the alias changes.
    store.dispatch(updateContact({ alias: 'Anna', address: old, previousAddress: shouted(old) }))
    expect(store.getState().contacts.contacts).toEqual([
      {
        alias: 'Anna',
        address: '0xd8dA6BF26964aF9D7eEd9e03E53415D37aA96045',
        type: ContactType.KNOWN,
        qnsName: 'ann.qsk',
      },
    ])
    // Now the address is really another one, so `qnsName` must be gone from the contact.
    store.dispatch(updateContact({ alias: 'Anna', address: next, previousAddress: old }))
    expect(store.getState().contacts.contacts).toEqual([
      { alias: 'Anna', address: '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed', type: ContactType.KNOWN },
    ])
  })
})
