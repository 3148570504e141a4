import { isAmount } from '@/chainkit/amount'

/**
 * An amount in base units from stored text: the node gives hexadecimal, contracts give decimal.
 * Nothing when the text is no amount, since an unknown one is not zero.
 */
export const readAmount = (text: string | undefined): bigint | undefined =>
  text !== undefined && isAmount(text) ? BigInt(text) : undefined

export const isPositiveAmount = (text: string | undefined): boolean => (readAmount(text) ?? 0n) > 0n
