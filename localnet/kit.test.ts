/*
 * Runs the wallet's chain client and driver against a real local network instead of mocks. One
 * network is started before the test and stopped after it. The test reads blocks, sends a transfer
 * through the network's control object, waits for its receipt, and then queries logs, fees and a
 * contract.
 */
import { afterAll, beforeAll, expect, it } from 'vitest'
import { MorvekClient } from '@/chainkit/client'
import { Driver } from '@/chainkit/nodeDriver'
import { SimpleNet } from '@/chainkit/simpleNet'
import { DEVNET_CONTRACTS, devnetGenesis } from '@/constants/devnet'
import { type Localnet, startLocalnet } from './startLocalnet'

/**
 * The tuple is decoded by position, so the order of its components has to match what the contract
 * returns.
 */
const apps = {
  type: 'function',
  name: 'apps',
  stateMutability: 'view',
  inputs: [],
  outputs: [
    {
      name: '',
      type: 'tuple[]',
      components: [
        { name: 'id', type: 'bytes32' },
        { name: 'teamWalletAddress', type: 'address' },
        { name: 'name', type: 'string' },
        { name: 'metadataURI', type: 'string' },
        { name: 'createdAtTimestamp', type: 'uint256' },
        { name: 'appAvailableForAllocationVoting', type: 'bool' },
      ],
    },
  ],
} as const

let localnet: Localnet
beforeAll(async () => {
  localnet = await startLocalnet({ port: 0, blockTime: 200 })
})
afterAll(() => localnet.stop())

it("answers every call of the wallet's own chain kit", async () => {
  const url = localnet.services.nodes.main[0]!
  const driver = new Driver(new SimpleNet(url), devnetGenesis('main'))
  const client = MorvekClient.at(url)
  expect((await driver.pollHead()).number).toBeGreaterThan(0)
  expect(await driver.getBlock('finalized')).toMatchObject({ parentID: expect.any(String) })

  const to = `0x${'c'.repeat(40)}`
  const id = localnet.control.main.sendTo(to, 'R3AP', 5n)
  expect(await driver.getTransaction(id, true)).toMatchObject({ id })
  // The receipt exists only once a block holds the transaction, so this polls for it.
  const receipt = await client.transactions.waitForTransaction(id, { intervalMs: 100 })
  expect(receipt.reverted).toBe(false)

  // Blocks 0 to 4294967295 cover the whole chain, so only the criteria decide what a filter finds.
  // The limit of 10 leaves room for a surplus log to show up in the count below.
  const page = {
    range: { unit: 'block' as const, from: 0, to: 2 ** 32 - 1 },
    options: { offset: 0, limit: 10 },
  }
  const address = DEVNET_CONTRACTS.main.rewardToken
  const logs = await driver.filterEventLogs({ ...page, order: 'asc', criteriaSet: [{ address }] })
  expect(logs).toHaveLength(1)
  expect(
    await driver.filterTransferLogs({ ...page, order: 'asc', criteriaSet: [{ recipient: to }] }),
  ).toEqual([])

  const fees = await client.gas.getFeeHistory({
    blockCount: 2,
    newestBlock: 'best',
    rewardPercentiles: [20, 40, 75],
  })
  // Each block's row has one reward for each percentile asked, here three.
  expect(fees.reward?.[0]).toHaveLength(3)
  expect(BigInt(await client.gas.getMaxPriorityFeePerGas())).toBeGreaterThan(0n)

  const [list] = await client.contracts.load(DEVNET_CONTRACTS.main.daoApps, [apps]).read.apps!()
  // An array in toMatchObject must match in length, while {} accepts any object. So this demands
  // exactly four apps but looks only at the fields of the first.
  expect(list).toMatchObject([{ name: 'Green Commute', metadataURI: 'dao-app-1' }, {}, {}, {}])
  driver.close()
})
