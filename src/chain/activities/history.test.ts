/*
 * Runs the history code against a local network: events are put on its main chain, fetched through
 * the indexer's interface and turned into activities. The local network is shared by the tests, so
 * each one adds its events first and then looks at the newest. The last test needs no chain and
 * checks the incoming transfer builders directly.
 */
import { afterAll, afterEach, expect, it, vi } from 'vitest'
import { defaultTestNetwork, defaultMainNetwork as network } from '@/constants/networks'
import { QSK } from '@/constants/tokens'
import { ActivityEvent, ActivityStatus, ActivityType, DIRECTIONS } from '@/types'
import { createActivityFromIndexedHistoryEvent } from './createActivityFromIndexedHistoryEvent'
import { fetchIndexedHistoryEvent, getTransaction } from './historyApi'
import { createIncomingTransfer, createTransferClauseFromIncomingTransfer } from './incomingTransfers'

/**
 * vi.hoisted runs this before the static imports above, so the network is connected by the time
 * the modules under test load. That is also why connectApp is imported dynamically here.
 */
const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
const { main } = localnet.control
/**
 * Two hex digits repeated 20 times make the 40 digits of an address.
 */
const ADA = `0x${'ad'.repeat(20)}`
const BOB = `0x${'b0'.repeat(20)}`

// A fault left in place would also hit the requests of later tests.
afterEach(() => localnet.faults.clear())
afterAll(() => localnet.stop())

/**
 * The request asks for descending order, so the first entry is the newest. Call it only after an
 * event was added for the account, as an empty page has no first entry.
 */
async function latest(account = ADA) {
  const { data } = await fetchIndexedHistoryEvent(account, 0, network)
  return createActivityFromIndexedHistoryEvent(data[0]!, account, network)
}

it('tells of coins, tokens and NFTs received', async () => {
  const txId = main.sendTo(ADA, 'QSK', 5n)
  main.mine()
  // The amount is the decimal text of 5n, and the direction is DOWN because ADA is the recipient.
  expect(await latest()).toMatchObject({
    txId,
    type: ActivityType.TRANSFER_QSK,
    status: ActivityStatus.SUCCESS,
    to: [ADA],
    amount: '5',
    tokenAddress: QSK.address,
    direction: DIRECTIONS.DOWN,
    isTransaction: true,
    delegated: false,
    timestamp: localnet.chains.main.head.timestamp * 1000,
  })
  expect(await getTransaction(txId, network)).toMatchObject({ id: txId, clauses: [{ to: ADA }] })
  main.sendTo(ADA, 'NFT')
  main.mine()
  expect(await latest()).toMatchObject({ type: ActivityType.TRANSFER_NFT, isTransaction: false })
})

it('reads every kind of event, and skips those of a later version', async () => {
  // Going through the whole enum shows that each kind has a reader whose result leaves type and
  // from intact.
  for (const eventName of Object.values(ActivityEvent)) {
    main.addHistory({ eventName, from: ADA, to: BOB, inputToken: '0x1', outputToken: '0x2', inputValue: '9' })
    const activity = await latest()
    expect(activity).toMatchObject({ type: eventName, from: ADA })
    // The event's own inputToken, '0x1', must give way to the address of QSK, while outputToken
    // passes through.
    if (eventName === ActivityEvent.SWAP_QSK_TO_FT) {
      expect(activity).toMatchObject({ inputToken: QSK.address, outputToken: '0x2', isTransaction: true })
    }
    if (eventName === ActivityEvent.R3AP_SWAP_R3AP_TO_B4LT) expect(activity).toMatchObject({ value: '9' })
  }
  // No reader has this name, so the result is null instead of an error.
  main.addHistory({ eventName: 'LATER', from: ADA })
  expect(await latest()).toBeNull()
})

it('asks for the kinds it is told, and wraps failures', async () => {
  const request = vi.spyOn(globalThis, 'fetch')
  // The name given twice must appear once in the address that is requested.
  const names = [ActivityEvent.TRANSFER_NFT, ActivityEvent.TRANSFER_NFT, ActivityEvent.TRANSFER_FT]
  await fetchIndexedHistoryEvent(ADA, 2, defaultTestNetwork, names)
  expect(String(request.mock.calls[0]?.[0])).toContain(
    `/indexer/test/api/v1/history/${ADA}?page=2&size=20&direction=DESC&eventName=TRANSFER_NFT,TRANSFER_FT`,
  )
  localnet.faults.add({ match: '/history/', status: 500 })
  await expect(fetchIndexedHistoryEvent(ADA, 0, network)).rejects.toThrow('Failed to fetch activities: ')
  await expect(getTransaction('0x00', network)).rejects.toThrow('Failed to fetch transaction: ')
})

it('makes activities and clauses of incoming transfers', () => {
  // Block 4, timestamp 5 in seconds and amount '6': hence the 5000 milliseconds and the value 0x6
  // below.
  const incoming = (token: string) => createIncomingTransfer('0x1', 4, 5, '6', ADA, BOB, token, network)
  expect(incoming(QSK.address)).toMatchObject({
    type: ActivityType.TRANSFER_QSK,
    clauses: [{ to: ADA, value: '0x6' }],
    timestamp: 5000,
  })
  // A token's clause goes to its contract, here BOB, and carries no coins; the amount is not in
  // its value.
  expect(incoming(BOB)).toMatchObject({
    type: ActivityType.TRANSFER_FT,
    clauses: [{ to: BOB, value: '0x0' }],
  })
  const nft = (sender?: string) =>
    createTransferClauseFromIncomingTransfer(ADA, '1', BOB, ActivityType.TRANSFER_NFT, sender, '7')
  // Without a sender no NFT clause can be encoded.
  expect(nft()).toBeUndefined()
  expect(nft(BOB)).toMatchObject({ to: BOB })
})
