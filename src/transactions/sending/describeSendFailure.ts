import { HttpError } from '@/chain/http'
import type { TextKey } from '@/i18n/textFunctions'

const CAUSES = [
  ['insufficient energy', 'SEND_TRANSACTION_ERROR_INSUFFICIENT_ENERGY'],
  ['gas price is less than block base fee', 'SEND_TRANSACTION_ERROR_GAS_FEE'],
] as const satisfies (readonly [string, TextKey])[]

const findCause = (cause: unknown) => {
  const reply = cause instanceof HttpError ? (cause.reply ?? '') : ''
  return CAUSES.find(([words]) => reply.includes(words))
}

/** Whether the node says what it has against the transaction. */
export const namesCause = (cause: unknown): boolean => findCause(cause) !== undefined

/** The text that names what the node had against the transaction. */
export function describeSendFailure(cause: unknown) {
  const known = findCause(cause)
  return known ? known[1] : 'SEND_TRANSACTION_ERROR_GENERIC_ERROR'
}
