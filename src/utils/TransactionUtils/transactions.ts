import { z } from 'zod'
import { bytesToHex } from '@/chainkit/hex'
import { SimpleNet } from '@/chainkit/simpleNet'
import { Transaction, type TransactionBody } from '@/chainkit/transaction'

/** A transaction whose fee another account may pay. */
export function toDelegation(body: TransactionBody): Transaction {
  const transaction = new Transaction(body)
  transaction.body.reserved = { features: 1 }
  return transaction
}

export const fromBody = (body: TransactionBody, delegated: boolean): Transaction =>
  delegated ? toDelegation(body) : new Transaction(body)

const submitted = z.object({ id: z.string() })

/**
 * Sends to the node with this base URL and gives the transaction's id. Never retried by itself: a lost
 * reply does not prove that the node refused.
 *
 * Not for payments of the user: it leaves no record, so the history and the balances would not know of them.
 */
export async function sendSignedTransaction(transaction: Transaction, url: string): Promise<string> {
  const body = { raw: bytesToHex(transaction.encode()) }
  return submitted.parse(await new SimpleNet(url).http('POST', '/transactions', { body })).id
}
