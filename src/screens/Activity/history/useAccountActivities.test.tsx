/*
 * Runs `useAccountActivities` in a rendered component against a local network, with a real store
 * and the app's own query client. `History` draws nothing and hands the hook's latest result to
 * the `history` variable, which the tests read and call. `show` mounts it with a filter and waits
 * until fetching has stopped. Events and faults meant for the first answer have to be set before
 * `show`, since mounting starts the fetch.
 */
import { QueryClientProvider } from '@tanstack/react-query'
import { act } from 'react'
import { Provider } from 'react-redux'
import { create, type ReactTestRenderer } from 'react-test-renderer'
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest'
import { queryClient } from '@/chain/queryClient'
import { defaultMainNetwork } from '@/constants/networks'
import { R3AP } from '@/constants/tokens'
import { createAppStore } from '@/store/createAppStore'
import { addAccount, setSelectedAccount } from '@/store/slices/accountSlice'
import { addActivity } from '@/store/slices/activitiesSlice'
import { addDevice } from '@/store/slices/deviceSlice'
import { addCustomNetwork, changeSelectedNetwork } from '@/store/slices/networkSlice'
import { ActivityStatus, ActivityType, DEVICE_TYPE, NETWORK_TYPE } from '@/types'
import { filterValues } from './filters'
import { useAccountActivities } from './useAccountActivities'

/**
 * `vi.hoisted` runs ahead of the static imports, so the network is up before the app's modules
 * load.
 */
const localnet = await vi.hoisted(async () => (await import('../../../../localnet/connectApp')).connectApp())
// The hook fetches only while its screen has the focus, and no navigation is mounted here to give
// it.
vi.mock('@react-navigation/native', () => ({ useIsFocused: () => true }))
// The renderer announces its retirement at each use.
vi.spyOn(console, 'error').mockImplementation(() => {})

const me = `0x${'a1'.repeat(20)}`
const other = `0x${'b2'.repeat(20)}`
/**
 * Has to equal the number of events in one page of the local indexer, as the counts below are
 * worked out from it.
 */
const PAGE = 20

let store = createAppStore()
let root: ReactTestRenderer
let history: ReturnType<typeof useAccountActivities>
/**
 * A spy without an implementation of its own records the requests and lets them through.
 */
const requests = vi.spyOn(globalThis, 'fetch')
/**
 * The page numbers in the order they were asked for. Requests without a `page` give null and are
 * dropped, while '0' stays, since a string that isn't empty is truthy.
 */
const pagesAsked = () =>
  requests.mock.calls.map(([url]) => new URL(String(url)).searchParams.get('page')).filter(Boolean)

function History({ filter }: { filter: typeof filterValues.all }) {
  history = useAccountActivities(filter)
  return null
}

async function show(filter = filterValues.all) {
  await act(async () => {
    root = create(
      <Provider store={store}>
        <QueryClientProvider client={queryClient}>
          <History filter={filter} />
        </QueryClientProvider>
      </Provider>,
    )
  })
  await settled()
}
/** The cache tells of its changes in a later turn. */
const settled = () =>
  vi.waitFor(async () => {
    // The timer gives the cache a turn to report and `act` lets React render that before
    // `isFetching` is read. `waitFor` repeats both until the fetch is over.
    await act(() => new Promise<void>(resolve => setTimeout(resolve, 5)))
    expect(history.isFetching).toBe(false)
  })
const count = () => history.activities.length

const sent = {
  id: 'sent',
  txId: '0x5e',
  type: ActivityType.TRANSFER_QSK,
  status: ActivityStatus.PENDING,
  timestamp: Date.now(),
  from: me,
  genesisId: defaultMainNetwork.genesis.id,
}

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  // One client serves all tests here, so a list cached by the test before would otherwise be shown
  // again.
  queryClient.clear()
  localnet.faults.clear()
  requests.mockClear()
  store = createAppStore()
  for (const address of [me, other]) {
    const type = DEVICE_TYPE.LOCAL_PRIVATE_KEY
    store.dispatch(addDevice({ rootAddress: address, alias: '', type, index: 0, position: 0 }))
    store.dispatch(addAccount({ address, rootAddress: address, alias: '', index: -1, visible: true }))
  }
  store.dispatch(setSelectedAccount({ address: me }))
})
// Ends the hook's subscriptions before the next test clears the cache and replaces the store.
afterEach(() => act(async () => root.unmount()))
afterAll(() => localnet.stop())

it('asks once for each page, as far as there are any, and for the first one of another account', async () => {
  // 41 events make two full pages of 20 and a third with a single one.
  for (let index = 0; index < 2 * PAGE + 1; index++) {
    localnet.control.main.addHistory({ eventName: 'UNKNOWN_TX', from: me })
  }
  await show()
  expect(count()).toBe(PAGE)
  await act(async () => {
    // Both calls come from the same render, in which no next page is being fetched yet, so both
    // pass the hook's guard. With `cancelRefetch: false` the second joins the first, and page '1'
    // is asked for once.
    await Promise.all([history.fetchActivities(), history.fetchActivities()])
  })
  await settled()
  expect([count(), pagesAsked()]).toEqual([2 * PAGE, ['0', '1']])

  // The end of the list comes near while it refreshes.
  await act(async () => {
    // The `then` puts the second call one microtask later, when the refresh has already been
    // started.
    await Promise.all([history.refreshActivities(), Promise.resolve().then(() => history.fetchActivities())])
  })
  await settled()
  // A call after the last page returns at once, so trying twice can't lead past 41.
  for (let tries = 0; tries < 2; tries++) {
    await act(() => history.fetchActivities())
    await settled()
  }
  expect([count(), history.isRefreshing]).toEqual([2 * PAGE + 1, false])

  requests.mockClear()
  await act(async () => {
    store.dispatch(setSelectedAccount({ address: other }))
  })
  await settled()
  // The address is part of the query key, so the other account starts with page 0 and none of the
  // first one's rows.
  expect([count(), pagesAsked()]).toEqual([0, ['0']])
})

it('shows the records of the wallet when the indexer fails, and recovers', async () => {
  store.dispatch(addActivity(sent))
  localnet.faults.add({ match: '/history/', status: 500 })
  await show(filterValues.transfer)
  // No page has come yet, so the wallet's own records stand in, limited to the kinds of the
  // filter.
  expect([history.activities, history.hasFailed]).toEqual([[sent], true])
  await act(() => history.refreshActivities())
  await settled()
  expect([count(), history.hasFailed, history.isRefreshing]).toEqual([1, true, false])

  localnet.faults.clear()
  await act(() => history.refreshActivities())
  await settled()
  // An answer without events is an answer too: under the transfer filter the indexer's empty list
  // replaces the local record.
  expect([count(), history.hasFailed]).toEqual([0, false])

  // A payment that was sent since the last answer isn't lost either.
  localnet.faults.add({ match: '/history/', status: 500 })
  await act(() => history.refreshActivities())
  await settled()
  // The empty page is still in the cache, but after a failure the records are merged into it under
  // this filter as well.
  expect([history.activities, history.hasFailed]).toEqual([[sent], true])
})

it('asks no indexer about a chain that has none', async () => {
  const genesis = { ...defaultMainNetwork.genesis, id: '0xother' }
  const network = { ...defaultMainNetwork, id: 'own', type: NETWORK_TYPE.OTHER, genesis }
  store.dispatch(addCustomNetwork(network))
  store.dispatch(changeSelectedNetwork(network))
  store.dispatch(addActivity({ ...sent, genesisId: '0xother' }))
  await show()
  // The query stays disabled on such a chain, so there is nothing that could fail, and the record
  // alone is shown.
  expect([count(), history.hasFailed, pagesAsked()]).toEqual([1, false, []])
})

it('leaves out what others only claim that the account sent, and looks behind it', async () => {
  const event = { eventName: 'TRANSFER_FT', from: me, to: `0x${'c3'.repeat(20)}`, value: '5' }
  const listed = R3AP.address
  const unknown = `0x${'d4'.repeat(20)}`
  // Each of these misses a condition of `isPoison`: the account sent it itself, it moves more than
  // 0 of a known token, it is an NFT, or it goes to the account.
  const kept = [
    { ...event, origin: me, contractAddress: unknown },
    { ...event, origin: other, contractAddress: listed },
    { ...event, origin: other, contractAddress: unknown, eventName: 'TRANSFER_NFT', tokenId: '1' },
    { ...event, origin: other, contractAddress: unknown, from: other, to: me },
  ]
  for (const transfer of kept) localnet.control.main.addHistory(transfer)
  // These 20 come after the four above and fill the first page, so the rows that stay are on page
  // '1'. Odd ones move 0 of a listed token, even ones 5 of an unknown one, and both are left out.
  for (let index = 0; index < PAGE; index++) {
    const claim = index % 2 ? { contractAddress: listed, value: '0' } : { contractAddress: unknown }
    localnet.control.main.addHistory({ ...event, origin: other, ...claim })
  }
  await show()
  // The first page settles without a row, and the hook then fetches the next by itself. Waiting
  // once could end between the two, so it is repeated until the rows are there.
  await vi.waitFor(async () => {
    await settled()
    expect(count()).toBeGreaterThanOrEqual(kept.length)
  })
  const shown = history.activities.slice(0, kept.length)
  expect(shown.map(({ isByOther }) => isByOther)).toEqual([undefined, true, true, undefined])
  expect(pagesAsked()).toEqual(['0', '1'])
})
