/*
 * Runs the beat listener from end to end: blocks mined on a local network reach a rendered
 * TransferEventListener, and the tests watch the store and the toasts for what follows. Each test
 * starts with a fresh store that holds one watched account, and the view, the network and its
 * faults are reset afterwards. Two tests dispatch processBeat themselves with a beat they make up,
 * which lets them choose the block and skip the wait for the indexer. The memory of told notices
 * in reconcileTransfers outlasts a single test, so those beats need ids of their own.
 */
import { Provider } from 'react-redux'
import { create, type ReactTestRenderer } from 'react-test-renderer'
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest'
import { WebSocket } from 'ws'
import { DEVNET_CONTRACTS } from '@/constants/devnet'
import { defaultMainNetwork } from '@/constants/networks'
import { QSK } from '@/constants/tokens'
import { browserDevice } from '@/platform/browser/device'
import { subscribeToToasts, type ToastRequest } from '@/platform/toast'
import { type AppStore, createAppStore } from '@/store/createAppStore'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { addAccount } from '@/store/slices/accountSlice'
import { addActivity } from '@/store/slices/activitiesSlice'
import { updateTokenBalances } from '@/store/slices/balanceSlice'
import { setCollections } from '@/store/slices/nftSlice'
import { type Activity, ActivityStatus, ActivityType, DEVICE_TYPE } from '@/types'
import { collectionsOf } from '../../../localnet/contracts/collections'
import { noteRefused } from '../activities/refusedTransactions'
import { createChainConnection } from '../node/chainConnection'
import { LinkraContextProvider } from '../node/LinkraContextProvider'
import { processBeat } from './processBeat'
import { TransferEventListener } from './TransferEventListener'

/**
 * vi.hoisted runs ahead of the static imports above, so connectApp has finished before they are
 * evaluated.
 */
const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
const { main } = localnet.control
const ADA = `0x${'ad'.repeat(20)}`

vi.stubGlobal('WebSocket', WebSocket)

let store: AppStore
let view: ReactTestRenderer
let toasts: ToastRequest[]
const opened = vi.fn()
let stopToasts: () => void

const open = () =>
  create(
    <Provider store={store}>
      <LinkraContextProvider>
        <TransferEventListener openNfts={opened} />
      </LinkraContextProvider>
    </Provider>,
  )

// The view is mounted last, so the listener starts with the account and its QSK row already in the
// store.
beforeEach(() => {
  toasts = []
  stopToasts = subscribeToToasts(toast => toasts.push(toast))
  store = createAppStore()
  const account = { address: ADA, rootAddress: ADA, alias: 'Ada', index: -1, visible: true }
  store.dispatch(addAccount({ ...account, type: DEVICE_TYPE.LOCAL_WATCHED }))
  const balance = { tokenAddress: QSK.address, balance: '0', timeUpdated: '', isHidden: false }
  store.dispatch(
    updateTokenBalances({
      network: defaultMainNetwork.type,
      accountAddress: ADA,
      newBalances: [{ ...balance, isCustomToken: false }],
    }),
  )
  view = open()
})
afterEach(() => {
  view.unmount()
  stopToasts()
  main.reset()
  localnet.faults.clear()
})
afterAll(() => localnet.stop())

/** Mines until the listener has heard of a block. */
const mineHeard = () =>
  vi.waitFor(() => {
    // A block mined before the listener is connected may go unheard, so waiting for one block
    // alone could fail. Each round mines another and gives it 500 ms; the outer waitFor repeats
    // this for up to ten seconds.
    const number = main.mine()
    return vi.waitFor(() => expect(store.getState().beat.latestBeat.number).toBe(number), 500)
  }, 10_000)
const balance = () => store.getState().balances[defaultMainNetwork.type][ADA]?.[0]?.balance

it('shows a transfer to this wallet within ten seconds', async () => {
  await mineHeard()
  // In smallest units: 15 × 10^17 is 1.5 QSK at 18 decimals, and 2,500,000 is 2.5 USDC at 6.
  main.sendTo(ADA, 'QSK', 15n * 10n ** 17n)
  main.sendTo(ADA, 'USDC', 2_500_000n)
  main.mine()
  await vi.waitFor(() => expect(toasts).toHaveLength(2), 10_000)
  // The token notice comes first although the coins were sent first: reconcileTransfers awaits the
  // tokens before it turns to the coins.
  expect(toasts).toMatchObject([
    { options: { text1: 'Transfer received: 2.5 USDC', visibilityTime: 7000 } },
    { options: { text1: 'Transfer received: 1.5 QSK', addresses: { recipient: ADA } } },
  ])
  await vi.waitFor(() => expect(BigInt(balance() ?? 0)).toBe(15n * 10n ** 17n))
})

it('hears of a transfer to the last of many accounts, and tells of it once', async () => {
  view.unmount()
  // The numbers 10 to 54, each repeated 20 times, give 45 distinct addresses of 40 digits.
  const addresses = Array.from({ length: 45 }, (_, i) => `0x${String(i + 10).repeat(20)}`)
  for (const address of addresses) {
    const account = { address, rootAddress: address, alias: 'One of many', index: -1, visible: true }
    store.dispatch(addAccount({ ...account, type: DEVICE_TYPE.LOCAL_WATCHED }))
  }
  // The spy only records: the requests still go out.
  const request = vi.spyOn(globalThis, 'fetch')
  main.sendTo(addresses.at(-1) ?? '')
  // The fixed id makes both rounds below share one notice key, while the number is that of the
  // block that really holds the transfer. The count of requests expected below needs a bloom that
  // matches more than 40 of the accounts.
  const beat = { ...store.getState().beat.latestBeat, id: '0xtwice', number: main.mine(), bloom: '0x1', k: 1 }
  const connection = createChainConnection(defaultMainNetwork)
  // Resolves at once, in place of the five seconds that processBeat otherwise leaves the indexer.
  const clock = { now: Date.now, wait: async () => {} }
  const context = { getMorvek: () => connection.client, isListening: () => true, openNfts: opened, clock }
  for (let i = 0; i < 2; i++) await store.dispatch(processBeat(beat, context))
  connection.close()

  expect(toasts).toMatchObject([{ options: { text1: 'Transfer received: 1 QSK' } }])
  const asked = request.mock.calls.map(([url]) => String(url)).filter(url => url.includes('forBlock'))
  request.mockRestore()
  // With ADA there are 46 accounts, which make groups of 20, 20 and 6. Three requests for each of
  // two rounds are 6: the second round asks again, and only its notice is held back.
  expect(asked).toHaveLength(6)
  // The account on the screen comes first.
  expect(asked[0]).toContain(addresses.at(-1))
})

it('tells of a payment, not of the coins or tokens that paid its fee', async () => {
  const delegator = `0x${'de'.repeat(20)}`
  const friend = `0x${'f1'.repeat(20)}`
  const { dollar, rewardToken } = DEVNET_CONTRACTS.main
  const moves = (txId: string, eventType: string, to: string, value: bigint, tokenAddress?: string) => ({
    txId,
    eventType,
    from: ADA,
    to,
    value: String(value),
    tokenAddress,
  })
  const fee = 3n * 10n ** 16n
  const connection = createChainConnection(defaultMainNetwork)
  const clock = { now: Date.now, wait: async () => {} }
  const context = { getMorvek: () => connection.client, isListening: () => true, openNfts: opened, clock }
  // One case for each block: a fee in tokens beside a token payment, a fee in coins beside an NFT,
  // a payment to the fee payer itself, and a swap that both takes and brings something.
  const blocks = [
    [
      moves('0xtoken', 'FUNGIBLE_TOKEN', delegator, fee, rewardToken),
      moves('0xtoken', 'FUNGIBLE_TOKEN', friend, 50_000_000n, dollar),
    ],
    [
      moves('0xnft', 'QSK', delegator, fee),
      moves('0xnft', 'NFT', friend, 1n, collectionsOf('main')[0]?.address),
    ],
    [moves('0xsame', 'QSK', delegator, 2n * 10n ** 18n)],
    [
      moves('0xswap', 'QSK', friend, 10n ** 18n),
      { ...moves('0xswap', 'FUNGIBLE_TOKEN', ADA, 7_000_000n, dollar), from: friend },
    ],
  ]
  for (const [index, data] of blocks.entries()) {
    const id = data[0]?.txId ?? ''
    // For the swap the fee payer is an own account. reconcileTransfers then passes no payer to
    // withoutFees, so the 7 USDC that come to ADA are not taken for a fee.
    const gasPayer = id === '0xswap' ? ADA : delegator
    // Must be recorded before the beat is processed, because the fee payer is looked up in the
    // activity by its transaction id.
    store.dispatch(addActivity({ ...pending(id), status: ActivityStatus.SUCCESS, gasPayer }))
    // A single account means a single group and one request for each beat, so a fault that works
    // once serves exactly this block.
    localnet.faults.add({ match: 'forBlock', times: 1, body: { data, pagination: { hasNext: false } } })
    // A new id for each block, or the notices after the first of a kind would count as told
    // already. The number doesn't matter, since the answer is given above.
    const beat = { ...store.getState().beat.latestBeat, id: `0xfee${index}`, number: 1, bloom: '0x1', k: 1 }
    await store.dispatch(processBeat(beat, context))
  }
  connection.close()
  expect(toasts).toMatchObject([
    { options: { text1: 'Transfer sent: 50 USDC' } },
    { options: { text1: 'Outgoing!' } },
    { options: { text1: 'Transfer sent: 2 QSK' } },
    { options: { text1: 'Transfer received: 7 USDC' } },
    { options: { text1: 'Transfer sent: 1 QSK' } },
  ])
})

/**
 * Tests further up may use this constant too: their bodies run only after the whole module has
 * been evaluated.
 */
const pending = (id: string): Activity => ({
  id,
  txId: id,
  type: ActivityType.TRANSFER_QSK,
  from: ADA,
  genesisId: defaultMainNetwork.genesis.id,
  isTransaction: true,
  status: ActivityStatus.PENDING,
  timestamp: Date.now(),
})

it('settles what it can, whatever becomes of the rest', async () => {
  await mineHeard()
  const before = BigInt(balance() ?? 0)
  const txId = main.sendTo(ADA)
  // `pending` names ADA as the sender, and processBeat refreshes the sender's balance once the
  // activity is no longer pending.
  store.dispatch(addActivity(pending(txId)))
  store.dispatch(addActivity(pending('0xbroken')))
  main.mine()
  // The list has the newest first, so the payment that can't be settled stands before the one that
  // succeeds.
  await vi.waitFor(() =>
    expect(store.getState().activities.activities.map(({ status }) => status)).toEqual([
      ActivityStatus.PENDING,
      ActivityStatus.SUCCESS,
    ]),
  )
  // Long before the indexer is asked for the block's transfers.
  await vi.waitFor(() => expect(BigInt(balance() ?? 0)).toBeGreaterThan(before))
})

it('has the NFTs read anew when it begins to listen: some may have come while nobody did', async () => {
  const pagination = { countLimit: 0, hasNext: false, hasCount: false, totalElements: 0, totalPages: 0 }
  store.dispatch(
    setCollections({ currentAccountAddress: ADA, collectionData: { collections: [], pagination } }),
  )
  // No block is mined here: the change comes from the refreshNFTs that useBeatWebsocket dispatches
  // when a connection opens that isn't a resumed one.
  await vi.waitFor(() => expect(store.getState().nft.collections[ADA]?.changes).toBe(1), 5000)
})

it('moves to another node when its own goes down, and hears the next block there', async () => {
  await mineHeard()
  main.setNode(1, false)
  // The node changes only after the socket reports a persistent error, hence the long limit.
  await vi.waitFor(
    () => expect(selectSelectedNetwork(store.getState()).currentUrl).toBe(defaultMainNetwork.urls[1]),
    15_000,
  )
  await mineHeard()
  // Set when the old node was given up, and cleared again as the connection to the new one opens.
  expect(store.getState().networks.isNodeError).toBe(false)
})

it('reads the balances anew after a long absence, and asks again when that fails', async () => {
  // A connection must have opened before, since useBeatWebsocket calls onMissed only from the
  // second opening on.
  await mineHeard()
  const closing = vi.spyOn(WebSocket.prototype, 'close')
  browserDevice.leave()
  // The funds may come only after the socket has closed; otherwise a beat could bring the new
  // balance and the test would prove nothing about the return.
  await vi.waitFor(() => expect(closing).toHaveBeenCalled())
  main.fund(ADA, { QSK: 77n })
  // Taken out before the spy is set: calling Date.now inside its own mock would recurse without
  // end.
  const { now } = Date
  const clock = vi.spyOn(Date, 'now').mockImplementation(() => now() + 8 * 3_600_000)
  // Fails only the first request for the account, so the balance can arrive only if it is asked
  // for again.
  localnet.faults.add({ match: `/accounts/${ADA}`, status: 500, times: 1 })
  browserDevice.comeBack()
  // The 77 smallest units show in the last two digits, whatever whole coins the account holds
  // besides.
  await vi.waitFor(() => expect(BigInt(balance() ?? 0) % 100n).toBe(77n), 10_000)
  clock.mockRestore()
})

it('forgets a payment that was refused while the wallet was locked, or opening', async () => {
  view.unmount()
  for (const id of ['0xlocked', '0xopening', '0xsent']) store.dispatch(addActivity(pending(id)))
  noteRefused('0xlocked')
  // The first refusal was noted with no view mounted, so the listener has to pick it up as it
  // starts.
  view = open()
  const recorded = () => store.getState().activities.activities.map(({ id }) => id)
  await vi.waitFor(() => expect(recorded()).toEqual(['0xsent', '0xopening']))
  noteRefused('0xopening')
  // Checked without waiting: a refusal noted while the view is open takes the activity out
  // synchronously.
  expect(recorded()).toEqual(['0xsent'])
})
