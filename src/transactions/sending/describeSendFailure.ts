import { HttpError } from '@/chain/http'
import type { TextKey } from '@/i18n/textFunctions'

const CAUSES = [
  ['insufficient energy', 'SEND_TRANSACTION_ERROR_INSUFFICIENT_ENERGY'],
  ['gas price is less than block base fee', 'SEND_TRANSACTION_ERROR_GAS_FEE'],
] as const satisfies (readonly [string, TextKey])[]

/** The text that names what the node had against the transaction. */
export function describeSendFailure(cause: unknown) {
  const reply = cause instanceof HttpError ? (cause.reply ?? '') : ''
  const known = CAUSES.find(([words]) => reply.includes(words))
  return known ? known[1] : 'SEND_TRANSACTION_ERROR_GENERIC_ERROR'
}
