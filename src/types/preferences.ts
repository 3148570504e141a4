/**
 * Lists the choices for theme and money display that UserPreferences refers to.
 */
export enum ThemeEnum {
  LIGHT = 'light',
  DARK = 'dark',
  SYSTEM = 'system',
}

export enum CURRENCY {
  USD = 'USD',
  EUR = 'EUR',
}

export enum CURRENCY_FORMATS {
  SYSTEM = 'system',
  COMMA = ',',
  DOT = '.',
}

export enum SYMBOL_POSITIONS {
  BEFORE = 'before',
  AFTER = 'after',
}
