const TOO_SMALL = '< '

export interface CombinedFiat {
  amount: number
  /** The worth is above zero, but below `amount`. */
  areAlmostZero: boolean
}

/** The sum of fiat values such as "12.34" or "< 0.01". */
export function combineFiatBalances(texts: readonly string[]): CombinedFiat {
  let sum = 0
  let bound = 0
  for (const text of texts) {
    if (text.startsWith(TOO_SMALL)) bound += Number(text.slice(TOO_SMALL.length))
    else sum += Number(text)
  }
  // Beside a real amount the small ones don't count.
  return sum > 0 ? { amount: sum, areAlmostZero: false } : { amount: bound, areAlmostZero: bound > 0 }
}

export const useCombineFiatBalances = () => ({ combineFiatBalances })
