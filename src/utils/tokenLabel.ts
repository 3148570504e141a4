import type { FungibleToken } from '@/types'
import { AddressUtils } from './AddressUtils'
import { HexUtils } from './HexUtils'
import { strangersText } from './strangersText'

/** Letter case, wide letters, spaces and what is never seen make no other name. */
const seen = (symbol: string): string =>
  symbol
    .normalize('NFKC')
    .toLowerCase()
    .replace(/[\s\p{C}\p{M}\p{Z}\u115f\u1160\u2800\u3164\uffa0]/gu, '')

const keyOf = (address: string): string => HexUtils.addPrefix(address).toLowerCase()

interface Listed {
  symbolOf: ReadonlyMap<string, string>
  names: ReadonlySet<string>
}

/** Made once for each list, which is never changed: hundreds of tokens are held against hundreds. */
const indexes = new WeakMap<readonly FungibleToken[], Listed>()

function indexOf(listed: readonly FungibleToken[]): Listed {
  const known = indexes.get(listed)
  if (known) return known
  const index = {
    symbolOf: new Map(listed.map(({ address, symbol }) => [keyOf(address), symbol])),
    names: new Set(listed.map(({ symbol }) => seen(symbol))),
  }
  indexes.set(listed, index)
  return index
}

/**
 * The symbol that a token may go by. Any contract can call itself like the chain's coin or a listed token: such a
 * one gets its short address.
 */
export function tokenLabel(
  { symbol, address }: Pick<FungibleToken, 'symbol' | 'address'>,
  listed: readonly FungibleToken[],
): string {
  const { symbolOf, names } = indexOf(listed)
  const official = symbolOf.get(keyOf(address))
  if (official !== undefined) return official
  const name = seen(symbol)
  return !name || names.has(name) ? AddressUtils.humanAddress(address) : strangersText(symbol)
}

/** Whose symbol is as it may be shown. */
export function labelled<T extends Pick<FungibleToken, 'symbol' | 'address'>>(
  token: T,
  listed: readonly FungibleToken[],
): T {
  const symbol = tokenLabel(token, listed)
  return symbol === token.symbol ? token : { ...token, symbol }
}
