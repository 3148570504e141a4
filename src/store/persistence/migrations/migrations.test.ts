/*
 * Loads stored states of each version from 1 to 22, and one without a version, through
 * `StateStore` and compares what comes out with one expected state. The other tests skip the
 * store: they call `migrateTree` or a single migration to check damaged versions, absent slices,
 * malformed values and the reading of decimals. The old states come from shared fixtures, so a new
 * migration needs its stored form there and its expectation here.
 */
import { describe, expect, it } from 'vitest'
import { MAIN_GENESIS_ID, TEST_GENESIS_ID } from '@/constants/settings'
import { TEST_B4LT_ADDRESS, TEST_R3AP_ADDRESS } from '@/constants/tokens'
import { encodeRootEntry, ROOT_ENTRY } from '@/security/rootEntry'
import { StateStore } from '../../StateStore'
import { address, createMemory } from '../../testing/fixtures'
import { storedTreeAt, wrappedSessions } from '../../testing/oldStates'
import { migrateTree } from '../migrateTree'
import { migrationUpdates } from './migrationUpdates'

const KEY = 'a key text'

/**
 * Takes the way of a real start: the members are encrypted into the root entry of a fresh memory
 * store, which `StateStore` then opens with the same key.
 */
function load(members: Record<string, unknown>) {
  const instance = createMemory()
  // The detour through JSON drops undefined members, as storing them as text would.
  instance.set(ROOT_ENTRY, encodeRootEntry(JSON.parse(JSON.stringify(members)), KEY))
  const { store, stop } = StateStore.open({ instance, encryptionKey: KEY })
  stop()
  return store.getState()
}

describe('a state stored by an earlier version', () => {
  const versions = Array.from({ length: 22 }, (_, version) => version + 1)

  it.each([-1, ...versions])('%i loads as it was meant', version => {
    // `-1` stands for a state without a version record; `since` then picks the migrated value for
    // each member.
    const record = version < 0 ? {} : { _persist: { version, rehydrated: true } }
    const state = load({ ...storedTreeAt(version), ...record })
    /** What was stored since that version, or else what the migration to it sets. */
    const since = <T, U>(first: number, stored: T, migrated: U) => (version >= first ? stored : migrated)

    expect(state.currencies).toEqual({ availableCurrencies: [] })
    expect(state.tokens.tokens.mainnet.custom[address('a1')]).toEqual([
      { address: address('ab'), decimals: 6 },
    ])
    expect(state.tokens).not.toHaveProperty('dashboardChartData')
    expect(state.accounts.accounts[0].alias).toBe('Mine')
    // The number given to `since` is the migration that sets the member: a state of version 6
    // still passes migration 7 and ends with `en`, while one of version 7 keeps its stored `de`.
    expect(state.userPreferences).toMatchObject({
      theme: 'dark',
      language: since(7, 'de', 'en'),
      lastNotificationReminder: since(8, 7, null),
      showJailbrokeWarning: since(9, false, true),
      currencyFormat: since(10, ',', 'system'),
      hideIronwellBannerHomeScreen: since(18, true, false),
    })
    expect(state.userPreferences.appResetTimestamp).toBe(since(5, '2026-01-01', undefined))
    expect(state.networks).toMatchObject({
      selectedNetwork: 'testnet',
      hardfork: since(15, { [MAIN_GENESIS_ID]: 1 }, {}),
    })
    // States older than version 11 get the new type names from migration 11. `SIGN_CERT` isn't in
    // its table and passes through as it is.
    expect(state.activities.activities.map(({ id, type }) => [id, type])).toEqual([
      ['4', 'TRANSFER_NFT'],
      ['2', 'TRANSFER_FT'],
      ['C3', 'SIGN_CERT'],
    ])
    expect(state.delegation[MAIN_GENESIS_ID]).toEqual({
      urls: since(2, ['https://sponsor.example'], []),
      defaultDelegationOption: 'NONE',
      defaultToken: since(21, 'B4LT', 'ZEMT'),
    })
    expect(state.discovery.featured).toHaveLength(since(6, 1, 0))
    // Below version 13 this also shows that the user's own pages and repeated sites are dropped.
    expect(state.discovery.favorites.map(({ href }) => href)).toEqual(['https://kept.example'])
    expect(state.discovery.custom).toHaveLength(since(14, 1, 0))
    expect(state.discovery.tabsManager.tabs).toHaveLength(since(16, 1, 0))
    expect(state.sessions).toEqual(wrappedSessions)
    expect(state.versionUpdate).toMatchObject({
      installedVersion: '1.0.0',
      majorVersion: since(19, '2.0.0', ''),
      updateRequest: { dismissCount: 0 },
    })
    expect(state.notification.dappNotifications).toBe(since(22, false, true))
    // A state below version 20 ends with the two contracts from the settings, in lower case,
    // because balances are compared here by that form of the address.
    expect(state.balances.testnet[address('a1')].map(({ tokenAddress }) => tokenAddress)).toEqual(
      since(
        20,
        [address('ab')],
        [TEST_R3AP_ADDRESS, TEST_B4LT_ADDRESS].map(text => text.toLowerCase()),
      ),
    )
  })

  it('keeps every value when the version can’t be told', () => {
    const today = storedTreeAt(22)
    // With a damaged version all migrations run, even on a state of version 22. Migration 7 would
    // set `en`, but `keepingValues` lets it add only what is absent, so `de` stays.
    const { tree, failed } = migrateTree(today, 'damaged')
    expect(failed).toEqual([])
    expect(tree.userPreferences).toMatchObject({
      language: 'de',
      currencyFormat: ',',
      appResetTimestamp: '2026-01-01',
    })
    // A partial match: migrations may add members to these slices, but none that is stored may
    // change. The results of 12 and 13 are discarded, so no activity or favourite is sorted away
    // or dropped.
    expect(tree).toMatchObject({
      networks: today.networks as object,
      activities: today.activities as object,
      delegation: today.delegation as object,
      discovery: today.discovery as object,
      notification: today.notification as object,
    })

    const old = migrateTree(storedTreeAt(1), 'damaged').tree
    // Migration 11 is a conversion and still applies, which gives the joined list and the new
    // type. Migration 12 is a cleaning and doesn't, so four entries remain where a known version
    // ends with three.
    expect(old.activities).toMatchObject({ activities: [{ type: 'TRANSFER_QSK' }, {}, {}, {}] })
    expect(old.userPreferences).toMatchObject({ language: 'de', currencyFormat: 'system' })
    expect(old.delegation).toMatchObject({ [TEST_GENESIS_ID]: { defaultToken: 'ZEMT' } })
  })
})

describe('migrations', () => {
  const run = (number: number, tree: Record<string, unknown>) => migrationUpdates[number](tree)

  it('touch neither what is absent nor what is already new', () => {
    const wrapped = { sessions: { a: wrappedSessions.key, b: [{ topic: 'new' }] } }
    // Identity, not mere equality: sessions that are already wrapped must come back as the same
    // object.
    expect(run(3, wrapped)).toBe(wrapped)
    for (const number of Object.keys(migrationUpdates).map(Number)) {
      // A tree with only an unrelated member must not gain a slice; migration 2 isn't held to
      // this.
      if (number > 2) expect(run(number, { contacts: 1 })).toEqual({ contacts: 1 })
    }
    expect(run(22, { notification: {} })).toEqual({ notification: {} })
  })

  it.each([null, 'text', 7, [], [null], { x: null }, { x: [null, 1] }])(
    'survive a slice that holds %j',
    value => {
      // Each slice in turn is wrong as a whole here; `nested` then puts the same value deeper,
      // where the migrations walk through lists and accounts.
      const slices = Object.keys(storedTreeAt(22))
      const tree = Object.fromEntries(slices.map(slice => [slice, value]))
      const nested = {
        activities: { a: value, activities: [value] },
        tokens: { tokens: { mainnet: value } },
        balances: { testnet: { a: value } },
        discovery: { favorites: [value] },
        sessions: { a: [value] },
      }
      // `migrateTree` catches what a migration throws and notes its number, so the empty list is
      // what proves that none threw. `missing` makes it start from the first one.
      expect(migrateTree(tree, 'missing').failed).toEqual([])
      expect(migrateTree(nested, 'missing').failed).toEqual([])
    },
  )

  it('read decimals from leading digits', () => {
    const decimals = ['6', '8 places', 'many', 9].map(value => ({ decimals: value }))
    const tree = run(17, { tokens: { tokens: { testnet: { custom: { a: decimals } }, solo: {} } } })
    // `8 places` gives 8, `many` has no leading digits and falls back to 18, and the number 9
    // stays. A network without custom tokens gets an empty record.
    expect(tree).toEqual({
      tokens: {
        tokens: {
          testnet: { custom: { a: [6, 8, 18, 9].map(value => ({ decimals: value })) } },
          solo: { custom: {} },
        },
      },
    })
  })
})
