import { BigNutils, type Numeric } from './BigNutils'

const ROUND_DECIMAL_ZERO = 0
const ROUND_DECIMAL_DEFAULT = 2
const ROUND_DECIMAL_PRECISE = 6
const SHORT_NAME = 24

const shorten = (text: string, before: number, after: number): string =>
  `${text.slice(0, before)}…${after > 0 ? text.slice(-after) : ''}`

/** False for an absent or empty value: unknown is not zero. */
const isZero = (value: Numeric): boolean =>
  value !== undefined && value !== null && value !== '' && BigNutils(value).isZero

const humanUrl = (url: string, before = 8, after = 6): string => shorten(url, before, after)

/** Shortens a long alias, unless that would save hardly anything. */
function formatAlias(alias: string, max = 18, before = 6, after = 6): string {
  if (alias.length <= max) return alias
  const short = shorten(alias, before, after)
  return short.length > alias.length - 2 ? alias : short
}

/** Throws for a text that is no address. */
const removeUrlProtocolAndPath = (url: string): string => new URL(url).host

const limitChars = (text: string): string => text.slice(0, SHORT_NAME)

export const FormattingUtils = {
  ROUND_DECIMAL_ZERO,
  ROUND_DECIMAL_DEFAULT,
  ROUND_DECIMAL_PRECISE,
  isZero,
  humanUrl,
  formatAlias,
  removeUrlProtocolAndPath,
  limitChars,
}
