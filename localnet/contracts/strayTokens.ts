import type { TokenInfo } from './token'

const stray = (index: number, name: string, symbol: string, decimals = 18): TokenInfo => ({
  address: `0x57a4${index.toString(16).padStart(36, '0')}`,
  name,
  symbol,
  decimals,
  isUnlisted: true,
})

/** More than one page of the indexer. */
const PEBBLES = 24

/**
 * Tokens that no registry lists. One calls itself like the official dollar: its name finds it in the faucet. The last
 * one's К is Cyrillic.
 */
export const strayTokens: TokenInfo[] = [
  stray(1, 'Driftwood', 'DRFT'),
  stray(2, 'False USDC', 'USDC', 6),
  ...Array.from({ length: PEBBLES }, (_, index) =>
    stray(index + 3, `Pebble ${index + 1}`, `PBL${index + 1}`),
  ),
  stray(PEBBLES + 3, 'Oskane', 'QSК'),
]
