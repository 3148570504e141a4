/*
 * Runs the balance thunks against an app store and two local chains, from the question to the
 * record that ends up in the store. Each test gets a new store with one watched account and a new
 * connection to the main network, while the chains are shared and get reset, with their faults,
 * after each test. The refresh tests record tokens first, because a refresh asks only for tokens
 * that the account already has on view. The last two tests cover the thunks that add records, and
 * the writing of amounts.
 */
import { afterAll, afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { defaultMainNetwork, defaultTestNetwork } from '@/constants/networks'
import { QSK, R3AP, TEST_R3AP_ADDRESS, ZEMT } from '@/constants/tokens'
import { type AppStore, createAppStore } from '@/store/createAppStore'
import { addAccount } from '@/store/slices/accountSlice'
import { resetBalancesState, updateTokenBalances } from '@/store/slices/balanceSlice'
import { addCustomNetwork, changeSelectedNetwork } from '@/store/slices/networkSlice'
import { DEVICE_TYPE, NETWORK_TYPE, type Network } from '@/types'
import { type ChainConnection, createChainConnection } from '../node/chainConnection'
import { BalanceUtils } from './BalanceUtils'
import { autoSelectSuggestTokens, resetTokenBalances, upsertTokenBalance } from './balanceActions'
import { updateAccountBalances } from './updateAccountBalances'

/**
 * `vi.hoisted` runs before the static imports, so the local chains are up before the app's modules
 * load.
 */
const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
const { main, test } = localnet.control
const ADA = `0x${'ad'.repeat(20)}`
const NO_CONTRACT = `0x${'12'.repeat(20)}`

let store: AppStore
let connection: ChainConnection

function recordTokens(network: NETWORK_TYPE, tokenAddresses: string[], isCustomToken = false) {
  const newBalances = tokenAddresses.map(tokenAddress => ({
    tokenAddress,
    balance: '0',
    timeUpdated: '',
    isHidden: false,
    isCustomToken,
  }))
  store.dispatch(updateTokenBalances({ network, accountAddress: ADA, newBalances }))
}
/**
 * `BigInt` makes '5' and '0x5' equal, so tests compare amounts and not their spelling. An account
 * without records gives {}.
 */
const stored = (network: NETWORK_TYPE) =>
  Object.fromEntries(
    (store.getState().balances[network][ADA] ?? []).map(({ tokenAddress, balance }) => [
      tokenAddress,
      BigInt(balance),
    ]),
  )
const refresh = () => store.dispatch(updateAccountBalances(connection.client, ADA))

// Funded once for all tests. The amounts differ tenfold between the chains, so a 50n among the
// main records would betray a mix-up.
main.fund(ADA, { QSK: 5n, ZEMT: 6n, R3AP: 7n })
test.fund(ADA, { QSK: 50n, ZEMT: 60n, R3AP: 70n })

// The question counter and the `answered` map belong to the module and outlive the store. The
// counter only grows, so answers in a later test don't count as late.
beforeEach(() => {
  store = createAppStore()
  const watched = { address: ADA, rootAddress: ADA, alias: 'Ada', index: -1, visible: true }
  store.dispatch(addAccount({ ...watched, type: DEVICE_TYPE.LOCAL_WATCHED }))
  connection = createChainConnection(defaultMainNetwork)
})
afterEach(() => {
  connection.close()
  main.reset()
  test.reset()
  localnet.faults.clear()
})
afterAll(() => localnet.stop())

describe('refreshing an account', () => {
  it('drops a late answer of a chain that the user has left for another of its kind', async () => {
    recordTokens(NETWORK_TYPE.OTHER, [QSK.address])
    // Same type, so both chains share one slot in the stored balances; only the genesis id tells
    // them apart.
    const chain = (id: string, digit: string): Network => ({
      ...defaultMainNetwork,
      id,
      type: NETWORK_TYPE.OTHER,
      genesis: { ...defaultMainNetwork.genesis, id: `0x${digit.repeat(64)}` },
    })
    for (const network of [chain('left', '1'), chain('new', '2')]) store.dispatch(addCustomNetwork(network))
    store.dispatch(changeSelectedNetwork({ id: 'left' }))
    // The thunk picks the selected network before its first await, so this question belongs to
    // `left` although `new` is selected when the answer comes.
    const late = refresh()
    store.dispatch(changeSelectedNetwork({ id: 'new' }))
    await late
    expect(stored(NETWORK_TYPE.OTHER)).toEqual({ [QSK.address]: 0n })
  })

  it('reads the coin on every network, contracts on that of the client alone', async () => {
    // `NO_CONTRACT` stands before R3AP: the 7n below shows that reading goes on behind an address
    // that gives no amount.
    recordTokens(NETWORK_TYPE.MAIN, [QSK.address, NO_CONTRACT, ZEMT.address, R3AP.address], true)
    await refresh()
    expect(stored(NETWORK_TYPE.MAIN)).toEqual({
      [QSK.address]: 5n,
      [ZEMT.address]: 6n,
      [NO_CONTRACT]: 0n,
      [R3AP.address]: 7n,
    })
    const [first] = store.getState().balances[NETWORK_TYPE.MAIN][ADA] ?? []
    // The records began with an empty time. The read sets it, and the custom flag is carried over
    // from the stored record.
    expect(first).toMatchObject({ isCustomToken: true, timeUpdated: expect.stringMatching(/Z$/) })
    // `refresh` settles with the selected network, so the others have to be polled for. R3AP is
    // absent here because the client reads contracts on the main chain.
    await vi.waitFor(() =>
      expect(stored(NETWORK_TYPE.TEST)).toEqual({ [QSK.address]: 50n, [ZEMT.address]: 60n }),
    )
  })

  it('does nothing for an account without visible balances', async () => {
    const request = vi.spyOn(globalThis, 'fetch')
    await refresh()
    expect(request).not.toHaveBeenCalled()
    expect(stored(NETWORK_TYPE.MAIN)).toEqual({})
    request.mockRestore()
  })

  it('waits for no other network, and keeps what it read when one fails', async () => {
    recordTokens(NETWORK_TYPE.MAIN, [QSK.address])
    // The other networks are started without being awaited, and their failures end in a warning,
    // so only the main network decides when and how `refresh` settles.
    localnet.faults.add({ match: '/node/test', silent: true })
    await refresh()
    expect(stored(NETWORK_TYPE.MAIN)).toEqual({ [QSK.address]: 5n })
  })

  it('fails when the selected network fails, and still stores the others', async () => {
    recordTokens(NETWORK_TYPE.MAIN, [QSK.address])
    main.setNode(1, false)
    // The text appears twice because the thunk wraps an error that already carries it.
    await expect(refresh()).rejects.toThrow(
      'Failed to get balance from external service: Error: Failed to get balance from external service',
    )
    await vi.waitFor(() => expect(stored(NETWORK_TYPE.TEST)).toEqual({ [QSK.address]: 50n }))
  })

  it('asks the selected network, not another of its kind', async () => {
    // Both copies keep the type and genesis id of the main network, so a lookup by type alone
    // could pick `dead`. `othersThan` skips the selected type and doesn't ask it either.
    const custom = (id: string, currentUrl: string): Network => ({
      ...defaultMainNetwork,
      id,
      urls: [currentUrl],
      currentUrl,
    })
    store.dispatch(addCustomNetwork(custom('dead', 'http://127.0.0.1:1')))
    store.dispatch(addCustomNetwork(custom('mine', defaultMainNetwork.urls[2]!)))
    store.dispatch(changeSelectedNetwork({ id: 'mine' }))
    recordTokens(NETWORK_TYPE.MAIN, [QSK.address])
    await refresh()
    expect(stored(NETWORK_TYPE.MAIN)).toEqual({ [QSK.address]: 5n })
  })

  it('keeps what it knows from a late answer, and from one that is no amount', async () => {
    recordTokens(NETWORK_TYPE.MAIN, [QSK.address])
    const match = `${new URL(defaultMainNetwork.currentUrl).pathname}/accounts/${ADA}`
    const answer = (balance: string) => ({ match, times: 1, body: { balance, energy: '0x0' } })
    // The first refresh alone gets 0x63, which is 99, and gets it 300 ms late. The second has a
    // higher question number and stores 5, so the 99 is dropped when it arrives.
    localnet.faults.add({ ...answer('0x63'), delayMs: 300 })
    const met = vi.spyOn(localnet.faults, 'meet')
    const late = refresh()
    // The second refresh may start only once the first has met the fault; otherwise it could use
    // up the delayed answer itself.
    await vi.waitFor(() => expect(met).toHaveBeenCalledWith('GET', expect.stringContaining(match)))
    met.mockRestore()
    await refresh()
    await late
    expect(stored(NETWORK_TYPE.MAIN)).toEqual({ [QSK.address]: 5n })

    // 40,000 digits are far beyond 256 bits. The read rejects before anything is dispatched, so
    // the 5 stays.
    localnet.faults.add(answer('9'.repeat(40_000)))
    await expect(refresh()).rejects.toThrow('Failed to get balance')
    expect(stored(NETWORK_TYPE.MAIN)).toEqual({ [QSK.address]: 5n })
  })

  it('brings nothing back after a reset', async () => {
    recordTokens(NETWORK_TYPE.MAIN, [QSK.address])
    // The reset comes while the read is under way. `isWanted` runs after the read, finds no
    // records of the account in any network, and so nothing is stored.
    const running = refresh()
    store.dispatch(resetBalancesState())
    await running
    expect(stored(NETWORK_TYPE.MAIN)).toEqual({})
  })
})

it('adds one token, the tokens that the account holds, and the first records', async () => {
  await store.dispatch(upsertTokenBalance(connection.client, ADA, R3AP.address))
  expect(stored(NETWORK_TYPE.MAIN)).toEqual({ [R3AP.address]: 7n })
  // The client still reads the main network: its amounts must not pass for those of another.
  store.dispatch(changeSelectedNetwork(defaultTestNetwork))
  await store.dispatch(upsertTokenBalance(connection.client, ADA, TEST_R3AP_ADDRESS))
  expect(stored(NETWORK_TYPE.TEST)).toEqual({})

  connection.use(defaultTestNetwork)
  // One answer is enough for success: `NO_CONTRACT` is left out without an error, as the thunk
  // throws only when no token gives a balance.
  const suggested = [TEST_R3AP_ADDRESS, NO_CONTRACT]
  await store.dispatch(autoSelectSuggestTokens(ADA, suggested, defaultTestNetwork, connection.client))
  expect(stored(NETWORK_TYPE.TEST)).toEqual({ [TEST_R3AP_ADDRESS]: 70n })

  store.dispatch(changeSelectedNetwork(defaultMainNetwork))
  store.dispatch(resetTokenBalances)
  // Only missing records are added, so R3AP keeps the 7n read above while the other three start at
  // zero.
  expect(stored(NETWORK_TYPE.MAIN)).toMatchObject({ [QSK.address]: 0n, [R3AP.address]: 7n })
  expect(Object.keys(stored(NETWORK_TYPE.MAIN))).toHaveLength(4)
})

it('writes balances for people', () => {
  const { getFiatBalance, getIsTokenWithBalance, getTokenUnitBalance } = BalanceUtils
  // 1.5 coins at a price of 2 make 3.00. In the next line a single smallest unit is worth far less
  // than a cent, which must not be shown as zero.
  expect(getFiatBalance('1500000000000000000', 2, 18)).toBe('3.00')
  expect(getFiatBalance('0x1', 2, 18)).toBe('< 0.01')
  expect(getTokenUnitBalance('1234567', 6)).toBe('1.234567')
  expect(getTokenUnitBalance('1234567', 6, 2)).toBe('1.23')
  const record = { tokenAddress: '0x0', timeUpdated: '', isHidden: false, isCustomToken: false }
  expect(
    ['0', '0x0', '0x1'].map(balance => getIsTokenWithBalance({ balance: { ...record, balance } })),
  ).toEqual([false, false, true])
})
