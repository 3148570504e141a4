import { generateMnemonic, validateMnemonic } from '@scure/bip39'
import { wordlist } from '@scure/bip39/wordlists/english.js'

export const mnemonic = {
  /** Twelve new words from the secure random source; throws where there is none. */
  generate: (): string[] => generateMnemonic(wordlist, 128).split(' '),

  /** English words in lower case, with a matching checksum. */
  validate: (words: readonly string[]): boolean => validateMnemonic(words.join(' '), wordlist),
}
