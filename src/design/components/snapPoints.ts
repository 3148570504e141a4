/**
 * Turns the heights requested for a sheet into those it will use. A missing or invalid list is
 * replaced as a whole by the fallback, and on a small screen a low first height is replaced unless
 * the caller opts out.
 */
const FALLBACK = ['60%']
const SMALL_SCREEN_MINIMUM = 60
const SMALL_SCREEN_FIRST = '55%'

export function validateStringPercentages(list: readonly string[]): boolean {
  return (
    list.length > 0 &&
    list.every(entry => {
      // `Number('')` is 0, so a bare '%' would pass as 0% without the check for empty digits.
      // Letters give NaN, which fails the comparisons.
      const digits = entry.slice(0, -1).trim()
      const value = Number(digits)
      return entry.endsWith('%') && digits !== '' && value >= 0 && value <= 100
    })
  )
}

type Options = { snapPoints?: string[]; isSmallScreen: boolean; ignoreMinimumSnapPoint?: boolean }

export function effectiveSnapPoints({ snapPoints, isSmallScreen, ignoreMinimumSnapPoint }: Options) {
  if (!snapPoints || !validateStringPercentages(snapPoints)) return FALLBACK
  // The default only satisfies the type, since a validated list has at least one entry.
  const [first = '', ...later] = snapPoints
  const tooLow = Number(first.slice(0, -1)) < SMALL_SCREEN_MINIMUM
  return isSmallScreen && tooLow && !ignoreMinimumSnapPoint ? [SMALL_SCREEN_FIRST, ...later] : snapPoints
}
