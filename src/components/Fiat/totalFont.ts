const LONGEST_LARGE = 12

/** The font size in which the total fits the card. */
export const totalFont = (balances: readonly string[]) => {
  const total = balances.reduce((sum, text) => sum + Number(text.replace('< ', '')), 0)
  return total.toFixed(2).length > LONGEST_LARGE ? 'title' : 'largeTitle'
}
