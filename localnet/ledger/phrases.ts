import { HDNodeWallet } from 'ethers'

/**
 * The keys in the simulated Ledgers. They are not those of the development phrase: the wallet refuses a Ledger
 * whose accounts it holds already.
 */
export const LEDGER_PHRASES = [
  'near wire laundry decorate frown broccoli crawl super copper steel scene toy',
  'exotic dose raw syrup success problem crane congress family cute silent umbrella',
] as const

/** Accounts of the first Ledger, as the chain's own path has them. */
export const ledgerAccounts = (count: number): string[] => {
  const parent = HDNodeWallet.fromPhrase(LEDGER_PHRASES[0], undefined, "m/44'/818'/0'/0")
  return Array.from({ length: count }, (_, i) => parent.deriveChild(i).address.toLowerCase())
}
