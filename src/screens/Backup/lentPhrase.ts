interface Loan {
  rootAddress: string
  words: readonly string[]
}

let loan: Loan | undefined

/**
 * For the screen that seals the phrase for the cloud: a navigator would keep it among its parameters. The
 * screen that opened the wallet takes it back when it closes.
 */
export function lendPhrase(rootAddress: string, words: readonly string[]): () => void {
  const own = { rootAddress, words }
  loan = own
  return () => {
    if (loan === own) loan = undefined
  }
}

export const borrowPhrase = (rootAddress: string) =>
  loan?.rootAddress === rootAddress ? loan.words : undefined
