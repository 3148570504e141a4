/*
 * These tests run the chain read client against a local network that the test itself controls.
 * Each test opens a connection, lets the control object fund, send or mine, and then expects what
 * the client reads. After each test the connection is closed and the main chain reset, so no test
 * depends on blocks of another. The later tests turn to the connection itself: starting asleep,
 * changing nodes within a chain, and changing to another chain.
 */
import { afterAll, afterEach, expect, it, vi } from 'vitest'
import { abi } from '@/chainkit/abi'
import { abis } from '@/constants/abis'
import { defaultMainNetwork, defaultTestNetwork } from '@/constants/networks'
import { R3AP } from '@/constants/tokens'
import { type ChainConnection, createChainConnection } from './chainConnection'
import { decodeRevertReason } from './decodeRevertReason'

/**
 * Hoisted so that it runs before the static imports above, which lets the app's modules load with
 * the local network already connected. The import is dynamic because static ones are not available
 * that early.
 */
const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
const { main, test } = localnet.control
const ADA = `0x${'ad'.repeat(20)}`

let connection: ChainConnection
const connect = () => {
  connection = createChainConnection(defaultMainNetwork)
  return connection.client
}
afterEach(() => {
  connection?.close()
  main.reset()
})
afterAll(() => localnet.stop())

/**
 * Reads connection.client anew on each try, because a change of chain replaces the client.
 */
const headIs = (number: number) =>
  vi.waitFor(() => expect(connection.client.status.head.number).toBe(number), 10_000)

it('reads contracts, transactions, blocks and logs', async () => {
  const client = connect()
  main.fund(ADA, { R3AP: 7n })
  const id = main.sendTo(ADA, 'R3AP', 5n)
  // The transaction is sent but not mined, so both plain reads give null. Only allowPending makes
  // it visible.
  expect(await client.transaction(id).getReceipt()).toBeNull()
  expect(await client.transaction(id).get()).toBeNull()
  // The digits are put in upper case and the prefix is restored, to show that the visitor lowers
  // the id before it asks.
  expect(await client.transaction(id.toUpperCase().replace('0X', '0x')).allowPending().get()).toMatchObject({
    id,
  })
  const number = main.mine()
  expect(await client.transaction(id).getReceipt()).toMatchObject({ reverted: false })
  const balance = await client.account(R3AP.address).method(abis.QXP180.balanceOf).call(ADA)
  // 7 funded and 5 sent make 12. Decoded integers come as decimal text, hence the quotes.
  expect(balance.decoded[0]).toBe('12')
  expect(await client.block(number).get()).toMatchObject({ number, transactions: [id] })

  const tokens = client.filter('event', [{ address: R3AP.address }])
  expect(await tokens.order('desc').apply(0, 256)).toMatchObject([{ meta: { blockNumber: number } }])
  // The only log is in the block just mined, so a range that ends one block earlier finds nothing.
  expect(await tokens.range({ unit: 'block', from: 0, to: number - 1 }).apply(0, 256)).toEqual([])
})

it('tells why a simulated clause reverts', async () => {
  // 10 ** 30 is far more than the account holds, so the transfer has to revert. The wording of the
  // reason is left open below; it must only not be empty.
  const data = new abi.Function(abis.QXP180.transfer).encode([ADA, 10n ** 30n])
  const outputs = await connect()
    .explain([
      { to: ADA, value: 0n },
      { to: R3AP.address, value: 0n, data },
    ])
    .caller(ADA)
    .execute()
  expect(outputs[0]).toMatchObject({ reverted: false })
  expect(outputs[1]).toMatchObject({ reverted: true, revertReason: expect.stringMatching(/./) })
})

it('refuses wrong arguments before anything is sent', () => {
  const client = connect()
  const range = { unit: 'block' as const, from: 2, to: 1 }
  const revision = 'arg0: expected bytes32 or unsigned 32-bit integer'
  // Each call must throw synchronously, so a caller learns of the mistake where it was made and
  // not from a later promise. 2 ** 32 is the first number that no longer fits a block revision.
  const cases: [() => unknown, string][] = [
    [() => client.account('0x12'), 'arg0'],
    [() => client.transaction('0x12'), 'arg0'],
    [() => client.block(-1), revision],
    [() => client.block(2 ** 32), revision],
    [() => client.block('0x12'), revision],
    [() => client.filter('log' as 'event', []), "arg0: expected 'event' or 'transfer'"],
    [() => client.filter('transfer', [{ sender: 'me' }]), 'arg1'],
    [() => client.filter('event', []).range(range), 'arg0.from: expected <= arg0.to'],
    [() => client.explain([{ to: 'me', value: 0 }]), 'arg0'],
  ]
  for (const [call, message] of cases) expect(call).toThrow(message)
  const limit = 'arg1: expected unsigned integer <= 256'
  // Here apply is async, so the same kind of mistake arrives as a rejection and needs rejects
  // instead of toThrow.
  return Promise.all(
    [257, 2.5].map(size => expect(client.filter('event', []).apply(0, size)).rejects.toThrow(limit)),
  )
})

it('asks nothing before it is first woken', async () => {
  const head = main.mine()
  const asked = vi.spyOn(globalThis, 'fetch')
  // With true as second argument the connection starts asleep, and sleep(false) wakes it.
  connection = createChainConnection(defaultMainNetwork, true)
  // Gives a stray request 20 ms to show itself; without the pause the check would pass before
  // anything could be sent.
  await new Promise(resolve => setTimeout(resolve, 20))
  expect(asked).not.toHaveBeenCalled()
  connection.sleep(false)
  await headIs(head)
  expect(asked).toHaveBeenCalled()
  asked.mockRestore()
})

it('moves to another node of its chain without losing its head', async () => {
  connect()
  await headIs(main.mine())
  main.setNode(1, false)
  const next = main.mine()
  expect(connection.client.status.head.number).toBe(next - 1)
  const { client } = connection
  // Only the address differs and the genesis stays, so the client must remain the same object and
  // go on from its head.
  connection.use({ ...defaultMainNetwork, currentUrl: defaultMainNetwork.urls[1]! })
  expect(connection.client).toBe(client)
  await headIs(next)
  // A late word of the node that was left.
  const { head } = connection.client.status
  // The word has a higher number and would win by height alone. It must be ignored because it
  // comes under the address of the node no longer used.
  connection.hear({ ...head, id: `0x${'1'.repeat(64)}`, number: next + 1 }, defaultMainNetwork.currentUrl)
  await new Promise(resolve => setTimeout(resolve, 20))
  expect(connection.client.status.head).toEqual(head)
})

it('gives another chain a client of its own and ends the reads of the old one', async () => {
  main.setNode(1, false)
  const old = connect()
  // Nothing is awaited between connect and use, so no head can have arrived and this read is still
  // waiting when its chain is left. It must reject then, as otherwise it would hang for good.
  const waiting = old.transaction(`0x${'0'.repeat(64)}`).getReceipt()
  const seen = vi.fn()
  connection.subscribe(seen)
  connection.use(defaultTestNetwork)
  await expect(waiting).rejects.toThrow('closed')
  const { genesis, status } = connection.client
  // The new client starts from the genesis of its own chain and takes over no head from the old
  // one.
  expect([genesis.id, status.head.id]).toEqual(Array(2).fill(defaultTestNetwork.genesis.id))
  const head = test.mine()
  await headIs(head)
  expect(seen).toHaveBeenCalledTimes(2)
})

it('decodes the two standard forms of revert data', () => {
  // Revert data has the form of a function call: a selector made from name and types, then the
  // arguments. Encoding a call to a function named Error or Panic therefore yields it.
  const encode = (name: string, type: string, value: unknown) =>
    new abi.Function({ name, inputs: [{ name: '', type }] }).encode([value])
  expect(decodeRevertReason(encode('Error', 'string', 'no funds'))).toBe('no funds')
  expect(decodeRevertReason(encode('Panic', 'uint256', 0x11))).toBe('Panic(0x11)')
  // The code is padded to two hex digits, so 1 becomes 0x01.
  expect(decodeRevertReason(encode('Panic', 'uint256', 1))).toBe('Panic(0x01)')
  // Empty data, an unknown selector and arguments cut short all give empty text instead of an
  // exception.
  for (const data of ['0x', '0x12345678', '0x08c379a0ff']) expect(decodeRevertReason(data)).toBe('')
})
