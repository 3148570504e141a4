/*
 * Sends signed transactions to the local nodes while connections fail, replies get lost or answers
 * are wrong. It tells three outcomes apart: accepted, left open with `isAccepted: false`, or
 * rejected with the node's status and reply. `send` goes through the node list of the main
 * network, and `isOnChain` looks into the chain's pool, so a test can compare what was reported
 * with what happened. Faults and chain state are reset after each test.
 */
import { afterAll, afterEach, expect, it, vi } from 'vitest'
import { bytesToHex } from '@/chainkit/hex'
import type { Transaction } from '@/chainkit/transaction'
import { defaultMainNetwork } from '@/constants/networks'
import { SignStatus } from '../signing/SignStatus'
import { signTransaction } from '../signing/signTransaction'
import { developmentWallet } from '../testing/developmentWallet'
import { prepare, signed } from '../testing/plan'
import { describeSendFailure } from './describeSendFailure'
import { submitTransaction } from './submitTransaction'

const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
afterAll(() => localnet.stop())
afterEach(() => {
  localnet.faults.clear()
  localnet.control.main.reset()
})

/**
 * The short timeout and pause keep the cases quick in which no node ever answers.
 */
const send = async (transaction: Transaction) =>
  submitTransaction(transaction, defaultMainNetwork.urls, { timeout: 300, pause: 1 })
const isOnChain = (id: string) => localnet.chains.main.pool.has(id)

/** The node gets the request and works on it; its answer never arrives. */
const loseReply = () => {
  const { fetch: original } = globalThis
  // Just the next call loses its reply; later ones reach the real `fetch`, so a retry or a lookup
  // works.
  return vi.spyOn(globalThis, 'fetch').mockImplementationOnce(async (...request) => {
    await original(...request)
    throw new TypeError('Network request failed')
  })
}

it('goes on with the next node when one is down', async () => {
  const transaction = await signed({})
  localnet.control.main.setNode(1, false)
  expect(await send(transaction)).toEqual({ id: transaction.id, isAccepted: true })
  expect(isOnChain(transaction.id ?? '')).toBe(true)
})

it('sends the same bytes again after a lost reply, and pays once', async () => {
  const transaction = await signed({})
  const before = localnet.chains.main.pool.size
  loseReply()
  expect(await send(transaction)).toEqual({ id: transaction.id, isAccepted: true })
  // The same bytes have the same id, so the second delivery adds no second entry to the pool.
  expect(localnet.chains.main.pool.size).toBe(before + 1)
})

it('asks for the transaction when the second attempt is refused', async () => {
  const refusal = { match: '/transactions', method: 'POST', status: 403, body: 'tx rejected: expired' }
  const taken = await signed({})
  const spy = loseReply()
  const sending = send(taken)
  // The first request must have used up the lost reply before the fault is set. The fault matches
  // the second node alone, so the first one can still take the transaction.
  await vi.waitFor(() => expect(spy).toHaveBeenCalled())
  localnet.faults.add({ ...refusal, match: '/node/main/2/transactions' })
  // The refusal from the second node isn't the last word, because a lookup finds the transaction.
  expect(await sending).toEqual({ id: taken.id, isAccepted: true })

  localnet.faults.clear()
  // This time the first connection is dropped and later attempts get a 403. No node has the
  // transaction, so the refusal stands and its reply is passed on.
  localnet.faults.add({ ...refusal, times: 1, drop: true, status: undefined })
  localnet.faults.add(refusal)
  await expect(send(await signed({}))).rejects.toMatchObject({ status: 403, reply: 'tx rejected: expired' })
})

it.each([
  ['silence', { silent: true }],
  ['a gateway that gives up', { status: 502 }],
  ['a node in trouble', { status: 500 }],
  ['a node that is asked too much', { status: 429 }],
  ['lost connections', { drop: true }],
])('leaves it open whether the transaction was sent after %s', async (_name, fault) => {
  const transaction = await signed({})
  localnet.faults.add({ match: '/transactions', method: 'POST', ...fault })
  // These answers don't say whether a node has the transaction, so the call resolves with the id
  // instead of throwing.
  expect(await send(transaction)).toEqual({ id: transaction.id, isAccepted: false })
})

it.each([408, 429, 500, 520, 524])('believes the nodes that have it, not an answer of %s', async status => {
  const transaction = await signed({})
  // Kept before the spy takes its place: this mock is permanent, and calling `globalThis.fetch`
  // inside it would call itself without end.
  const { fetch: original } = globalThis
  const spy = vi.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
    const response = await original(...request)
    // The node has already handled the POST when its answer is replaced. Other requests keep their
    // real answers, so a lookup can find the transaction.
    return request[1]?.method === 'POST' ? new Response('error', { status }) : response
  })
  expect(await send(transaction)).toEqual({ id: transaction.id, isAccepted: true })
  spy.mockRestore()
})

it('believes no node that answers with the id of another transaction', async () => {
  // Well formed, 32 bytes in hex, but not the id of what was sent, so a status of 200 proves
  // nothing.
  const foreign = JSON.stringify({ id: `0x${'f0'.repeat(32)}` })
  const answers = { match: '/transactions', method: 'POST', status: 200, body: foreign }
  const lost = await signed({})
  const fault = localnet.faults.add(answers)
  expect(await send(lost)).toEqual({ id: lost.id, isAccepted: false })
  localnet.faults.remove(fault)

  const taken = await signed({})
  // One wrong answer, after which a further attempt gets through.
  localnet.faults.add({ ...answers, times: 1 })
  expect(await send(taken)).toEqual({ id: taken.id, isAccepted: true })
  expect(isOnChain(taken.id ?? '')).toBe(true)
})

it('takes a named cause for a refusal, whatever its status', async () => {
  // A 500 alone left the outcome open above. The words in the body decide here, so the call
  // rejects.
  localnet.faults.add({ match: '/transactions', method: 'POST', status: 500, body: 'insufficient energy' })
  await expect(send(await signed({}))).rejects.toMatchObject({ status: 500 })
})

it("tells the node's reason for a refusal, and nothing of what was sent", async () => {
  const poor = developmentWallet('test test test test test test test test test test test junk')
  const { unsigned, context } = await prepare({})
  // The same unsigned transaction, signed by an account that lacks the energy for it.
  const request = { ...context, sender: poor.accountAt(3) }
  const transaction = await signTransaction(unsigned, request)
  if (transaction === SignStatus.DELEGATION_FAILURE) throw new Error(transaction)
  const failure = await send(transaction).catch(cause => cause)
  expect(describeSendFailure(failure)).toBe('SEND_TRANSACTION_ERROR_INSUFFICIENT_ENERGY')
  // The template gives the error's message and `JSON.stringify` its enumerable fields, so both are
  // searched. The slice skips `0x` and takes 38 hex digits, the first 19 bytes of the transaction.
  expect(`${failure}${JSON.stringify(failure)}`).not.toContain(bytesToHex(transaction.encoded).slice(2, 40))
  // The same words in a plain `Error` don't count, since only the reply of an `HttpError` is read.
  expect(describeSendFailure(new Error('insufficient energy'))).toBe('SEND_TRANSACTION_ERROR_GENERIC_ERROR')
})
