/*
 * Runs the Home hook against a local network, with a real store, query client and chain
 * connection; navigation is replaced by a mock. `open` mounts a component that publishes the
 * hook's latest result as `home`, and the tests wait with `until` for the store or `home` to reach
 * a state. Slow and failing servers are played by `localnet.faults`, which can be added and
 * cleared in the middle of a test. The last test calls `tokensToAdd` alone.
 */
import { QueryClientProvider } from '@tanstack/react-query'
import { useEffect } from 'react'
import { Provider } from 'react-redux'
import { create, type ReactTestRenderer } from 'react-test-renderer'
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest'
import { updateAccountBalances } from '@/chain/balances/updateAccountBalances'
import { createChainConnection } from '@/chain/node/chainConnection'
import { LinkraContextProvider } from '@/chain/node/LinkraContextProvider'
import { queryClient } from '@/chain/queryClient'
import { DEVNET_CONTRACTS } from '@/constants/devnet'
import { defaultMainNetwork, defaultTestNetwork } from '@/constants/networks'
import { Proxenta } from '@/constants/tokens'
import { createAppStore } from '@/store/createAppStore'
import { selectQskBalance, selectVisibleBalances } from '@/store/selectors/balanceSelectors'
import { selectTokensForNetwork } from '@/store/selectors/tokenSelectors'
import { addAccount } from '@/store/slices/accountSlice'
import { removeTokenBalance } from '@/store/slices/balanceSlice'
import { addDevice } from '@/store/slices/deviceSlice'
import { changeSelectedNetwork } from '@/store/slices/networkSlice'
import { DEVICE_TYPE, NETWORK_TYPE } from '@/types'
import { tokensToAdd } from './tokensToAdd'
import { useHomeRefresh } from './useHomeRefresh'

/**
 * Hoisted above the imports, so the local network is running before the app's modules load.
 */
const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
// There is no navigator here. As a plain effect with a stable callback, focus happens once for
// each mount, so every `open` counts as a visit.
vi.mock('@react-navigation/native', async () => ({ useFocusEffect: (await import('react')).useEffect }))
// The renderer announces its retirement at each use.
vi.spyOn(console, 'error').mockImplementation(() => {})

const [address = ''] = localnet.accounts
const USDC = DEVNET_CONTRACTS.main.dollar

let store = createAppStore()
let root: ReactTestRenderer | undefined
let home: ReturnType<typeof useHomeRefresh>

beforeEach(() => {
  store = createAppStore()
  const wallet = { rootAddress: address, alias: 'Savings', type: DEVICE_TYPE.LOCAL_MNEMONIC }
  store.dispatch(addDevice({ ...wallet, index: 0, position: 0 }))
  store.dispatch(addAccount({ address, rootAddress: address, alias: 'Account 1', index: 0, visible: true }))
})
// The query client and the faults are shared by all tests. Left as they are, they would hand
// cached answers and failures to the next one.
afterEach(() => {
  root?.unmount()
  queryClient.clear()
  localnet.faults.clear()
})
afterAll(() => localnet.stop())

function Home() {
  const latest = useHomeRefresh()
  // Has no dependency list on purpose: it runs after every render, so `home` is never older than
  // the last one.
  useEffect(() => {
    home = latest
  })
  return null
}

const open = () => {
  root = create(
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <LinkraContextProvider>
          <Home />
        </LinkraContextProvider>
      </QueryClientProvider>
    </Provider>,
  )
}
const until = (check: () => void) => vi.waitFor(check, 8000)
const listed = () => selectVisibleBalances(store.getState())
const amounts = () => listed().map(({ balance }) => BigInt(balance) > 0n)

it('finds what a new account holds, on each network', async () => {
  open()
  await until(() => expect(amounts()).toEqual([true, true, true, true, true]))
  expect(listed()[4]?.tokenAddress).toBe(USDC)

  store.dispatch(changeSelectedNetwork(defaultTestNetwork))
  await until(() => expect(amounts()).toEqual([true, true, true, true, true]))
})

it('tells no worth on another network before all of it is read there, though the coin was read from afar', async () => {
  open()
  await until(() => expect(amounts()).toEqual([true, true, true, true, true]))
  store.dispatch(changeSelectedNetwork(defaultTestNetwork))
  await until(() => expect(selectQskBalance(store.getState())?.timeUpdated).toBeTruthy())
  // Stretches the account reads by 300 ms. A worth told before they end would then be caught by
  // the look that is taken every 5 ms.
  localnet.faults.add({ match: '/accounts/', delayMs: 300 })
  const told: boolean[][] = []
  const look = setInterval(() => {
    // Without its list a network's tokens have no worth anyway.
    const hasList = selectTokensForNetwork(store.getState())?.officialTokens.length
    if (hasList && !home.isSearching) told.push(amounts())
  }, 5)
  await until(() => expect(told).not.toEqual([]))
  clearInterval(look)
  // A single zero amount, at any moment when Home wasn't searching, fails the test.
  expect(told.flat()).not.toContain(false)
  expect(amounts()).toEqual([true, true, true, true, true])
})

it('leaves a hidden token hidden', async () => {
  open()
  await until(() => expect(listed()).toHaveLength(5))
  store.dispatch(
    removeTokenBalance({ network: NETWORK_TYPE.MAIN, accountAddress: address, tokenAddress: USDC }),
  )
  // A refresh also asks for suggested tokens again, which is how the hidden one could find its way
  // back.
  await home.refresh()
  expect(listed()).toHaveLength(4)
})

it('ends a refresh that fails, and says so until one succeeds', async () => {
  localnet.faults.add({ match: `/accounts/${address}`, status: 500 })
  open()
  await until(() => expect(home.hasFailed).toBe(true))
  // The record exists before any read has succeeded, and its empty time marks it as unread.
  expect(listed()[0]?.timeUpdated).toBe('')
  // Resolves although the balances fail again: `refresh` catches the error, and only `hasFailed`
  // tells of it.
  await home.refresh()
  await until(() => expect(home.refreshing).toBe(false))

  localnet.faults.clear()
  await home.refresh()
  await until(() => expect(home.hasFailed).toBe(false))
  expect(amounts()).not.toContain(false)
})

it('hides a known balance only from those who ask for it anew, and forgets a failure once others have read it', async () => {
  const isHidden = () => store.getState().cache.isTokensOwnedLoading
  open()
  await until(() => expect(amounts()).toEqual([true, true, true, true, true]))
  const seen = new Set<boolean>()
  const stop = store.subscribe(() => seen.add(isHidden()))
  localnet.faults.add({ match: `/accounts/${address}`, status: 500 })
  // The store survives the unmounting, so this second visit starts with known balances while its
  // automatic update fails. The loading flag must stay down throughout.
  root?.unmount()
  open()
  await until(() => expect(home.hasFailed).toBe(true))
  expect(seen).not.toContain(true)
  localnet.faults.clear()
  localnet.faults.add({ match: `/accounts/${address}`, status: 500, delayMs: 300 })
  // One that joins an automatic question may end too soon to be seen.
  await vi.waitFor(async () => {
    await home.refresh()
    expect(seen).toContain(true)
  }, 8000)
  await until(() => expect(isHidden()).toBe(false))
  stop()

  localnet.faults.clear()
  // Another reader, with its own connection but the same store. It moves the coin's read time past
  // the one noted with the failure, which clears `hasFailed` without a refresh by Home.
  const connection = createChainConnection(defaultMainNetwork)
  await store.dispatch(updateAccountBalances(connection.client, address))
  connection.close()
  await until(() => expect(home.hasFailed).toBe(false))
})

it('searches a new account for tokens before its worth is told, but not one that it knows', async () => {
  localnet.faults.add({ match: 'fungible-tokens', delayMs: 300 })
  open()
  await until(() => expect(listed()[0]?.timeUpdated).toMatch(/Z$/))
  expect(home.isSearching).toBe(true)
  await until(() => expect(home.isSearching).toBe(false))
  expect(amounts()).toEqual([true, true, true, true, true])

  // Only the query cache is emptied. The store still has the balances with their read times, and
  // that is what makes the account a known one.
  root?.unmount()
  queryClient.clear()
  open()
  expect(home.isSearching).toBe(false)
  await until(() => expect(home.isSearching).toBe(false))
})

it.each([
  { part: 'indexer', match: 'fungible-tokens' },
  { part: 'contracts', match: '/accounts/*' },
])(
  'tells no worth of a new account while its $part fail, and finds its tokens soon after',
  async ({ match }) => {
    // Neither fault stops the read of the coin itself, which the test waits for next. What stays
    // unknown is which tokens the account holds or how much of them.
    localnet.faults.add({ match, status: 500 })
    open()
    await until(() => expect(listed()[0]?.timeUpdated).toMatch(/Z$/))
    // Until the questions that came before have failed.
    await new Promise(resolve => setTimeout(resolve, 1000))
    expect(home.isSearching).toBe(true)
    localnet.faults.clear()
    await until(() => expect(home.isSearching).toBe(false))
    expect(amounts()).toEqual([true, true, true, true, true])
  },
)

// A balance that isn't known yet counts as '0', and a token that is suggested already isn't listed
// twice.
it('adds Proxenta for those who hold it, suggested or not', () => {
  expect(tokensToAdd(['0x1'], undefined)).toEqual(['0x1'])
  expect(tokensToAdd(['0x1'], '0')).toEqual(['0x1'])
  expect(tokensToAdd(['0x1'], '2.5')).toEqual(['0x1', Proxenta.address])
  expect(tokensToAdd([Proxenta.address], '2.5')).toEqual([Proxenta.address])
})
