/*
 * Tests the life of an activity record against a local chain: how a signed transaction or signed
 * data becomes a record, and how a pending record is settled. Each test gets its own store and
 * connection, while the local chain is shared and reset in between. Settling tests send a
 * transaction, record it, mine blocks, and then ask what became of it.
 */
import { afterAll, afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { secp256k1 } from '@/chainkit/secp256k1'
import { Transaction, type TransactionBody } from '@/chainkit/transaction'
import { defaultMainNetwork, defaultTestNetwork } from '@/constants/networks'
import { QSK, R3AP } from '@/constants/tokens'
import { type AppStore, createAppStore } from '@/store/createAppStore'
import { addAccount } from '@/store/slices/accountSlice'
import { resetActivityState } from '@/store/slices/activitiesSlice'
import { type Activity, ActivityStatus, ActivityType, type Clause, DEVICE_TYPE, DIRECTIONS } from '@/types'
import { TransactionUtils } from '@/utils/TransactionUtils'
import { buildBody, wallet } from '../../../localnet/testClient'
import { type ChainConnection, createChainConnection } from '../node/chainConnection'
import { createPendingDappTransactionActivity } from './pendingActivities'
import {
  addPendingNFTtransferTransactionActivity,
  addPendingTransferTransactionActivity,
  addSignCertificateActivity,
  addSignTypedDataActivity,
} from './recordActivities'
import { validateAndUpsertActivity } from './validateAndUpsertActivity'

/**
 * vi.hoisted runs this before the static imports are evaluated, so the local net is up by the time
 * the application's modules load.
 */
const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
const { main } = localnet.control
const node = defaultMainNetwork.currentUrl
const ada = wallet(0)
const bob = wallet(1)
const STRANGER = `0x${'5e'.repeat(20)}`

const toBob = TransactionUtils.encodeTransferFungibleTokenClause(bob.address, 5n, QSK.address)
const tokenToBob = TransactionUtils.encodeTransferFungibleTokenClause(bob.address, 7n, R3AP.address)
/**
 * The NFT has the number 9 and STRANGER as its contract, which the record must show as tokenId and
 * contractAddress.
 */
const nftToBob = TransactionUtils.encodeTransferNonFungibleTokenClause(ada.address, bob.address, STRANGER, 9n)
const fee = TransactionUtils.encodeTransferFungibleTokenClause(STRANGER, 1n, QSK.address)

let store: AppStore
let connection: ChainConnection

beforeEach(() => {
  store = createAppStore()
  const account = { address: ada.address, rootAddress: ada.address, alias: 'Ada', index: -1, visible: true }
  store.dispatch(addAccount({ ...account, type: DEVICE_TYPE.LOCAL_WATCHED }))
  connection = createChainConnection(defaultMainNetwork)
})
afterEach(() => {
  connection.close()
  main.reset()
})
afterAll(() => localnet.stop())

/**
 * Ada signs as the sender. When the body has reserved set, Bob signs too, as the payer of the gas:
 * his hash is bound to Ada's address, and his signature follows hers in one array.
 */
async function signed(clauses: Clause[], changes: Partial<TransactionBody> = {}): Promise<Transaction> {
  const body = await buildBody(node, { clauses, ...changes })
  const hash = Transaction.of(body).getTransactionHash()
  const signature = secp256k1.sign(hash, ada.key)
  if (!changes.reserved) return Transaction.of(body, signature)
  const payment = secp256k1.sign(Transaction.of(body).getTransactionHash(ada.address), bob.key)
  return Transaction.of(body, new Uint8Array([...signature, ...payment]))
}
const delegated = { reserved: { features: 1 } }
const activities = () => store.getState().activities.activities
/**
 * Expects no second record, so each use also checks that nothing was stored twice.
 */
const recorded = (): Activity => {
  const [activity, ...others] = activities()
  expect(others).toEqual([])
  return activity!
}

describe('recording', () => {
  it('describes coins, tokens and NFTs on their way', async () => {
    const coins = await signed([toBob])
    store.dispatch(addPendingTransferTransactionActivity(coins))
    // The same transaction is recorded again on purpose: recorded() passes only if the second
    // record took the place of the first.
    store.dispatch(addPendingTransferTransactionActivity(coins))
    expect(recorded()).toMatchObject({
      id: coins.id,
      from: ada.address,
      to: [bob.address],
      type: ActivityType.TRANSFER_QSK,
      status: ActivityStatus.PENDING,
      direction: DIRECTIONS.UP,
      genesisId: defaultMainNetwork.genesis.id,
      tokenAddress: QSK.address,
      amount: '5',
      lastValidBlock: localnet.chains.main.head.number + 100,
    })
    store.dispatch(addPendingTransferTransactionActivity(await signed([tokenToBob])))
    store.dispatch(addPendingNFTtransferTransactionActivity(await signed([nftToBob])))
    // The newest record comes first, so the empty pattern at the end stands for the coins recorded
    // at the start.
    expect(activities()).toMatchObject([
      { type: ActivityType.TRANSFER_NFT, tokenId: '9', contractAddress: STRANGER },
      { type: ActivityType.TRANSFER_FT, amount: '7', tokenAddress: R3AP.address },
      {},
    ])
  })

  it("describes the user's own clause, wherever the delegator put its fee", async () => {
    const transaction = await signed([fee, tokenToBob], delegated)
    // The second argument names the user's own clauses. Without it the fee, which stands first in
    // the transaction, could be taken for the transfer.
    store.dispatch(addPendingTransferTransactionActivity(transaction, [tokenToBob]))
    const own = {
      type: ActivityType.TRANSFER_FT,
      amount: '7',
      to: [bob.address, STRANGER],
      gasPayer: bob.address,
    }
    expect(recorded()).toMatchObject(own)
    // Without being told, it knows the fee by its receiver, who pays the gas.
    const feeToPayer = await signed([toBob, { ...fee, value: '0x3' }], delegated)
    // Bob pays the gas, so the clause that sends him 5 counts as the fee and the other one, worth
    // 3, is described.
    expect(createPendingDappTransactionActivity({ transaction: feeToPayer })).toMatchObject({ amount: '3' })
  })

  it('refuses what is no transfer, and stores nothing of it', async () => {
    const three = await signed([toBob, toBob, toBob])
    // Wrapped in a function because the refusal is thrown by the dispatch itself, not by a
    // promise.
    const record = () => store.dispatch(addPendingTransferTransactionActivity(three))
    expect(record).toThrow('Invalid transaction type')
    expect(activities()).toEqual([])
    expect(
      createPendingDappTransactionActivity({ transaction: three }, 'Quay', 'https://quay'),
    ).toMatchObject({
      type: ActivityType.DAPP_TRANSACTION,
      name: 'Quay',
      linkUrl: 'https://quay',
    })
  })

  it('knows the chain by the selected network, else by its tag', async () => {
    const transaction = await signed([toBob])
    const genesisOf = (id: string) =>
      createPendingDappTransactionActivity({
        transaction,
        network: { ...defaultMainNetwork, genesis: { ...defaultMainNetwork.genesis, id } },
      }).genesisId
    // The two ids differ only in their last byte. The one ending in 4a fits the transaction's
    // chain tag and is kept; the one ending in 45 doesn't, so the known network with that tag is
    // used. Tag 1 fits no known network and leaves the id undefined.
    expect(genesisOf('0x01234a')).toBe('0x01234a')
    expect(genesisOf('0x012345')).toBe(defaultMainNetwork.genesis.id)
    const elsewhere = await signed([toBob], { chainTag: 1 })
    expect(createPendingDappTransactionActivity({ transaction: elsewhere }).genesisId).toBeUndefined()
  })

  it('keeps signed data with its signer, and of a long content only the beginning', () => {
    const signed = { signer: bob.address, timestamp: 5, signature: '0x12', domain: { name: 'Quay' } }
    // The request has more than a record needs: types and appName must be gone from the stored
    // typedData, and the note of 400,000 characters must be cut.
    const request = { ...signed, types: { Order: [] }, appName: 'Quay', value: { note: 'a'.repeat(400_000) } }
    store.dispatch(addSignTypedDataActivity('https://quay', request))
    expect(recorded()).toMatchObject({ from: bob.address, sender: 'https://quay', isTransaction: false })
    expect(recorded().typedData).toEqual({ ...signed, value: { note: expect.stringMatching(/^a+…$/) } })
    expect(JSON.stringify(recorded()).length).toBeLessThan(6000)
  })

  it('keeps the beginning of a long certificate', () => {
    store.dispatch(addSignCertificateActivity('Quay', 'https://quay', 'b'.repeat(400_000), 'agreement'))
    // 5000 characters are kept, and the ellipsis comes on top of them.
    expect(recorded().content).toBe(`${'b'.repeat(5000)}…`)
  })
})

describe('settling', () => {
  // Takes the record from the store at each call, so a second call works on what the first one
  // left. unwrap turns a failed thunk into a rejection that a test can expect.
  const settle = () =>
    store
      .dispatch(validateAndUpsertActivity({ activity: recorded(), morvek: connection.client }))
      .unwrap()
      .then(({ status }) => status)
  // The client learns of new blocks with a delay, so a test that depends on its head has to wait
  // for it.
  const headIs = (number: number) =>
    vi.waitFor(() => expect(connection.client.status.head.number).toBe(number), 5000)

  async function send(changes: Partial<TransactionBody> = {}) {
    const transaction = await signed([toBob], changes)
    await TransactionUtils.sendSignedTransaction(transaction, node)
    store.dispatch(addPendingTransferTransactionActivity(transaction))
  }

  it.each([ActivityStatus.SUCCESS, ActivityStatus.REVERTED])(
    'takes %s and the time from the receipt',
    async status => {
      if (status === ActivityStatus.REVERTED) main.revertNext()
      await send()
      const before = recorded()
      expect(await settle()).toBe(ActivityStatus.PENDING)
      // toBe compares identity: as long as there is no receipt, the stored object must not even be
      // replaced by an equal one.
      expect(recorded()).toBe(before)
      const blockNumber = main.mine()
      // The chain counts in seconds, the record in milliseconds.
      const timestamp = localnet.chains.main.head.timestamp * 1000
      expect(await settle()).toBe(status)
      expect(recorded()).toMatchObject({ status, blockNumber, timestamp })
    },
  )

  it('fails a transaction only once the chain can no longer take it', async () => {
    // The transaction must stay out of the blocks mined below, or its receipt would settle it.
    main.takeTransactions(false)
    await send({ expiration: 2 })
    const { lastValidBlock = 0 } = recorded()
    // Puts the clock an hour ahead to show that time alone doesn't fail a record that has a
    // lastValidBlock.
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000)
    await headIs(main.mine(2))
    // The two mined blocks use up the expiration of 2. The head is now exactly the last valid
    // block, which still counts as in time; the next block is the first one past it.
    expect(localnet.chains.main.head.number).toBe(lastValidBlock)
    expect(await settle()).toBe(ActivityStatus.PENDING)
    await headIs(main.mine())
    // The node behind the receipts is a block late.
    localnet.faults.add({ match: `/blocks/${lastValidBlock + 1}`, body: 'null', times: 1 })
    // Uses up the one null answer for that block. The next call finds the block there, and only
    // then is the transaction given up.
    expect(await settle()).toBe(ActivityStatus.PENDING)
    expect(await settle()).toBe(ActivityStatus.REVERTED)
    vi.restoreAllMocks()
  })

  it('gives old records two minutes', async () => {
    // Has no lastValidBlock, so its age has to decide: 119 seconds are still pending, 121 are
    // reverted.
    const activity: Activity = {
      id: 'old',
      txId: `0x${'0'.repeat(64)}`,
      type: ActivityType.TRANSFER_QSK,
      from: ada.address,
      isTransaction: true,
      status: ActivityStatus.PENDING,
      timestamp: Date.now() - 119_000,
    }
    const store = createAppStore({ activities: { activities: [activity] } })
    const settleOld = async (timestamp: number) => {
      const request = { activity: { ...activity, timestamp }, morvek: connection.client }
      return (await store.dispatch(validateAndUpsertActivity(request)).unwrap()).status
    }
    expect(await settleOld(activity.timestamp)).toBe(ActivityStatus.PENDING)
    expect(await settleOld(Date.now() - 121_000)).toBe(ActivityStatus.REVERTED)
  })

  it('judges nothing by another chain, by a silent node or after a reset', async () => {
    await send()
    const activity = recorded()
    main.setNode(1, false)
    // A node that doesn't answer makes the call fail, which is different from finding that the
    // transaction failed.
    await expect(settle()).rejects.toBeDefined()
    main.setNode(1, true)
    // The record belongs to the main network, so a client on the test network must leave it
    // pending.
    connection.use(defaultTestNetwork)
    expect(await settle()).toBe(ActivityStatus.PENDING)
    connection.use(defaultMainNetwork)
    main.mine()
    store.dispatch(resetActivityState())
    // The block is mined, so there is a result to store, but the record was removed meanwhile and
    // must not come back.
    await store.dispatch(validateAndUpsertActivity({ activity, morvek: connection.client }))
    expect(activities()).toEqual([])
  })
})
