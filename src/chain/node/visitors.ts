/*
 * Makes small readers for one block or one transaction. Arguments are checked and normalised when
 * a reader is made, so mistakes throw at once, and the node is asked only on get or getReceipt. A
 * transaction reader first awaits the ready driver, while a block reader uses the driver directly
 * and so works before the first head has come.
 */
import type { Driver } from '@/chainkit/nodeDriver'
import { validators } from '@/chainkit/validators'

const { bytes32, test } = validators
const ensure: typeof validators.ensure = validators.ensure

function readRevision(revision: unknown): string | number {
  const isId = typeof revision === 'string' && bytes32.safeParse(revision).success
  // Numbers run from 0 to 2 ** 32 - 1. A number given as text is refused.
  const isNumber = Number.isInteger(revision) && Number(revision) >= 0 && Number(revision) < 2 ** 32
  ensure(isId || isNumber, 'arg0: expected bytes32 or unsigned 32-bit integer')
  return typeof revision === 'string' ? revision.toLowerCase() : Number(revision)
}

/** A block by its id or number; the head of this moment when none is given. */
export function newBlockVisitor(driver: Pick<Driver, 'head' | 'getBlock'>, revision?: string | number) {
  // The head is resolved here and not in get, so repeated reads give the same block even when the
  // chain has moved on.
  const read = readRevision(revision ?? driver.head.id)
  return { revision: read, get: () => driver.getBlock(read) }
}

export function newTxVisitor(ready: Promise<Pick<Driver, 'getTransaction' | 'getReceipt'>>, txId: string) {
  const id = test(txId, bytes32, 'arg0').toLowerCase()
  let isPendingAllowed = false
  const visitor = {
    id,
    // Changes this visitor and returns it, so it counts for later calls of get. getReceipt is not
    // affected.
    allowPending() {
      isPendingAllowed = true
      return visitor
    },
    get: async () => (await ready).getTransaction(id, isPendingAllowed),
    /** Nothing while the transaction is in no block. */
    getReceipt: async () => (await ready).getReceipt(id),
  }
  return visitor
}
