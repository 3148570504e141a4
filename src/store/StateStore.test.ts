/*
 * Runs the state store over an in-memory key-value store and checks what is on the disk after
 * restarts, damage, a full disk, a move, a lock and a kill between two writes. Most tests take the
 * same path: `storedWallet` leaves a wallet behind, the test dispatches actions or alters the raw
 * entry, and a further `open` on the same `Memory` plays the restart. Results are read from the
 * new store's state, from the decrypted root entry, or from raw text where the cipher text itself
 * matters. An open store also writes by itself a moment after a change, so many tests stop one
 * store before they open the next, or wait a little to catch a late write.
 */
import { setFlagsFromString } from 'node:v8'
import { runInNewContext } from 'node:vm'
import { afterEach, describe, expect, it, vi } from 'vitest'
import { genesisesId } from '@/constants/networks'
import { decodeRootEntry, encodeRootEntry, ROOT_ENTRY } from '@/security/rootEntry'
import { type Activity, ActivityType, DEVICE_TYPE, type Device, NETWORK_TYPE } from '@/types'
import { DevicesUnreadableError } from './persistence/restoreState'
import { CHANGES_ENTRY, NEWEST_MEMBER, PERSISTED_SLICES } from './persistence/schema'
import { StateStore } from './StateStore'
import { selectAccounts } from './selectors/accountSelectors'
import { selectBalanceForToken, selectQskBalance } from './selectors/balanceSelectors'
import { addAccount, renameAccount } from './slices/accountSlice'
import { addActivity, removeActivity } from './slices/activitiesSlice'
import { setIsAppLoading, setMnemonic } from './slices/cacheSlice'
import { insertContact } from './slices/contactsSlice'
import { addDevice } from './slices/deviceSlice'
import { closeTab, openTab } from './slices/discoverySlice'
import { reportCollection, setNetworkingSideEffects } from './slices/nftSlice'
import { setLanguage } from './slices/userPreferencesSlice'
import { tabPictures } from './tabPictures'
import { account, address, createMemory, device, type Memory, shouted } from './testing/fixtures'

const KEY = 'a key text'

/**
 * Builds a new store over whatever the memory holds, so a second call on the same instance stands
 * for the next start of the app.
 */
const open = (instance: Memory, encryptionKey = KEY) => StateStore.open({ instance, encryptionKey })
/**
 * Decodes the root entry alone. A change that still waits in `CHANGES_ENTRY` does not show here;
 * tests of such changes open a store instead.
 */
const stored = (instance: Memory, key = KEY) => decodeRootEntry(instance.getString(ROOT_ENTRY) ?? '', key)
/**
 * Finds the entries in which a start put unreadable text aside. Tests count them to see that text
 * was kept, and that it was not kept twice.
 */
const asides = (instance: Memory) => instance.getAllKeys().filter(key => key.startsWith('unreadable:'))

/**
 * The alias serves as a marker: it must be absent from the raw entries, and present in the decoded
 * delegation after a sponsor's key was taken out.
 */
const keyWallet = device('a1', { type: DEVICE_TYPE.LOCAL_PRIVATE_KEY, alias: 'Top secret savings' })

/** A wallet with an account and a contact, as a start leaves it in its store. */
function storedWallet(): Memory {
  const instance = createMemory()
  const state = open(instance)
  state.store.dispatch(addDevice(keyWallet))
  state.store.dispatch(addAccount(account('a1', 'a1', { alias: 'Mine' })))
  state.store.dispatch(insertContact({ alias: 'Ann', address: address('b1'), type: 'KNOWN' as never }))
  // Later tests rely on 'de' being the stored language: setting it again must write nothing, while
  // 'fr' and 'it' count as changes.
  state.store.dispatch(setLanguage('de'))
  // The flush has to come before the stop, because a flush of a stopped store writes nothing, as
  // the test without a flush shows further down.
  state.flush()
  state.stop()
  return instance
}

/** The same entry with one member damaged. */
function damage(instance: Memory, member: string, text: unknown = 'no cipher text'): void {
  // Parses just the outer JSON, whose members are separate cipher texts. Replacing one leaves the
  // others readable, so a test can tell the loss of one slice from the loss of the whole entry.
  const members = JSON.parse(instance.getString(ROOT_ENTRY) ?? '')
  instance.set(ROOT_ENTRY, JSON.stringify({ ...members, [member]: text }))
}

// The test of a full disk switches to fake timers. Restoring them here, even after a failure,
// keeps the waits on a real `setTimeout` in other tests from hanging.
afterEach(() => {
  vi.useRealTimers()
})

describe('a restart', () => {
  it('brings back the sixteen slices and the user’s NFT marks, and nothing else', () => {
    const instance = createMemory()
    const first = open(instance)
    const { dispatch } = first.store
    dispatch(addDevice(keyWallet))
    dispatch(addAccount(account('a1', 'a1')))
    // The loading flag and the mnemonic belong to the cache slice, which is not persisted. Both
    // are set so that their return to false and undefined after the restart proves something.
    dispatch(setIsAppLoading(true))
    dispatch(setMnemonic(['abandon']))
    // False is the value that must not survive: of the NFT slice the user's marks come back, while
    // `isLoading` is true again after the restart.
    dispatch(setNetworkingSideEffects({ isLoading: false }))
    const network = NETWORK_TYPE.TEST
    dispatch(reportCollection({ network, collectionAddress: '0xAB', accountAddress: address('a1') }))
    first.flush()

    const before = first.store.getState()
    const after = open(instance).store.getState()
    // The second argument of `expect` is the message, so a failure names the slice that differs.
    for (const slice of PERSISTED_SLICES) expect(after[slice], slice).toEqual(before[slice])
    // Comparing the keys as a list also fixes their order: the slices as in `PERSISTED_SLICES`,
    // then `_persist`.
    expect(Object.keys(stored(instance))).toEqual([...PERSISTED_SLICES, '_persist'])
    expect(after.cache).toMatchObject({ isAppLoading: false, mnemonic: undefined })
    expect(after.nft.isLoading).toBe(true)
    expect(after.nft.reportedCollections.testnet[address('a1')].addresses).toEqual(['0xAB'])

    const raw = [...instance.entries.values()].join()
    // Joins the values of all entries, so a secret that leaked into an entry beside the root would
    // be found too.
    for (const secret of [keyWallet.alias, 'Account', 'abandon']) expect(raw).not.toContain(secret)
    // The address is looked for in the root entry alone, without its first two characters, so that
    // a copy lacking the prefix would be found as well.
    expect(instance.getString(ROOT_ENTRY)).not.toContain(address('a1').slice(2))
    // Each member is a JSON string that itself holds a quoted hex text, as in
    // `{"devices":"\"0a1f\""}`. The pattern lets no readable value stand beside the member names.
    expect(instance.getString(ROOT_ENTRY)).toMatch(/^\{("[a-zA-Z_]+":"\\"[0-9a-f]+\\"",?)+\}$/)
  })

  it('needs no flush for what has had a moment', async () => {
    const instance = storedWallet()
    const first = open(instance)
    first.store.dispatch(setLanguage('fr'))
    // Nothing calls `flush` here, so the new language can reach the entry only through the store's
    // own delayed write.
    await vi.waitFor(() => expect(stored(instance).userPreferences).toMatchObject({ language: 'fr' }))
    first.stop()
    // Once stopped, the store still takes actions in memory but writes neither by itself nor on a
    // flush. The pause of 20 ms gives a late write time to show, and 'fr' must remain.
    first.store.dispatch(setLanguage('it'))
    first.flush()
    await new Promise(resolve => setTimeout(resolve, 20))
    expect(stored(instance).userPreferences).toMatchObject({ language: 'fr' })
  })

  it('writes nothing when nothing changed', async () => {
    const instance = storedWallet()
    // The spy is set after the wallet was stored, so it sees the second start alone. Neither
    // opening, nor dispatching the language already held, nor the flush may call `set`.
    const set = vi.spyOn(instance, 'set')
    const again = open(instance)
    again.store.dispatch(setLanguage('de'))
    again.flush()
    await new Promise(resolve => setTimeout(resolve, 20))
    expect(set).not.toHaveBeenCalled()
  })

  it('takes the state of a newer version as it is, and leaves its mark', () => {
    const instance = createMemory()
    const { userPreferences } = open(createMemory()).store.getState()
    // Version 23 lies above the 22 used in `storedHistory`. After opening and flushing, the mark
    // must still be 23, since a lower one would misstate which version shaped the data.
    const members = { userPreferences, _persist: { version: 23, rehydrated: true } }
    instance.set(ROOT_ENTRY, encodeRootEntry(members, KEY))
    open(instance).flush()
    expect(stored(instance)._persist).toMatchObject({ version: 23 })
  })
})

describe('what can’t be read', () => {
  it('is kept in an entry of its own before its slice starts anew', () => {
    const instance = storedWallet()
    const { contacts } = JSON.parse(instance.getString(ROOT_ENTRY) ?? '')
    // Swaps the last two hex digits for `00`, so `"…9f"` becomes `"…00"`. The text keeps its form
    // as quoted hex, and the damage comes to light when it is decrypted.
    damage(instance, 'contacts', contacts.replace(/..\\?"$/, '00"'))
    const text = JSON.parse(instance.getString(ROOT_ENTRY) ?? '').contacts
    // Neither start flushes, so the second meets the same damaged text again. It must recognise
    // that this text was already put aside and not add another entry.
    for (const _start of [1, 2]) {
      const state = open(instance)
      expect(state.store.getState().contacts).toEqual({ contacts: [] })
      expect(state.store.getState().accounts.accounts[0].alias).toBe('Mine')
      state.stop()
      expect(asides(instance)).toHaveLength(1)
    }
    // The flush replaces the damaged member with the empty slice. From then on the entry put aside
    // is the one place that holds the old text, filed under the name of its slice.
    open(instance).flush()
    expect(stored(instance).contacts).toEqual({ contacts: [] })
    expect(JSON.parse(instance.getString(asides(instance)[0]) ?? '')).toEqual({ contacts: text })
  })

  // A row holds a name, a change to the raw entry and, in one case, another key. Where the key is
  // left out, `open` receives undefined and falls back to `KEY`.
  it.each<[string, (instance: Memory) => void, string?]>([
    ['its list of wallets is damaged', instance => damage(instance, 'devices')],
    ['its list of wallets is missing', instance => damage(instance, 'devices', undefined)],
    ['the entry is damaged', instance => instance.set(ROOT_ENTRY, '{"devices":')],
    ['the entry is no record', instance => instance.set(ROOT_ENTRY, '[]')],
    ['it is under another key', () => {}, 'another key'],
    [
      'its list of wallets lost all its entries',
      instance => instance.set(ROOT_ENTRY, encodeRootEntry({ ...stored(instance), devices: [] }, KEY)),
    ],
    [
      'its list of wallets is no list',
      instance => instance.set(ROOT_ENTRY, encodeRootEntry({ devices: { lost: true } }, KEY)),
    ],
  ])('keeps the wallet closed and untouched when %s', async (_, change, key) => {
    const instance = storedWallet()
    change(instance)
    // A copy of the map is needed, because writes change `instance.entries` in place and comparing
    // it with itself would prove nothing. The comparison also rules out entries put aside: a
    // wallet that stays closed leaves its store exactly as found.
    const before = new Map(instance.entries)
    expect(() => open(instance, key)).toThrow()
    await new Promise(resolve => setTimeout(resolve, 20))
    expect(instance.entries).toEqual(before)
  })

  it('names the reason for which it keeps closed', () => {
    const instance = storedWallet()
    damage(instance, 'devices')
    // Checks the class of the error, which the table above leaves open, so that a caller can tell
    // unreadable wallets from other failures.
    expect(() => open(instance)).toThrow(DevicesUnreadableError)
  })

  it('costs wallets no more than their further accounts', () => {
    // A master node from the published test vectors.
    const hdWallet: Device = device('c1', {
      alias: 'Holidays',
      xPub: {
        publicKey: '0339a36013301597daef41fbe593a02cc513d0b55527ec2df1050e2e8ff49c85c2',
        chainCode: '873dff81c02f525623fd1fe5167eac3a55a049de3d314bb42ee227ffed37d508',
      },
    })
    const instance = storedWallet()
    // Puts a second wallet with an extended public key beside the private key wallet. From that
    // key an account address can be derived without any stored account.
    const members = { ...stored(instance), devices: [keyWallet, { ...hdWallet, position: 1 }] }
    instance.set(ROOT_ENTRY, encodeRootEntry(members, KEY))
    // Must follow the encoding, which would otherwise write a readable accounts member over the
    // damage.
    damage(instance, 'accounts')
    const state = open(instance).store.getState()
    // The accounts are rebuilt from the wallets: the private key wallet gives 'Root Account' with
    // index -1, the other gives its first account with index 0, named after the wallet. The name
    // 'Mine' is lost, as it stood in the accounts slice.
    expect(selectAccounts(state).map(({ alias, index }) => [alias, index])).toEqual([
      ['Root Account', -1],
      ['Holidays 1', 0],
    ])
    expect(state.accounts.selectedAccount).toBe(address('a1'))
  })

  it('leaves out an account without a wallet, which no screen could show', () => {
    const instance = storedWallet()
    // The account `d2` belongs to a wallet `d1` that is not among the stored devices, and it is
    // the selected one too. It must vanish from the list, yet one entry is put aside, so the
    // record isn't lost.
    const accounts = { accounts: [account('a1', 'a1'), account('d2', 'd1')], selectedAccount: address('d2') }
    instance.set(ROOT_ENTRY, encodeRootEntry({ ...stored(instance), accounts }, KEY))
    const state = open(instance).store.getState()
    expect(selectAccounts(state).map(held => held.address)).toEqual([address('a1')])
    expect(asides(instance)).toHaveLength(1)
  })

  it('finds the balances of accounts that were stored with a checksum address, and reads lost ones anew', () => {
    const instance = storedWallet()
    // 'once' stands for a time of an earlier reading. A balance that has to be read anew is
    // recognised by an empty `timeUpdated` in its place.
    const record = { tokenAddress: '0x0', isHidden: false, isCustomToken: false, timeUpdated: 'once' }
    // The wallet holds its root address in another spelling than the key of the balances. As the
    // accounts are damaged below, the account is rebuilt from that wallet, and its balance is
    // found only if both spellings are brought to one form. The second balance has 40,000 digits
    // and is not accepted: it reads as '0' with no time, while the '0x5' beside it stays.
    const tree = {
      ...stored(instance),
      devices: [{ ...keyWallet, rootAddress: shouted(address('a1')) }],
      balances: {
        mainnet: {
          [address('a1')]: [
            { ...record, balance: '0x5' },
            { ...record, tokenAddress: '0x1', balance: '9'.repeat(40_000) },
          ],
        },
      },
    }
    instance.set(ROOT_ENTRY, encodeRootEntry(tree, KEY))
    damage(instance, 'accounts')
    const state = open(instance).store.getState()
    expect(selectQskBalance(state)?.balance).toBe('0x5')
    expect(selectBalanceForToken(state, '0x1')).toMatchObject({ balance: '0', timeUpdated: '' })
  })

  it('does not make old migrations run over new values', () => {
    const instance = storedWallet()
    // Without this member the version of the stored state is unknown. Treating it as a very old
    // one could overwrite current values, so the test asks for the stored 'de'.
    damage(instance, '_persist')
    expect(open(instance).store.getState().userPreferences.language).toBe('de')
  })

  it('leaves the NFT marks empty, and the text beside them', () => {
    const instance = storedWallet()
    // The marks live in an entry of their own, whose members are JSON texts inside JSON. The outer
    // record parses here, while the inner text `{` does not, so the failure arises one level down.
    instance.set('persist:nft', '{"blackListedCollections":"{"}')
    expect(open(instance).store.getState().nft.blackListedCollections.mainnet).toEqual({})
    expect(asides(instance)).toHaveLength(1)
  })

  it('takes logins out of the addresses of pages, and leaves all else as it was', () => {
    const instance = storedWallet()
    // In a URL the part before `@` is a login, and the host follows it. `bank.example%2F` is thus
    // merely a login for `evil.example`, and taking it out leaves the address that is really
    // opened.
    const [disguised, plain] = ['https://bank.example%2F@evil.example/', 'https://evil.example/']
    // The title repeats the address, as for a page without a title of its own, so it has to be
    // rewritten along with `href`.
    const tabsManager = { currentTabId: 't', tabs: [{ id: 't', href: disguised, title: disguised }] }
    // The name contains an `@` but is no address. It must come through unchanged, which guards
    // against cutting at any `@` in any text.
    const visitedUrls = [{ href: disguised, name: 'Ada @ home', desc: '', createAt: 1 }]
    const tree = { ...stored(instance), discovery: { tabsManager }, browser: { visitedUrls } }
    instance.set(ROOT_ENTRY, encodeRootEntry(tree, KEY))
    const { discovery, browser } = open(instance).store.getState()
    expect(discovery.tabsManager.tabs).toEqual([{ id: 't', href: plain, title: plain }])
    expect(browser.visitedUrls).toEqual([{ ...visitedUrls[0], href: plain }])
  })

  it('takes the stored key of a sponsor out', () => {
    const instance = storedWallet()
    const sponsor = { ...account('a1', 'a1'), device: { ...keyWallet, wallet: 'sealed secret' } }
    const delegation = { [genesisesId.main]: { urls: [], defaultDelegationAccount: sponsor } }
    instance.set(ROOT_ENTRY, encodeRootEntry({ ...stored(instance), delegation }, KEY))
    open(instance).flush()
    // The alias proves that the sponsor is still there; without this check, an emptied delegation
    // would pass the next one as well.
    expect(JSON.stringify(stored(instance).delegation)).toContain('Top secret savings')
    expect(JSON.stringify(stored(instance).delegation)).not.toContain('sealed secret')
  })
})

describe('a full disk', () => {
  it('is told to a flush, and tried again later', async () => {
    // The fake timers must be in place before the store opens, so that the timers of its writes
    // and retries are under the test's control.
    vi.useFakeTimers()
    const instance = storedWallet()
    const state = open(instance)
    instance.isFull = true
    state.store.dispatch(setLanguage('fr'))
    // A flush has a caller, so the failure is thrown to it. The change stays pending all the same:
    // after space returns, a retry stores 'fr' within five seconds without another dispatch.
    expect(() => state.flush()).toThrow('No space left')
    instance.isFull = false
    await vi.advanceTimersByTimeAsync(5000)
    expect(stored(instance).userPreferences).toMatchObject({ language: 'fr' })

    instance.isFull = true
    state.store.dispatch(setLanguage('it'))
    // This time the disk is full while the store's own timer runs, and there is no caller to tell.
    // The failed write must neither escape as an error nor end the retries, so 'it' arrives once
    // there is space.
    await vi.advanceTimersByTimeAsync(1000)
    instance.isFull = false
    await vi.advanceTimersByTimeAsync(5000)
    expect(stored(instance).userPreferences).toMatchObject({ language: 'it' })
  })
})

describe('another store', () => {
  it('is written at once with the state in memory, when the wallet moved there', async () => {
    const [from, to] = [storedWallet(), createMemory()]
    const state = open(from)
    const report = { network: NETWORK_TYPE.MAIN, collectionAddress: '0xAB', accountAddress: address('a1') }
    state.store.dispatch(reportCollection(report))
    state.flush()
    state.stop()
    // Copies the root entry alone, under the new key and before the account is renamed. The new
    // name and the NFT mark can therefore reach the new store only from the state in memory.
    to.set(ROOT_ENTRY, encodeRootEntry(stored(from), 'new key'))
    // Comes after `stop`, so the old store must keep 'Mine'. The change exists in memory alone
    // until `moveTo` writes it.
    state.store.dispatch(renameAccount({ address: address('a1'), alias: 'Renamed on the way' }))
    state.moveTo({ instance: to, encryptionKey: 'new key' })
    await vi.waitFor(() =>
      expect(stored(to, 'new key').accounts).toMatchObject({ accounts: [{ alias: 'Renamed on the way' }] }),
    )
    expect(stored(from).accounts).toMatchObject({ accounts: [{ alias: 'Mine' }] })
    expect(to.getString('persist:nft')).toContain('0xAB')
  })

  it('gets nothing of a wallet that was reset', () => {
    const state = open(storedWallet())
    const onboarding = createMemory()
    // Unlike the store in the test above, this one holds no root entry. The state in memory is
    // emptied instead of carried over, so the flush writes no wallets and no accounts under the
    // new key.
    state.moveTo({ instance: onboarding, encryptionKey: 'launch key' })
    state.flush()
    expect(state.store.getState().devices).toEqual([])
    expect(stored(onboarding, 'launch key')).toMatchObject({ devices: [], accounts: { accounts: [] } })
  })
})

describe('a locked wallet', () => {
  it('stays open in no memory, whoever still holds its state', async () => {
    // The memory is created inside a function so that no variable of the test itself keeps it
    // alive. What leaves the function is the store, its state object and a `WeakRef`, which
    // doesn't count as a holder.
    const lockOne = () => {
      const instance = storedWallet()
      const state = open(instance)
      state.stop()
      state.store.dispatch(setLanguage('fr'))
      // Unlike `flush`, `close` still writes after a stop: the 'fr' dispatched in between is on
      // the disk.
      state.close()
      expect(stored(instance).userPreferences).toMatchObject({ language: 'fr' })
      return { store: state.store, state, instance: new WeakRef(instance) }
    }
    const held = lockOne()
    held.state.leave()
    held.store.dispatch(setLanguage('it'))
    // The pause is needed for the measurement too: JavaScript keeps the target of a new `WeakRef`
    // alive until the current job ends. It also lets a late write run that might still hold the
    // memory.
    await new Promise(resolve => setTimeout(resolve, 20))
    setFlagsFromString('--expose-gc')
    // The flag adds `gc` to contexts created after it was set, so the function is fetched from a
    // new context instead of the running one.
    runInNewContext('gc')()
    expect(held.instance.deref()).toBeUndefined()
    // Reading the store after the collection also keeps it reachable until here, which shows that
    // a holder of the state does not hold the memory.
    expect(held.store.getState().userPreferences.language).toBe('it')
  })
})

describe('beside a long history', () => {
  // Each description has 330 characters, so a thousand records make a member of well over 300,000,
  // next to which a changed language is tiny. The `é` takes two bytes in UTF-8 but counts as one
  // character, so lengths in bytes and in characters differ.
  const activity = (id: number): Activity => ({
    id: `é${id}`,
    txId: `0x${id}`,
    type: ActivityType.TRANSFER_QSK,
    timestamp: id,
    from: address('a1'),
    description: 'some text to make it long enough '.repeat(10),
  })

  function storedHistory(): Memory {
    const instance = storedWallet()
    const activities = { activities: Array.from({ length: 1000 }, (_, id) => activity(id)) }
    // A record of earlier versions: in another order, and without a revision.
    const _persist = { rehydrated: true, version: 22 }
    instance.set(ROOT_ENTRY, encodeRootEntry({ ...stored(instance), activities, _persist }, KEY))
    return instance
  }

  // Reads the language as a restart would see it, with waiting changes applied to the root entry,
  // and stops at once so that this store writes nothing itself.
  const storedLanguage = (instance: Memory) => {
    const state = open(instance)
    state.stop()
    return state.store.getState().userPreferences.language
  }

  it('a small change is stored without the history', async () => {
    const instance = storedHistory()
    const state = open(instance)
    const root = instance.getString(ROOT_ENTRY)
    state.store.dispatch(setLanguage('fr'))
    await vi.waitFor(() => expect(instance.contains(CHANGES_ENTRY)).toBe(true))
    // The root entry must be the same text to the letter: the small change went into an entry
    // beside it.
    expect(instance.getString(ROOT_ENTRY)).toBe(root)
    expect(storedLanguage(instance)).toBe('fr')

    const changes = instance.getString(CHANGES_ENTRY) ?? ''
    state.store.dispatch(setLanguage('it'))
    state.flush()
    expect(instance.contains(CHANGES_ENTRY)).toBe(false)
    expect(stored(instance).userPreferences).toMatchObject({ language: 'it' })
    // A kill before the deletion leaves changes that are older than the entry.
    instance.set(CHANGES_ENTRY, changes)
    // The changes put back say 'fr', the entry says 'it'. The entry must win, or a kill at that
    // moment would undo the newer choice.
    expect(storedLanguage(instance)).toBe('it')
  })

  it('goes on from changes that a kill left behind', async () => {
    const instance = storedHistory()
    const first = open(instance)
    first.store.dispatch(setLanguage('fr'))
    await vi.waitFor(() => expect(instance.contains(CHANGES_ENTRY)).toBe(true))
    // Stops without a flush, so 'fr' is left in the changes entry and the root entry still says
    // 'de'.
    first.stop()
    const second = open(instance)
    second.store.dispatch(insertContact({ alias: 'Bob', address: address('b2'), type: 'KNOWN' as never }))
    await new Promise(resolve => setTimeout(resolve, 50))
    second.stop()
    // The second store wrote a change of its own. It must carry on the earlier one, which the root
    // entry does not hold yet.
    expect(storedLanguage(instance)).toBe('fr')
    open(instance).flush()
    // `toMatchObject` wants arrays of equal length, so the empty object stands for Ann and two
    // contacts are required.
    expect(stored(instance)).toMatchObject({
      userPreferences: { language: 'fr' },
      contacts: { contacts: [{}, { alias: 'Bob' }] },
    })
  })

  it('a new account goes straight into the entry', async () => {
    const instance = storedHistory()
    const state = open(instance)
    state.store.dispatch(addAccount(account('a2', 'a1')))
    await vi.waitFor(() => expect(stored(instance).accounts).toMatchObject({ accounts: [{}, {}] }))
    expect(instance.contains(CHANGES_ENTRY)).toBe(false)
  })

  it('a payment is on the disk at once, and is not written with the whole history', () => {
    const instance = storedHistory()
    const root = instance.getString(ROOT_ENTRY)
    const history = (state: StateStore) => state.store.getState().activities.activities
    // Stops without flushing, like a kill: the next store has to make do with what `save` left on
    // the disk.
    const restart = (state: StateStore) => {
      state.stop()
      return open(instance)
    }
    const first = open(instance)
    first.store.dispatch(addActivity(activity(1000)))
    first.save()
    const second = restart(first)
    expect(history(second)).toEqual(history(first))

    // It is settled, another is refused, and the one before it settles late.
    second.store.dispatch(addActivity({ ...activity(1000), blockNumber: 7 }))
    second.store.dispatch(addActivity(activity(1001)))
    second.save()
    second.store.dispatch(removeActivity(['0x1001']))
    // This record is part of the long history in the root entry, not a new one. The count goes
    // from 1000 to 1001, to 1002, back to 1001 with the removal, and stays there, as settling
    // replaces a record.
    second.store.dispatch(addActivity({ ...activity(0), blockNumber: 8 }))
    second.save()
    const third = restart(second)
    expect(history(third)).toEqual(history(second))
    expect(history(third)).toHaveLength(1001)
    expect(instance.getString(ROOT_ENTRY)).toBe(root)

    // Where `save` left the root entry alone, `flush` folds the waiting changes into it and
    // deletes their entry.
    third.flush()
    expect(instance.contains(CHANGES_ENTRY)).toBe(false)
    expect(stored(instance).activities).toEqual({ activities: history(second) })
    expect(history(restart(third))).toEqual(history(second))
  })

  it('a new account after a payment has the history neither encrypted again nor cut', () => {
    const instance = storedHistory()
    // Returns the members still encrypted. Comparing the cipher text of the activities shows
    // whether they were encrypted again, which decoding would hide.
    const members = () => JSON.parse(instance.getString(ROOT_ENTRY) ?? '')
    const history = members().activities
    // Plays one session: open, dispatch, save, stop. It then opens the store once more, requires
    // the same activities and accounts as in memory, and returns the number of activities.
    const change = (...actions: Parameters<StateStore['store']['dispatch']>[0][]) => {
      const state = open(instance)
      for (const action of actions) state.store.dispatch(action)
      state.save()
      state.stop()
      const stored = open(instance)
      stored.stop()
      expect(stored.store.getState().activities).toEqual(state.store.getState().activities)
      expect(stored.store.getState().accounts).toEqual(state.store.getState().accounts)
      return stored.store.getState().activities.activities.length
    }
    // The account goes into the root entry at once, and the payment must come along without the
    // old history being encrypted again. The count of 1001 shows that it was not lost.
    expect(change(addActivity(activity(1000)), addAccount(account('a2', 'a1')))).toBe(1001)
    expect(members().activities).toBe(history)
    expect(instance.contains(CHANGES_ENTRY)).toBe(false)
    expect(change(addActivity(activity(1001)))).toBe(1002)
    expect(instance.contains(CHANGES_ENTRY)).toBe(true)
    expect(change(renameAccount({ address: address('a2'), alias: 'Renamed' }))).toBe(1002)
    expect(members().activities).toBe(history)

    // So many records go that the rest is a small change beside other things.
    const contact = { alias: 'x'.repeat(500_000), address: address('b2'), type: 'KNOWN' as never }
    expect(change(insertContact(contact), addActivity(activity(1002)))).toBe(1003)
    // The path is given as a list so that the name is taken as one key, even if it contained a
    // dot.
    expect(members()).toHaveProperty([NEWEST_MEMBER])
    // Covers the ids 0 to 889, written in decimal after `0x`. Of 1003 records 113 remain, and
    // record 999 is among them, so the update beside the removal adds none.
    const gone = Array.from({ length: 890 }, (_, id) => `0x${id}`)
    expect(change(removeActivity(gone), addActivity({ ...activity(999), blockNumber: 7 }))).toBe(113)
    expect(instance.contains(CHANGES_ENTRY)).toBe(true)
    expect(change(addActivity(activity(1003)))).toBe(114)
  })

  it('keeps the newest records of a history that can’t be read', () => {
    const instance = storedHistory()
    const first = open(instance)
    first.store.dispatch(addActivity(activity(1000)))
    first.save()
    first.stop()
    // Damages the old history after record 1000 was saved outside it. The thousand old records are
    // lost, while the new ones must outlast several restarts, with the newest first.
    damage(instance, 'activities')
    for (const id of [1001, 1002]) {
      const state = open(instance)
      state.store.dispatch(addActivity(activity(id)))
      state.save()
      state.stop()
    }
    const { activities } = open(instance).store.getState().activities
    expect(activities.map(({ timestamp }) => timestamp)).toEqual([1002, 1001, 1000])
  })

  it('the history itself is encrypted in turns, up to its latest state', async () => {
    const instance = storedHistory()
    const state = open(instance)
    state.store.dispatch(removeActivity(['0x500']))
    // Yields once so that work on the first removal can begin before the second arrives. The
    // stored history must end up without both records, not with the state from which the work
    // began.
    await new Promise(resolve => setTimeout(resolve, 0))
    state.store.dispatch(removeActivity(['0x600']))
    // The writer rests after each write, in proportion to how long it took.
    const isUpToDate = () => expect(stored(instance).activities).toEqual(state.store.getState().activities)
    await vi.waitFor(isUpToDate, { timeout: 15_000 })
  })
})

describe('pictures of the browser’s tabs', () => {
  const tab = (id: string, preview?: string) => ({ id, href: `https://${id}.example`, title: id, preview })

  /** A state of an earlier version, with a picture in each of two tabs. */
  function storedTabs(): Memory {
    const instance = storedWallet()
    const old = open(instance)
    // `open` passes no store for pictures, so the previews stay in the state and reach the root
    // entry with it.
    for (const id of ['a', 'b']) old.store.dispatch(openTab(tab(id, `picture of ${id}`)))
    old.flush()
    old.stop()
    return instance
  }

  it('leave the state for entries of their own, which go with their tab', () => {
    const instance = storedTabs()
    const images = { instance: createMemory(), encryptionKey: 'image key' }
    // A picture whose tab no longer exists. By the end `tab:b` is the sole key, so such leftovers
    // must go as well.
    images.instance.set('tab:closed long ago', 'ab')
    const state = StateStore.open({ instance, encryptionKey: KEY }, images)
    // The pictures are in their own store as soon as `open` returns; the flush below then writes a
    // state without them.
    expect(['a', 'b'].map(id => tabPictures.get(images, id))).toEqual(['picture of a', 'picture of b'])
    state.flush()
    expect(JSON.stringify(stored(instance).discovery)).not.toContain('picture')
    state.store.dispatch(closeTab('a'))
    // Checked right after the dispatch, with no flush or wait: closing a tab deletes its picture
    // at once.
    expect(images.instance.getAllKeys()).toEqual(['tab:b'])
    expect(state.store.getState().discovery.tabsManager.tabs).toMatchObject([{ id: 'b', title: 'b' }])
  })

  it('stay in the state for as long as the other store refuses them', () => {
    const instance = storedTabs()
    const full = createMemory()
    // Replaces `set` alone, so the store can still be read but refuses new entries. Opening must
    // not fail over this, and a preview may leave the state only after it was stored elsewhere.
    full.set = () => {
      throw new Error('No room')
    }
    const state = StateStore.open({ instance, encryptionKey: KEY }, { instance: full, encryptionKey: 'key' })
    expect(state.store.getState().discovery.tabsManager.tabs).toMatchObject([
      { preview: 'picture of a' },
      { preview: 'picture of b' },
    ])
  })
})
