import type { WalletSecret } from '@/types'

/** What restores a wallet: the words of its phrase, or its private key. */
export type BackupDetails = readonly string[] | string

export const isPhrase = (details: BackupDetails): details is readonly string[] => Array.isArray(details)

export const detailsOf = ({ mnemonic, privateKey }: WalletSecret): BackupDetails | undefined =>
  mnemonic?.length ? mnemonic : privateKey || undefined

const PHRASE_LENGTHS = [12, 15, 18, 21, 24]

/** What is wrong with a phrase, in words that don't tell it. */
export function phraseFaults(words: readonly unknown[]): string[] {
  const faults = PHRASE_LENGTHS.includes(words.length) ? [] : ['Array has missing words']
  if (words.some(word => word === '' || word === undefined || word === null)) faults.push('Word is Empty')
  if (words.some(word => word && typeof word !== 'string')) faults.push('Word is not a valid string')
  return faults
}
