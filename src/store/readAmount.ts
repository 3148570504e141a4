/**
 * An amount in base units from stored text: the node gives hexadecimal, contracts give decimal.
 * Nothing when the text is no whole number, since an unknown amount is not zero.
 */
export function readAmount(text: string | undefined): bigint | undefined {
  if (!text?.trim()) return undefined
  try {
    return BigInt(text)
  } catch {
    return undefined
  }
}

export const isPositiveAmount = (text: string | undefined): boolean => (readAmount(text) ?? 0n) > 0n
