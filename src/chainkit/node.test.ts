/*
 * Runs the driver and the client against a small HTTP server on this machine. Each test that uses
 * it sets answer to choose the replies, and the requested paths collect in seen. The head polling
 * tests go round the server with scripted nets and a fake clock, so an hour of waiting takes no
 * time. The server is started afresh for each test, and the url it yields has to be known before a
 * net is built.
 */
import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { devnetGenesis } from '@/constants/devnet'
import { abi } from './abi'
import { newAccountVisitor } from './accountVisitor'
import { MorvekClient, PollError } from './client'
import { Driver } from './nodeDriver'
import { NodeError, SimpleNet } from './simpleNet'

const CONTRACT = `0x${'ab'.repeat(20)}`
const ID = `0x${'cd'.repeat(32)}`

/**
 * The number fills the first 8 digits and 56 zeros follow, which makes the 64 that the schema asks
 * for. Different numbers thus give different ids, and the driver tells a new head by its id.
 */
const block = (number: number) => ({
  id: `0x${number.toString(16).padStart(8, '0')}${'0'.repeat(56)}`,
  number,
  timestamp: 1_700_000_000 + number,
  parentID: ID,
})

/**
 * Has the fields that receiptSchema requires and leaves out the optional ones.
 */
const receipt = {
  gasUsed: 21000,
  gasPayer: CONTRACT,
  paid: '0x1',
  reward: '0x0',
  reverted: false,
  outputs: [],
  meta: { blockID: ID, blockNumber: 7, blockTimestamp: 1_700_000_007 },
}

type Answer = { status?: number; body?: unknown; drop?: boolean }

let server: Server
let url: string
/**
 * Not reset between tests, so each test that reaches the server must set it before its first
 * request.
 */
let answer: (path: string, body: string) => Answer
const seen: string[] = []

beforeEach(async () => {
  seen.length = 0
  server = createServer(async (request, response) => {
    let sent = ''
    // Read to the end first, because some answers depend on what was sent.
    for await (const chunk of request) sent += chunk
    const path = request.url ?? ''
    seen.push(path)
    const { status = 200, body, drop } = answer(path, sent)
    // Cuts the connection, so the caller meets a network failure instead of a status code.
    if (drop) return void request.socket.destroy()
    response.writeHead(status, { 'content-type': 'application/json' })
    // Always JSON: a missing body becomes null, and a text body gets quotes around it.
    response.end(JSON.stringify(body ?? null))
  })
  // Port 0 lets the system pick a free one, which is read back for the url.
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve))
  url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
})

afterEach(() => {
  // Kept-alive connections would otherwise hold the server open after close.
  server.closeAllConnections()
  server.close()
})

const uint = { name: '', type: 'uint256' }
const balanceOf = { name: 'balanceOf', inputs: [{ name: 'owner', type: 'address' }], outputs: [uint] }
const output = (value: unknown) => ({
  data: abi.encodeParameter('uint256', value),
  gasUsed: 500,
  reverted: false,
  vmError: '',
})
const revert = { data: '0x', gasUsed: 500, reverted: true, vmError: 'execution reverted' }

describe('head polling', () => {
  /** Answers in turn without a server, so that the clock can be turned on. */
  class ScriptedNet extends SimpleNet {
    constructor(private readonly answers: unknown[]) {
      super(url)
    }
    override async http(): Promise<unknown> {
      // An Error in the list stands for a failed request. Once the list is empty the answer is
      // undefined, which the block schema refuses, so the driver counts it as a failure too.
      const next = this.answers.shift()
      if (next instanceof Error) throw next
      return next
    }
  }

  beforeEach(() => {
    // The other timer functions stay real; the pauses under test need just these two.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  })
  afterEach(() => {
    vi.useRealTimers()
  })

  test('outlives lost, refused and senseless answers', async () => {
    // Four useless answers cost pauses of 1, 2, 4 and 8 seconds, as each failure doubles the next
    // one. Block 5 therefore arrives after 15 seconds, within the 20 turned on below.
    const answers = [new Error('offline'), new NodeError(503, ''), { id: 'x' }, null, block(5)]
    const driver = new Driver(new ScriptedNet(answers), devnetGenesis('test'))
    expect(driver.head.number).toBe(0)
    const head = driver.pollHead()
    await vi.advanceTimersByTimeAsync(20_000)
    expect(await head).toMatchObject(block(5))
    expect(driver.head).toMatchObject(block(5))
  })

  test('waits while the head stays the same, for all callers at once', async () => {
    const answers = [block(1), block(1), block(2)]
    const driver = new Driver(new ScriptedNet(answers), devnetGenesis('test'))
    await driver.pollHead()
    // Both callers get the same promise and share one run of questions: block 1 again, a pause of
    // one second, then block 2.
    const both = Promise.all([driver.pollHead(), driver.pollHead()])
    await vi.advanceTimersByTimeAsync(1000)
    expect((await both).map(head => head.number)).toEqual([2, 2])
  })

  test('leaves a node alone that tells of its blocks, and one of a wallet that sleeps', async () => {
    class CountingNet extends ScriptedNet {
      asked = 0
      override http(): Promise<unknown> {
        this.asked++
        return super.http()
      }
    }
    const net = new CountingNet([block(1), block(1), block(6), block(6), block(9)])
    const driver = new Driver(net, devnetGenesis('test'))
    // Hides the outer list of paths: here it holds the numbers of the heads.
    const seen: number[] = []
    const follow = async () => {
      for (;;) seen.push((await driver.pollHead()).number)
    }
    // The loop ends when close makes pollHead reject, and that rejection is swallowed here.
    follow().catch(() => {})
    await vi.advanceTimersByTimeAsync(0)
    for (const number of [2, 3, 4, 5]) {
      driver.hear(block(number))
      // One second short of the silence after which the driver asks again; each block it hears
      // starts that wait anew.
      await vi.advanceTimersByTimeAsync(14_000)
    }
    // The two questions are those before the first told block: one found block 1, the next found
    // it unchanged.
    expect([net.asked, seen]).toEqual([2, [1, 2, 3, 4, 5]])
    // Completes 15 seconds of silence. The third question brings block 6, and the follower polls
    // again at once, which makes the fourth.
    await vi.advanceTimersByTimeAsync(1000)
    expect([net.asked, seen.at(-1)]).toEqual([4, 6])

    driver.sleep(true)
    await vi.advanceTimersByTimeAsync(3_600_000)
    expect(net.asked).toBe(4)
    // Waking asks without a pause, so block 9 is there although the clock hasn't moved.
    driver.sleep(false)
    await vi.advanceTimersByTimeAsync(0)
    expect(seen.at(-1)).toBe(9)
    driver.close()
  })

  test('fails at once when closed, also in the middle of a request and ever after', async () => {
    class SilentNet extends SimpleNet {
      override http(): Promise<unknown> {
        // Never settles and ignores the abort signal, so the driver has to stop waiting by itself.
        return new Promise(() => {})
      }
    }
    const driver = new Driver(new SilentNet(url), devnetGenesis('test'))
    const waiting = driver.pollHead()
    driver.close()
    await expect(waiting).rejects.toThrow('closed')
    await expect(driver.pollHead()).rejects.toThrow('closed')
  })
})

test('unknown things are null, refusals carry the reply of the node', async () => {
  answer = path =>
    path.startsWith('/transactions') ? { body: null } : { status: 400, body: 'revision: bad' }
  // The slash at the end must not show up in the path: the check below expects a single one at the
  // front.
  const driver = new Driver(new SimpleNet(`${url}/`), devnetGenesis('test'))
  expect(await driver.getReceipt(ID)).toBeNull()
  expect(await driver.getTransaction(ID, true)).toBeNull()
  expect(seen[1]).toBe(`/transactions/${ID}?pending=true`)
  const failure = await driver.getBlock(1).catch(error => error)
  expect(failure).toBeInstanceOf(NodeError)
  // The reply is the raw text of the response, hence the quotes that the server's JSON put around
  // it.
  expect(failure).toMatchObject({ status: 400, reply: '"revision: bad"' })
})

test('contract reads through the driver', async () => {
  // The digits of CONTRACT occur in the request for the first call but not in the second, which
  // goes to another address and has no arguments.
  answer = (_path, body) => ({ body: [body.includes('abab') ? output(7) : revert] })
  const driver = Promise.resolve(new Driver(new SimpleNet(url), devnetGenesis('test')))
  const method = newAccountVisitor(driver, CONTRACT).method(balanceOf)
  // The visitor gives integers as decimal text, whereas the client below gives them as big
  // integers.
  expect((await method.call(CONTRACT)).decoded[0]).toBe('7')
  const silent = newAccountVisitor(driver, `0x${'00'.repeat(20)}`).method({ name: 'x', outputs: [uint] })
  await expect(silent.call()).rejects.toThrow('execution reverted')
})

describe('client', () => {
  test('waits for a receipt through failures, and only so long', async () => {
    // A cut connection and a null each cost one pause of 5 ms; the third request gets the receipt.
    const answers: Answer[] = [{ drop: true }, { body: null }]
    answer = () => answers.shift() ?? { body: receipt }
    const { transactions } = MorvekClient.at(url)
    const found = await transactions.waitForTransaction(ID, { intervalMs: 5, timeoutMs: 5000 })
    expect(found.meta.blockNumber).toBe(7)

    // Null for ever: the wait can end only through its 100 ms limit.
    answer = () => ({ body: null })
    const late = transactions.waitForTransaction(ID, { intervalMs: 20, timeoutMs: 100 })
    await expect(late).rejects.toBeInstanceOf(PollError)
  })

  test('reads contracts: integers as big integers, one result for every clause', async () => {
    // For three clauses the server sends two outputs, as a node does that stops at a revert. The
    // client has to fill in the third result itself.
    answer = (_path, body) => ({
      body: JSON.parse(body).clauses.length === 1 ? [output(2n ** 100n)] : [output(1), revert],
    })
    const client = MorvekClient.at(url)
    const token = client.contracts.load(CONTRACT, [balanceOf])
    expect(await token.read.balanceOf(CONTRACT)).toEqual([2n ** 100n])
    const clause = token.clause.balanceOf(CONTRACT)
    expect(await client.transactions.executeMultipleClausesCall([clause, clause, clause])).toEqual([
      { success: true, result: { array: [1n] } },
      { success: false, result: { errorMessage: 'execution reverted' } },
      { success: false, result: { errorMessage: 'not executed' } },
    ])
  })

  test('fee data as the node gives it', async () => {
    answer = path =>
      path.startsWith('/fees/priority')
        ? { body: { maxPriorityFeePerGas: '0x9' } }
        : { body: { baseFeePerGas: ['0x1'], reward: path.includes('20%2C40%2C75') ? [['0x1']] : null } }
    const { gas } = MorvekClient.at(url)
    expect(await gas.getMaxPriorityFeePerGas()).toBe('0x9')
    const options = { blockCount: 8, newestBlock: 'best' }
    expect(await gas.getFeeHistory({ ...options, rewardPercentiles: [20, 40, 75] })).toHaveProperty('reward')
    expect(await gas.getFeeHistory(options)).not.toHaveProperty('reward')
  })
})
