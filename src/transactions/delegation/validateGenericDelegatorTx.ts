import { toBigInt } from '@/chainkit/hex'
import type { Transaction, TransactionClause } from '@/chainkit/transaction'
import { QSK } from '@/constants/tokens'
import { AddressUtils } from '@/utils/AddressUtils'
import { type BigNumberUtils, BigNutils, type Numeric } from '@/utils/BigNutils'
import { decodeTokenTransferClause } from '@/utils/TransactionUtils/transfers'

export type GenericDelegatorTxValidation =
  | { valid: true }
  | {
      valid: false
      reason:
        | 'CHAIN_TAG_DIFF'
        | 'NOT_DELEGATED'
        | 'FEATURES_DIFF'
        | 'DEPENDS_ON_DIFF'
        | 'VALID_LATER'
        | 'CLAUSES_DIFF'
        | 'OVER_THRESHOLD'
        | 'SENT_DATA'
        | 'SENT_VALUE'
        | 'WRONG_TOKEN'
        | 'NOT_ERC20_TRANSFER'
      /** For the debug log only. */
      metadata: Record<string, unknown>
    }

const VALID: GenericDelegatorTxValidation = { valid: true }

/** One text for each way to write the same clause. */
const formOf = ({ to, value, data }: TransactionClause): string =>
  [to?.toLowerCase(), toBigInt(value), data.toLowerCase()].join()

/** At most a tenth more or less than was quoted: prices move between the quote and the signature. */
export const isNear = (paid: bigint, quoted: bigint): boolean => {
  const difference = paid > quoted ? paid - quoted : quoted - paid
  return 10n * difference <= quoted
}

/** Whoever sends all the rest must leave room for it. */
export const mostCharged = (quoted: BigNumberUtils): BigNumberUtils => quoted.clone().times('1.1').decimals(0)

function validatePayment(
  clause: TransactionClause,
  feeToken: { address: string },
  fee: bigint,
): GenericDelegatorTxValidation {
  const { to, data } = clause
  const value = toBigInt(clause.value)
  const overThreshold = (paid: bigint): GenericDelegatorTxValidation => ({
    valid: false,
    reason: 'OVER_THRESHOLD',
    metadata: { fee: fee.toString(), valueSent: paid.toString() },
  })

  if (feeToken.address === QSK.address) {
    if (!isNear(value, fee)) return overThreshold(value)
    return data === '0x' ? VALID : { valid: false, reason: 'SENT_DATA', metadata: { data } }
  }
  if (value > 0n) return { valid: false, reason: 'SENT_VALUE', metadata: { value: value.toString() } }
  if (!AddressUtils.compareAddresses(to, feeToken.address)) {
    return { valid: false, reason: 'WRONG_TOKEN', metadata: { to } }
  }
  const transfer = decodeTokenTransferClause(clause)
  if (!transfer) return { valid: false, reason: 'NOT_ERC20_TRANSFER', metadata: { data } }
  const paid = BigInt(transfer.amount)
  return isNear(paid, fee) ? VALID : overThreshold(paid)
}

/** The service may build on a block that the phone hasn't heard of yet. */
const BLOCKS_AHEAD = 6

/** From the first 4 bytes of the block reference, which are that block's number. */
function validityOf({ body }: Transaction): { from: number; until: number } {
  const from = Number(body.blockRef.slice(0, 10))
  return { from, until: from + body.expiration }
}

/** A transaction that can wait, for its time or for another one, could go out after the user has paid again. */
function validateTiming(sent: Transaction, returned: Transaction): GenericDelegatorTxValidation {
  const [before, after] = [sent, returned].map(({ body }) => body.dependsOn?.toLowerCase() || null)
  if (before !== after) return { valid: false, reason: 'DEPENDS_ON_DIFF', metadata: { dependsOn: after } }
  const [built, changed] = [validityOf(sent), validityOf(returned)]
  const isLater = changed.from > built.from + BLOCKS_AHEAD || changed.until > built.until + BLOCKS_AHEAD
  return isLater ? { valid: false, reason: 'VALID_LATER', metadata: { built, changed } } : VALID
}

/**
 * Whether the sender may sign what the delegator made of its transaction: the same clauses in the same
 * order, and exactly one more that pays about the quoted fee, for the same time. Who receives the fee, the
 * gas, the fee fields and a slightly newer block are the delegator's choice.
 */
export function validateGenericDelegatorTx(
  sent: Transaction,
  returned: Transaction,
  feeToken: { address: string },
  quotedFee: Numeric,
): GenericDelegatorTxValidation {
  if (returned.body.chainTag !== sent.body.chainTag) {
    return { valid: false, reason: 'CHAIN_TAG_DIFF', metadata: { chainTag: returned.body.chainTag } }
  }
  if (!returned.isDelegated) return { valid: false, reason: 'NOT_DELEGATED', metadata: {} }
  const { reserved } = returned.body
  if (reserved?.features !== sent.body.reserved?.features) {
    return { valid: false, reason: 'FEATURES_DIFF', metadata: { reserved } }
  }
  const timing = validateTiming(sent, returned)
  if (!timing.valid) return timing

  const sentClauses = sent.body.clauses.map(formOf)
  const difference = returned.body.clauses.filter(clause => !sentClauses.includes(formOf(clause)))
  const [payment] = difference
  const others = returned.body.clauses.filter(clause => clause !== payment).map(formOf)
  const isUnchanged =
    others.length === sentClauses.length && others.every((form, i) => form === sentClauses[i])
  if (!payment || difference.length !== 1 || !isUnchanged) {
    return { valid: false, reason: 'CLAUSES_DIFF', metadata: { difference, sentClauses } }
  }
  return validatePayment(payment, feeToken, BigNutils(quotedFee).toBigInt)
}
