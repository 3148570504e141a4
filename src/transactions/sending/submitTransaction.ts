import { z } from 'zod'
import { HttpError, requestJson } from '@/chain/http'
import { bytesToHex } from '@/chainkit/hex'
import { nodePaths, transactionSchema } from '@/chainkit/nodeApi'
import type { Transaction } from '@/chainkit/transaction'
import { namesCause } from './describeSendFailure'

export interface Submission {
  id: string
  /** False when no node answered: the chain may have the transaction, or may get it never. */
  isAccepted: boolean
}

interface SubmitOptions {
  /** Milliseconds that a node gets for its answer. */
  timeout?: number
  /** Milliseconds before the next attempt. */
  pause?: number
}

const ATTEMPTS = 3
const submittedSchema = z.object({ id: z.string() })
/** A node, or a proxy in front of it, that is in trouble: the transaction may have been taken all the same. */
const tellsNothing = (status = 0): boolean => status >= 500 || status === 408 || status === 429
const KNOWN = /\b(known tx|already known)\b/i

const isRefusal = (cause: unknown): cause is HttpError =>
  cause instanceof HttpError &&
  cause.kind === 'refused' &&
  (!tellsNothing(cause.status) || KNOWN.test(cause.reply ?? '') || namesCause(cause))

const wait = (duration: number) => new Promise(resolve => setTimeout(resolve, duration))

/**
 * Sends a signed transaction. Where no reply comes, the same bytes go out again, to the next of the
 * network's nodes: the chain takes them only once, so this can't pay twice. Fails only when a node refused
 * the transaction and none can have taken it before.
 */
export async function submitTransaction(
  transaction: Transaction,
  nodeUrls: readonly string[],
  { timeout = 10_000, pause = 1000 }: SubmitOptions = {},
): Promise<Submission> {
  const { id } = transaction
  if (!id) throw new Error('The transaction is not signed')
  const data = { raw: bytesToHex(transaction.encoded) }

  /** Whether any node has it; nothing while one that may have it doesn't say. */
  const isTaken = async (): Promise<boolean | undefined> => {
    const answers = await Promise.all(
      nodeUrls.map(url =>
        requestJson(`${url}${nodePaths.transaction(id)}?pending=true`, transactionSchema.nullable(), {
          timeout,
        }).then(
          found => (found ? found.id.toLowerCase() === id || undefined : false),
          () => undefined,
        ),
      ),
    )
    if (answers.includes(true)) return true
    return answers.includes(undefined) ? undefined : false
  }

  for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
    const url = nodeUrls[attempt % nodeUrls.length]
    if (attempt > 0) await wait(pause)
    try {
      const reply = await requestJson(`${url}/transactions`, submittedSchema, {
        method: 'POST',
        data,
        timeout,
      })
      // Another transaction's id says nothing about this one.
      if (reply.id.toLowerCase() === id) return { id, isAccepted: true }
    } catch (cause) {
      if (!isRefusal(cause)) continue
      if (KNOWN.test(cause.reply ?? '')) return { id, isAccepted: true }
      if (attempt === 0) throw cause
      // The lost attempt may have gone through: what it changed, such as the balance, then refuses this one.
      const isSent = await isTaken()
      if (isSent === false) throw cause
      return { id, isAccepted: isSent === true }
    }
  }
  return { id, isAccepted: (await isTaken()) === true }
}
