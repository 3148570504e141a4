import type { FungibleToken } from '@/types'
import { AddressUtils } from './AddressUtils'
import { HexUtils } from './HexUtils'

/** Other alphabets have letters that look like these, and signs can pass for a mark of approval. */
const PLAIN_SYMBOL = /^[a-z\d]+(?:[._-][a-z\d]+)*$/i
const LONGEST_SYMBOL = 12
/** It stands right after an amount: "5 000.QSK" reads as five thousand coins. */
const LEADING_NUMBER = /^[\d._-]+/
const PLAIN_NAME = /^[ -~]+$/

/** Letter case, punctuation and characters that look alike make no other name. */
const fold = (text: string): string =>
  text
    .normalize('NFKC')
    .toLowerCase()
    .replace(/[^a-z\d]/g, '')
    .replaceAll('0', 'o')
    .replace(/[1i]/g, 'l')

const keyOf = (address: string): string => HexUtils.addPrefix(address).toLowerCase()

interface Listed {
  byAddress: ReadonlyMap<string, FungibleToken>
  symbols: ReadonlySet<string>
  /** Whatever a listed token goes by. */
  names: ReadonlySet<string>
}

/** Made once for each list, which is never changed: hundreds of tokens are held against hundreds. */
const indexes = new WeakMap<readonly FungibleToken[], Listed>()

function indexOf(listed: readonly FungibleToken[]): Listed {
  const known = indexes.get(listed)
  if (known) return known
  const index = {
    byAddress: new Map(listed.map(token => [keyOf(token.address), token])),
    symbols: new Set(listed.map(({ symbol }) => fold(symbol))),
    names: new Set(listed.flatMap(({ symbol, name }) => [fold(symbol), fold(name)])),
  }
  indexes.set(listed, index)
  return index
}

function isHonestSymbol(symbol: string, { symbols }: Listed): boolean {
  const length = symbol.replace(/[._-]/g, '').length
  const unit = symbol.replace(LEADING_NUMBER, '')
  const isOwn = unit !== '' && !symbols.has(fold(unit)) && !symbols.has(fold(symbol))
  return PLAIN_SYMBOL.test(symbol) && length <= LONGEST_SYMBOL && isOwn
}

/** "Oskane (QSK)" and "5,000 QSK" say nothing but names of listed tokens, "Wrapped QSK" says more. */
function isHonestName(name: string, { names }: Listed): boolean {
  const words = name.split(/[^a-z\d]+/i).filter(word => /[a-z]/i.test(word))
  return PLAIN_NAME.test(name) && !names.has(fold(name)) && !words.every(word => names.has(fold(word)))
}

/**
 * The symbol that a token may go by. Any contract can call itself like the chain's coin or a listed token: such a
 * one gets its short address.
 */
export function tokenLabel(
  { symbol, address }: Pick<FungibleToken, 'symbol' | 'address'>,
  listed: readonly FungibleToken[],
): string {
  const index = indexOf(listed)
  const official = index.byAddress.get(keyOf(address))
  if (official) return official.symbol
  return isHonestSymbol(symbol, index) ? symbol : AddressUtils.humanAddress(address)
}

/** With a symbol and a name that may be shown. Whose symbol deceives isn't believed its name either. */
export function labelled<T extends Pick<FungibleToken, 'symbol' | 'name' | 'address'>>(
  token: T,
  listed: readonly FungibleToken[],
): T {
  const index = indexOf(listed)
  const symbol = tokenLabel(token, listed)
  const isHonest = symbol === token.symbol && isHonestName(token.name, index)
  const name = isHonest || index.byAddress.has(keyOf(token.address)) ? token.name : symbol
  return symbol === token.symbol && name === token.name ? token : { ...token, symbol, name }
}
