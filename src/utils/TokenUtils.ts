import { B4LT, QSK, R3AP, ZEMT } from '@/constants/tokens'
import type { FungibleToken } from '@/types'
import { mergeByAddress } from './mergeArrays'

const mergeTokens = (first: readonly FungibleToken[], second: readonly FungibleToken[]): FungibleToken[] =>
  mergeByAddress(first, second)

const plain = (symbol: string): string => symbol.trim().toLowerCase()

const compareSymbols = (a?: string, b?: string): boolean => !!a && !!b && plain(a) === plain(b)

/** Any token can call itself so: where one is at hand, ask for its address instead. */
const isOskaneToken = (symbol?: string): boolean =>
  [QSK, ZEMT, R3AP, B4LT].some(token => compareSymbols(token.symbol, symbol))

export const TokenUtils = { mergeTokens, compareSymbols, isOskaneToken }
