/*
 * Measures how long one changed setting holds up the thread when the store is full. filledState
 * builds the state with the app's own reducer; measureChangedSetting stores it encoded in a
 * memory, opens a StateStore on that and times twenty changes. The count in writes, which the
 * memory raises, tells when a change has reached storage. Load this module only after NODE_ENV is
 * set, as the benchmark does with its dynamic import, because the state container decides on its
 * checks while loading.
 */
import { B4LT, QSK, R3AP, ZEMT } from '@/constants/tokens'
import type { KeyValueStore } from '@/platform/keyValueStore'
import { encodeRootEntry, ROOT_ENTRY } from '@/security/rootEntry'
import { reducer } from '@/store/reducer'
import { StateStore } from '@/store/StateStore'
import { selectActivitiesWithoutFinality } from '@/store/selectors/activitySelectors'
import { selectTokensWithBalances } from '@/store/selectors/balanceSelectors'
import { addAccount } from '@/store/slices/accountSlice'
import { updateTokenBalances } from '@/store/slices/balanceSlice'
import { addDevice } from '@/store/slices/deviceSlice'
import { setBalanceVisible } from '@/store/slices/userPreferencesSlice'
import { type Account, DEVICE_TYPE, type Device, NETWORK_TYPE } from '@/types'
import { hex, transferRecord } from './records'

const ACCOUNTS = 100
const ACTIVITIES = 5000

const writes = { count: 0 }

/** Every write is copied out of the script engine, as a device's store does. */
function createMemory(): KeyValueStore {
  const entries = new Map<string, Buffer>()
  return {
    id: 'bench',
    getString: key => entries.get(key)?.toString(),
    set: (key, value) => {
      writes.count++
      // Turning the text into bytes is part of the price of a write, so it falls into the measured
      // stretch.
      entries.set(key, Buffer.from(value))
    },
    delete: key => {
      entries.delete(key)
    },
    contains: key => entries.has(key),
    getAllKeys: () => [...entries.keys()],
    clearAll: () => entries.clear(),
  }
}

const device: Device = {
  rootAddress: hex(1, 40),
  alias: 'Wallet 1',
  type: DEVICE_TYPE.LOCAL_MNEMONIC,
  index: 0,
  position: 0,
}

const accounts = Array.from(
  { length: ACCOUNTS },
  (_, index): Account => ({
    address: hex(index + 1, 40),
    alias: `Account ${index + 1}`,
    rootAddress: device.rootAddress,
    index,
    visible: true,
  }),
)

const activities = Array.from({ length: ACTIVITIES }, (_, index) =>
  transferRecord(index, accounts[index % ACCOUNTS].address),
)

const balances = [QSK, ZEMT, R3AP, B4LT].map(({ address }, position) => ({
  tokenAddress: address,
  balance: '1000000000000000000',
  timeUpdated: new Date(0).toISOString(),
  isHidden: false,
  isCustomToken: false,
  position,
}))

function filledState() {
  const actions = [
    addDevice(device),
    addAccount(accounts),
    ...accounts.map(({ address: accountAddress }) =>
      updateTokenBalances({ network: NETWORK_TYPE.MAIN, accountAddress, newBalances: balances }),
    ),
  ]
  // An action of no known type makes the reducer give its initial state, and the 102 actions are
  // applied to that. The activities are put in directly, without an action for each.
  return { ...actions.reduce(reducer, reducer(undefined, { type: '' })), activities: { activities } }
}

/**
 * A resolved promise would go on within the same turn; setImmediate lets timers and other waiting
 * work run first, so a gap between two calls shows how long that work took.
 */
const nextTurn = () => new Promise<void>(resolve => setImmediate(resolve))

/** The longest stretch without a free turn, from one changed setting until it is stored. */
export async function measureChangedSetting(): Promise<number[]> {
  const instance = createMemory()
  const encryptionKey = 'a key text'
  instance.set(ROOT_ENTRY, encodeRootEntry(filledState(), encryptionKey))
  const { store, stop } = StateStore.open({ instance, encryptionKey })
  // Runs two selectors after changes, as a screen would, so that their cost counts too.
  store.subscribe(() => {
    selectActivitiesWithoutFinality(store.getState())
    selectTokensWithBalances(store.getState())
  })
  const longest: number[] = []
  for (let run = 0; run < 20; run++) {
    // The writer rests after a write.
    await new Promise(resolve => setTimeout(resolve, 300))
    const before = writes.count
    // Taken before the dispatch, so that what the dispatch does at once belongs to the first
    // stretch.
    let last = performance.now()
    const end = last + 200
    let stretch = 0
    // The value alternates, false in run 0 and true in run 1, so that from the second run on each
    // dispatch really changes something.
    store.dispatch(setBalanceVisible(run % 2 === 1))
    // The first write holds the whole state, and the rest after it is long.
    while (last < end || (writes.count === before && last < end + 10_000)) {
      // Sampling goes on for at least 200 ms, and for up to 10 seconds more while no write has
      // come. Turns seen at 5, 8 and 20 ms give stretches of 3 and 12, and 12 is kept.
      await nextTurn()
      const now = performance.now()
      stretch = Math.max(stretch, now - last)
      last = now
    }
    // Without a write the stretch would lack the cost of storing, so the run counts as failed
    // rather than fast.
    if (writes.count === before) throw new Error('The setting was not stored')
    longest.push(stretch)
  }
  stop()
  return longest
}
