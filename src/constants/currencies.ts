/*
 * Holds the symbols of the currencies, the choices of the picker and the possible symbol
 * positions.
 */
import { CURRENCY, SYMBOL_POSITIONS } from '@/types'

/**
 * The Record type makes a new CURRENCY member without a symbol a compile error.
 */
export const CURRENCY_SYMBOLS: Record<CURRENCY, string> = {
  [CURRENCY.USD]: '$',
  [CURRENCY.EUR]: '€',
}

export const currencySymbolMap = CURRENCY_SYMBOLS

/** The choices of the currency picker, in alphabetical order. */
export const currencyConfig = [
  { currency: CURRENCY.EUR, symbol: CURRENCY_SYMBOLS.EUR, iconName: 'icon-euro' },
  { currency: CURRENCY.USD, symbol: CURRENCY_SYMBOLS.USD, iconName: 'icon-dollar-sign' },
] as const

export const symbolPositions = [SYMBOL_POSITIONS.BEFORE, SYMBOL_POSITIONS.AFTER]
