/*
 * Checks the local chain over HTTP and WebSocket, the way a wallet would use it, with transactions
 * built and signed by the test client. One network serves all tests, so balances and blocks carry
 * over and are compared with values read just before. Blocks are mined by hand, which lets a test
 * look at a transaction while it waits and again once it is in a block. Changes to forks, fees and
 * nodes go through the network's controls.
 */
import { afterAll, beforeAll, describe, expect, it } from 'vitest'
import { WebSocket } from 'ws'
import { bloomMayContain } from '@/chainkit/bloom'
import { bytesToHex } from '@/chainkit/hex'
import { secp256k1 } from '@/chainkit/secp256k1'
import { Transaction, type TransactionBody } from '@/chainkit/transaction'
import { type Localnet, startLocalnet } from './startLocalnet'
import { buildBody, call, sign, wallet } from './testClient'

const alice = wallet(0)
const bob = wallet(1)
/**
 * This key signs for an account that holds none of the gas token, which is what its refusal below
 * depends on.
 */
const poor = { address: `0x${'9'.repeat(40)}`, key: new Uint8Array(32).fill(7) }
const UNIT = 10n ** 18n

let localnet: Localnet
let node: string
let indexer: string

beforeAll(async () => {
  // Port 0 lets the system pick a free one, so the addresses are known only after the start. With
  // a block time of 0 the tests decide when a block comes.
  localnet = await startLocalnet({ port: 0, blockTime: 0 })
  node = localnet.services.nodes.main[0]!
  indexer = localnet.services.indexers.main
})
afterAll(() => localnet.stop())

const send = (raw: string, url = node) => call(`${url}/transactions`, { raw })
/**
 * Amounts arrive as text and become bigint, since 10 ** 18 and more is beyond what a number holds
 * exactly.
 */
const accountOf = async (address: string) => {
  const { json } = await call(`${node}/accounts/${address}`)
  return { coins: BigInt(json.balance), gas: BigInt(json.energy) }
}
/**
 * One clause that moves coins and calls nothing. The default amount of 10n ** 18n becomes
 * 0xde0b6b3a7640000.
 */
const coins = (to: string, amount = UNIT) => [{ to, value: `0x${amount.toString(16)}`, data: '0x' }]

/**
 * Replacing the first "http" turns http into ws and https into wss. The message listener is
 * attached at once, before the socket opens, so beats sent right after opening are not lost.
 */
function beats(url: string) {
  const socket = new WebSocket(`${url.replace('http', 'ws')}`)
  const received: { number: number; id: string; bloom: string; k: number }[] = []
  socket.on('message', message => received.push(JSON.parse(String(message))))
  return { socket, received, opened: new Promise(resolve => socket.once('open', resolve)) }
}

describe('a signed transfer', () => {
  it('changes both balances, pays its fee and shows on the socket, in the receipt and in the history', async () => {
    const { socket, received, opened } = beats(`${node}/subscriptions/beat2`)
    // The socket must be open before the block is mined, or its beat could go out with nobody
    // listening.
    await opened
    const [from, to] = await Promise.all([accountOf(alice.address), accountOf(bob.address)])
    const body = await buildBody(node, { clauses: coins(bob.address) })

    const { status, json } = await send(sign(body, alice.key))
    expect(status).toBe(200)
    // A waiting transaction is hidden unless asked for with pending=true, then comes without block
    // data, and has no receipt yet.
    expect((await call(`${node}/transactions/${json.id}`)).json).toBeNull()
    expect((await call(`${node}/transactions/${json.id}?pending=true`)).json).toMatchObject({ meta: null })
    expect((await call(`${node}/transactions/${json.id}/receipt`)).json).toBeNull()

    const { number } = localnet.chains.main.mine()
    const { json: receipt } = await call(`${node}/transactions/${json.id}/receipt`)
    expect(receipt).toMatchObject({ reverted: false, gasPayer: alice.address, meta: { blockNumber: number } })
    // The amount leaves the coins and the fee leaves the gas token, two separate balances.
    // Equality is exact, so nothing else may change either of them in between.
    expect(await accountOf(alice.address)).toEqual({
      coins: from.coins - UNIT,
      gas: from.gas - BigInt(receipt.paid),
    })
    // The price is 10 ** 13 for each unit of gas, so 21000 units would cost 21 * 10 ** 16.
    expect(BigInt(receipt.paid)).toBe(BigInt(receipt.gasUsed) * 10n ** 13n)
    expect((await accountOf(bob.address)).coins).toBe(to.coins + UNIT)

    // The beat travels on its own connection and may come after the receipt, so it is polled for.
    await expect.poll(() => received.at(-1)?.number).toBe(number)
    const beat = received.at(-1)!
    // A bloom filter can report an address that is not in it but does not miss one that is, so
    // true is the answer to insist on.
    expect(bloomMayContain(beat.bloom, beat.k, bob.address)).toBe(true)
    socket.terminate()

    const { json: history } = await call(`${indexer}/history/${bob.address}?page=0&size=20&direction=DESC`)
    expect(history.data[0]).toMatchObject({
      txId: json.id,
      eventName: 'TRANSFER_QSK',
      from: alice.address,
      to: bob.address,
      value: String(UNIT),
    })
    // Narrowed to this block and this address, the answer must hold exactly one transfer, as
    // matching an array also compares its length.
    const query = `blockNumber=${number}&addresses=${bob.address}&size=50&page=0&direction=DESC`
    const { json: transfers } = await call(`${indexer}/transfers/forBlock?${query}`)
    expect(transfers.data).toMatchObject([{ eventType: 'QSK', txId: json.id }])
  })

  it('is refused with any one byte changed', async () => {
    const raw = sign(await buildBody(node, { clauses: coins(bob.address) }), alice.key)
    const before = await accountOf(bob.address)
    // Starts at 2 to skip "0x" and takes two hex digits at a time. XOR with 1 flips the lowest
    // bit, so f8 becomes f9 and 01 becomes 00, where padding keeps the second digit. The label
    // counts bytes from 0.
    for (let at = 2; at < raw.length; at += 2) {
      const changed = (Number.parseInt(raw.slice(at, at + 2), 16) ^ 1).toString(16).padStart(2, '0')
      const { status } = await send(raw.slice(0, at) + changed + raw.slice(at + 2))
      expect([400, 403], `byte ${at / 2 - 1}`).toContain(status)
    }
    // A block is mined before comparing, so a changed transaction that had slipped in would show
    // in the balance.
    localnet.chains.main.mine()
    expect(await accountOf(bob.address)).toEqual(before)
  })
})

describe('refusals', () => {
  // Each case holds its title, what it changes in an otherwise valid body, the text expected in
  // the refusal and, if it is not alice, the signing key.
  const cases: [string, Partial<TransactionBody>, string, Uint8Array?][] = [
    ['another chain', { chainTag: 39 }, 'chain tag mismatch'],
    ['an expired reference', { blockRef: '0x0000000000000000', expiration: 0 }, 'expired'],
    ['a reference in the future', { blockRef: '0x0000ffff00000000' }, 'block ref out of schedule'],
    ['too little gas', { gas: 20_000 }, 'intrinsic gas exceeds provided gas'],
    ['coins that the sender lacks', { clauses: coins(bob.address, 10n ** 30n) }, 'insufficient balance'],
    ['a sender without the gas token', {}, 'insufficient energy', poor.key],
    [
      'a price under the base fee',
      { maxFeePerGas: 10 ** 12, maxPriorityFeePerGas: 0 },
      'gas price is less than block base fee',
    ],
  ]
  it.each(cases)('%s', async (_, changes, text, key = alice.key) => {
    // The changes are spread last, so a case can replace the clauses too, as the one with 10n **
    // 30n coins does.
    const body = await buildBody(node, { clauses: coins(bob.address), ...changes })
    const reply = await send(sign(body, key))
    expect(reply.status).toBeGreaterThanOrEqual(400)
    expect(reply.text).toContain(text)
  })

  // The same raw bytes give the same id, which must be recognised both among waiting transactions
  // and among mined ones.
  it('a transaction sent twice, waiting or mined', async () => {
    const raw = sign(await buildBody(node, { clauses: coins(bob.address) }), alice.key)
    expect((await send(raw)).status).toBe(200)
    expect((await send(raw)).text).toContain('known tx')
    localnet.chains.main.mine()
    expect((await send(raw)).text).toContain('known tx')
  })
})

describe('fees', () => {
  // Offers at most 3 * 10 ** 13 for a unit of gas, of which 10 ** 12 is the tip.
  const dynamic = { maxFeePerGas: 3 * 10 ** 13, maxPriorityFeePerGas: 10 ** 12 }
  // Returns the price paid for a unit of gas, or the text of the refusal if the node took nothing.
  // It mines on every chain because the address alone does not tell which one it belongs to.
  const pay = async (url: string, changes: Partial<TransactionBody>) => {
    const { text, json } = await send(
      sign(await buildBody(url, { clauses: coins(bob.address), ...changes }), alice.key),
      url,
    )
    if (!json) return text
    for (const chain of Object.values(localnet.chains)) chain.mine()
    const { json: receipt } = await call(`${url}/transactions/${json.id}/receipt`)
    return BigInt(receipt.paid) / BigInt(receipt.gasUsed)
  }

  it('charges base fee and tip after the fork, the coefficient before it', async () => {
    const third = localnet.services.nodes.third[0]!
    // The base fee of 10 ** 13 and the tip of 10 ** 12 make 11 * 10 ** 12. That is under the
    // maximum, so the maximum does not matter.
    expect(await pay(node, dynamic)).toBe(11n * 10n ** 12n)
    // The coefficient adds its share of 255 to the base price, so 255 doubles 10 ** 13.
    expect(await pay(third, { gasPriceCoef: 255 })).toBe(2n * 10n ** 13n)
    expect(await pay(third, dynamic)).toContain('transaction type not supported')
    expect((await call(`${third}/blocks/best`)).json).not.toHaveProperty('baseFeePerGas')

    localnet.control.third.setFork(true)
    // The best block still dates from before the fork until another one is mined.
    localnet.chains.third.mine()
    expect(await pay(third, dynamic)).toBe(11n * 10n ** 12n)
  })

  it('gives a history that follows the base fee', async () => {
    localnet.control.test.setFees({ growth: 10 })
    localnet.control.test.mine(8)
    const url = `${localnet.services.nodes.test[0]}/fees/history?blockCount=8&newestBlock=best&rewardPercentiles=20,40,75`
    const { json } = await call(url)
    const fees = json.baseFeePerGas.map(Number)
    expect(fees).toHaveLength(8)
    // Entries run from oldest to newest. Between index 3 and index 7 lie four blocks of 10 percent
    // growth, so the ratio is 1.1 ** 4, about 1.464.
    expect(fees[7] / fees[3]).toBeCloseTo(1.1 ** 4)
    // Three percentiles were asked for, and their rewards must differ from each other.
    expect(new Set(json.reward[7]).size).toBe(3)
  })

  it('lets a delegator pay', async () => {
    const body = await buildBody(node, { clauses: coins(bob.address), reserved: { features: 1 } })
    // The delegator signs a hash that includes the sender's address, so bob's signature holds for
    // alice's transaction and not for the same body sent by another.
    const hash = Transaction.of(body).getTransactionHash(alice.address)
    const before = await accountOf(alice.address)
    const { json } = await send(sign(body, alice.key, bytesToHex(secp256k1.sign(hash, bob.key))))
    localnet.chains.main.mine()
    const { json: receipt } = await call(`${node}/transactions/${json.id}/receipt`)
    expect(receipt.gasPayer).toBe(bob.address)
    // Alice's coins still leave her account, but her gas token stays untouched because bob pays
    // the fee.
    expect((await accountOf(alice.address)).gas).toBe(before.gas)
  })
})

it('replays to a socket what it missed, and cuts it when its node stops', async () => {
  const from = localnet.chains.main.head
  localnet.control.main.mine(3)
  // Index 1 in the list is the node that setNode calls 2, as it counts from 1.
  const second = localnet.services.nodes.main[1]!
  const { socket, received, opened } = beats(`${second}/subscriptions/beat2?pos=${from.id}`)
  await opened
  // The position names the last block already known, so the replay starts with the one after it
  // and keeps their order.
  await expect.poll(() => received.map(({ number }) => number - from.number)).toEqual([1, 2, 3])

  // The listener is set before the node stops, or the close could pass unnoticed and the wait
  // would not end.
  const closed = new Promise(resolve => socket.once('close', resolve))
  localnet.control.main.setNode(2, false)
  await closed
  // A stopped node gives no HTTP answer at all, so the call itself fails. The first node of the
  // same chain goes on answering.
  await expect(call(`${second}/blocks/best`)).rejects.toThrow()
  expect((await call(`${node}/blocks/best`)).status).toBe(200)
  localnet.control.main.setNode(2, true)
  expect((await call(`${second}/blocks/best`)).headers.get('x-morvekest-ver')).toBeTruthy()
})
