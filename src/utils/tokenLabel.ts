import type { FungibleToken } from '@/types'
import { AddressUtils } from './AddressUtils'
import { strangersText } from './strangersText'

/** Letter case, wide letters, spaces and what is never seen make no other name. */
const seen = (symbol: string): string =>
  symbol
    .normalize('NFKC')
    .toLowerCase()
    .replace(/[\s\p{C}\p{M}\p{Z}\u115f\u1160\u2800\u3164\uffa0]/gu, '')

/**
 * The symbol that a token may go by. Any contract can call itself like the chain's coin or a listed token: such a
 * one gets its short address.
 */
export function tokenLabel(
  { symbol, address }: Pick<FungibleToken, 'symbol' | 'address'>,
  listed: readonly FungibleToken[],
): string {
  const official = listed.find(token => AddressUtils.compareAddresses(token.address, address))
  if (official) return official.symbol
  const name = seen(symbol)
  return !name || listed.some(token => seen(token.symbol) === name)
    ? AddressUtils.humanAddress(address)
    : strangersText(symbol)
}

/** Whose symbol is as it may be shown. */
export function labelled<T extends Pick<FungibleToken, 'symbol' | 'address'>>(
  token: T,
  listed: readonly FungibleToken[],
): T {
  const symbol = tokenLabel(token, listed)
  return symbol === token.symbol ? token : { ...token, symbol }
}
