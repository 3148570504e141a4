/*
 * Checks the expiry rule on a local chain whose blocks the test mines itself.
 */
import { afterAll, expect, it } from 'vitest'
import { startLocalnet } from '../../../localnet/startLocalnet'
import { hasExpired } from './hasExpired'

const localnet = await startLocalnet({ port: 0, blockTime: 0 })
afterAll(() => localnet.stop())

it('a transaction has expired only when a node says that its last block has passed', async () => {
  const network = { currentUrl: localnet.services.nodes.main[0] ?? '' }
  const txId = `0x${'7a'.repeat(32)}`
  const last = localnet.control.main.mine()
  // The best block is `last` itself, and a transaction is still valid in its last block.
  expect(await hasExpired(txId, last, network)).toBe(false)
  localnet.control.main.mine()
  expect(await hasExpired(txId, last, network)).toBe(true)
  localnet.control.main.setNode(1, false)
  // Expired a moment ago, but with the node down the request throws, and not knowing counts as
  // false.
  expect(await hasExpired(txId, last, network)).toBe(false)
})
