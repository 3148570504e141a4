/*
 * Runs name registration against a local chain with two networks, from a fresh wallet through the
 * sponsor to what the name service answers afterwards. `newcomer` gives a store, an account and a
 * `claim` that keeps mining blocks while the registration waits. The tests then compare outcomes:
 * true, false, or undefined while a transaction may still come through. They share one local
 * chain, so its faults and state are reset after each test.
 */
import { HDNodeWallet } from 'ethers'
import { afterAll, afterEach, expect, it, vi } from 'vitest'
import { fetchAddress, fetchNames } from '@/chain/names/nameService'
import { createChainConnection } from '@/chain/node/chainConnection'
import { createAppStore } from '@/store/createAppStore'
import { addAccount } from '@/store/slices/accountSlice'
import { addDevice } from '@/store/slices/deviceSlice'
import { developmentWallet } from '../testing/developmentWallet'
import { type ChainName, networks } from '../testing/plan'
import { registerSubdomain } from './registerSubdomain'

/**
 * `vi.hoisted` runs this ahead of the static imports, so the local chain is started before an
 * application module loads. That is also why the helper is imported dynamically.
 */
const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
const connections = { main: createChainConnection(networks.main), test: createChainConnection(networks.test) }
const { main } = localnet.control
afterEach(() => {
  localnet.faults.clear()
  for (const chain of ['main', 'test'] as const) localnet.control[chain].reset()
})
afterAll(async () => {
  connections.main.close()
  connections.test.close()
  await localnet.stop()
})

/** An account that never had any coins. */
function newcomer(chain: ChainName = 'main') {
  // A random phrase gives each newcomer its own address, so neither a name nor a queued
  // registration of an earlier account gets in the way.
  const { device, accountAt, decryptWallet } = developmentWallet(
    HDNodeWallet.createRandom().mnemonic?.phrase ?? '',
  )
  const account = accountAt(0)
  const { device: _, ...record } = account
  const store = createAppStore()
  store.dispatch(addDevice(device))
  store.dispatch(addAccount(record))
  const { client } = connections[chain]
  const network = networks[chain]
  const common = { account, network, client, decryptWallet, flushState: () => undefined }
  const claim = async (label: string, options = { intervalMs: 20, timeoutMs: 1000 }) => {
    // A registration waits for a receipt, which needs a block. One every 50 ms gives the default
    // limit of 1000 ms about twenty chances.
    const mining = setInterval(() => localnet.control[chain].mine(), 50)
    const outcome = await store.dispatch(registerSubdomain({ ...common, label, ...options }))
    clearInterval(mining)
    return outcome
  }
  const nameOf = async () => (await fetchNames(network, [account.address]))[0]?.name
  return { account, network, claim, nameOf }
}

it.each(['main', 'test'] as const)(
  'a sponsor pays for the name of an account without coins: %s',
  async chain => {
    const { account, network, claim, nameOf } = newcomer(chain)
    expect(await claim('harbor')).toBe(true)
    expect(await nameOf()).toBe('harbor.nembra.qsk')
    expect(await fetchAddress(network, 'harbor.nembra.qsk')).toBe(account.address)
    // It has one, which a second would replace.
    expect(await claim('lighthouse')).toBe(false)
    // The name now belongs to another address, so the closing owner lookup can't turn this failure
    // into true.
    expect(await newcomer(chain).claim('harbor')).toBe(false)
  },
)

it('fails without the sponsor, or when the chain reverts it, and works the next time', async () => {
  const { claim, nameOf } = newcomer()
  // The fault lasts for one request, so the second claim gets past the sponsor and meets the
  // revert instead. Both must end in false, not undefined: without a signature nothing went out,
  // and a reverted receipt settles the matter.
  localnet.faults.add({ match: '/sponsor/', status: 500, times: 1 })
  expect(await claim('pier')).toBe(false)
  main.revertNext()
  expect(await claim('pier')).toBe(false)
  expect(await nameOf()).toBe('')
  expect(await claim('pier')).toBe(true)
})

it('an attempt that came through after it was given up counts', async () => {
  const { claim, nameOf } = newcomer()
  main.takeTransactions(false)
  // Undefined takes a submission without a receipt, while the name service doesn't show the
  // account as the owner either.
  expect(await claim('quay', { intervalMs: 20, timeoutMs: 100 })).toBeUndefined()
  main.takeTransactions(true)
  // Both start at once, but `dock` waits for `quay` in the queue of the account. It then finds a
  // name in place and gives false. Without the queue both could see an account without a name, and
  // the later one would replace the first.
  const [again, other] = await Promise.all([claim('quay'), claim('dock')])
  expect([again, other]).toEqual([true, false])
  expect(await nameOf()).toBe('quay.nembra.qsk')
})
