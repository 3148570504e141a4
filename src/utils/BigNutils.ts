import BigNumber from 'bignumber.js'
import { formatDecimal, plainDecimal } from './numberFormat'

// Amounts are cut, never rounded up: a rounded-up balance could not be sent.
const Decimal = BigNumber.clone({ DECIMAL_PLACES: 40, ROUNDING_MODE: BigNumber.ROUND_DOWN })
const SMALLEST_FIAT = '0.01'

/** A decimal or "0x" hexadecimal text, or a number of any kind. Nothing and empty texts count as 0. */
export type Numeric = string | number | bigint | BigNumber | BigNumberUtils | null | undefined

function toDecimal(value: Numeric): BigNumber {
  if (value === undefined || value === null || value === '' || value === '0x') return new Decimal(0)
  if (value instanceof BigNumberUtils) return value.toBN
  return new Decimal(typeof value === 'bigint' ? value.toString() : value)
}

export interface CurrencyConversion {
  /** Two decimals, "0.01" for any smaller amount but zero. */
  value: string
  preciseValue: string
  isLeesThan_0_01: boolean
}

/**
 * An amount of any size and precision. Arithmetic changes it in place and returns it, so call
 * `clone()` before calculating with one that others hold.
 */
export class BigNumberUtils {
  private held: BigNumber

  constructor(value?: Numeric) {
    this.held = toDecimal(value)
  }

  private set(value: BigNumber): this {
    this.held = value
    return this
  }

  clone(): BigNumberUtils {
    return new BigNumberUtils(this.held)
  }

  plus(x: Numeric): this {
    return this.set(this.held.plus(toDecimal(x)))
  }

  minus(x: Numeric): this {
    return this.set(this.held.minus(toDecimal(x)))
  }

  multiply(x: Numeric): this {
    return this.set(this.held.times(toDecimal(x)))
  }

  times(x: Numeric): this {
    return this.multiply(x)
  }

  div(x: Numeric): this {
    return this.set(this.held.div(toDecimal(x)))
  }

  /** Whole-number division. */
  idiv(x: Numeric): this {
    return this.set(this.held.idiv(toDecimal(x)))
  }

  /** From base units to the units that people read. */
  toHuman(decimals: number): this {
    return this.set(this.held.shiftedBy(-decimals))
  }

  /** From the units that people read to base units. */
  addTrailingZeros(decimals: number): this {
    return this.set(this.held.shiftedBy(decimals))
  }

  /** Cuts the fraction to so many digits. */
  decimals(places: number): this {
    return this.set(this.held.decimalPlaces(places, BigNumber.ROUND_DOWN))
  }

  /** Plain digits, never an exponent. */
  get toString(): string {
    return this.held.toFixed()
  }

  /** Lower-case digits of the whole part, without prefix. */
  get toHex(): string {
    return this.held.integerValue(BigNumber.ROUND_DOWN).toString(16)
  }

  get toBN(): BigNumber {
    return this.held
  }

  get toBigInt(): bigint {
    return BigInt(this.held.integerValue(BigNumber.ROUND_DOWN).toFixed())
  }

  get toNumber(): number {
    return this.held.toNumber()
  }

  get isZero(): boolean {
    return this.held.isZero()
  }

  isBiggerThan(x: Numeric): boolean {
    return this.held.gt(toDecimal(x))
  }

  isBiggerThanOrEqual(x: Numeric): boolean {
    return this.held.gte(toDecimal(x))
  }

  isLessThan(x: Numeric): boolean {
    return this.held.lt(toDecimal(x))
  }

  isLessThanOrEqual(x: Numeric): boolean {
    return this.held.lte(toDecimal(x))
  }

  /** At most `places` fraction digits, in the English way when no locale is given. */
  toTokenFormat_string(places: number, locale?: string): string {
    return formatDecimal(this.held, places, BigNumber.ROUND_DOWN, locale)
  }

  toTokenFormatFull_string(places: number, locale?: string): string {
    return this.toTokenFormat_string(places, locale)
  }

  toCurrencyFormat_string(places: number): string {
    return formatDecimal(this.held, places, BigNumber.ROUND_HALF_UP)
  }

  /** What `amount` (in human units, also as a display text) is worth at `rate`. */
  toCurrencyConversion(amount: Numeric, rate: Numeric): CurrencyConversion {
    const fiat = toDecimal(typeof amount === 'string' ? plainDecimal(amount) : amount).times(toDecimal(rate))
    const isLess = fiat.gt(0) && fiat.lt(SMALLEST_FIAT)
    return {
      value: isLess ? SMALLEST_FIAT : fiat.toFixed(2, BigNumber.ROUND_HALF_UP),
      preciseValue: fiat.toFixed(),
      isLeesThan_0_01: isLess,
    }
  }

  /** How many tokens the fiat amount buys. */
  toTokenConversion(amount: Numeric, rate: Numeric): BigNumberUtils {
    return new BigNumberUtils(amount).div(rate)
  }

  static min(...values: Numeric[]): BigNumberUtils {
    return new BigNumberUtils(BigNumber.min(...values.map(toDecimal)))
  }

  static max(...values: Numeric[]): BigNumberUtils {
    return new BigNumberUtils(BigNumber.max(...values.map(toDecimal)))
  }

  /** 0 for an empty list. */
  static average(values: Numeric[]): BigNumberUtils {
    const sum = new BigNumberUtils()
    for (const value of values) sum.plus(value)
    return values.length > 0 ? sum.div(values.length) : sum
  }

  /** Lets the wrapper stand in texts, since its `toString` is no method. */
  [Symbol.toPrimitive](hint: string): string | number {
    return hint === 'number' ? this.toNumber : this.toString
  }
}

export const BigNutils = (value?: Numeric): BigNumberUtils => new BigNumberUtils(value)
