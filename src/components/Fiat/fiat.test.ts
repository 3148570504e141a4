/*
 * Checks the fiat helpers from formatting to pricing: how an amount is written, how values given
 * as text are summed, which tokens get a price, and how a daily change is derived. Prices and
 * tokens are made up in the tests, so the expected figures can be worked out by hand. Several
 * cases make sure that a token can't get a price merely by its name.
 */
import { expect, it } from 'vitest'
import { marketIdOf } from '@/chain/market/coinIds'
import type { PriceList } from '@/chain/market/schemas'
import { B4LT, Proxenta, QSK, R3AP, TEST_B4LT_ADDRESS } from '@/constants/tokens'
import { CURRENCY, CURRENCY_FORMATS, SYMBOL_POSITIONS, type TokenWithBalance } from '@/types'
import { numberLocale } from '@/utils/numberLocale'
import { combineFiatBalances } from './combineFiatBalances'
import { dailyChange, dailyChangeText } from './dailyChange'
import { type FiatAmount, type FiatStyle, formatFiatAmount } from './formatFiat'
import { totalFont } from './totalFont'
import { fiatOfTokens } from './useNonOskaneTokenFiat'
import { pricedAs } from './useTokenWithCompleteInfo'

it('writes money in the chosen way', () => {
  const dollars = { locale: 'en-US', symbol: '$', position: SYMBOL_POSITIONS.BEFORE }
  const euros = { locale: 'nl-BE', symbol: '€', position: SYMBOL_POSITIONS.AFTER }
  const noFraction = { minimumFractionDigits: 0, maximumFractionDigits: 0 }
  // The covered amount is ten dots whatever its size, so the length gives nothing away. A
  // symbolPosition given with the amount overrides that of the style, and a missing amount is
  // written as zero.
  const cases: [FiatAmount, FiatStyle, string][] = [
    [{ amount: 1234.5 }, dollars, '$1,234.50'],
    [{ amount: 1234.5 }, euros, '1.234,50 €'],
    [{ amount: 1234.5, cover: true }, dollars, `$${'•'.repeat(10)}`],
    [{ amount: 1234.5 }, { ...dollars, ...noFraction }, '$1,235'],
    [{ amount: 1234.5, symbolPosition: SYMBOL_POSITIONS.AFTER }, dollars, '1,234.50 $'],
    [{}, euros, '0,00 €'],
  ]
  for (const [amount, style, text] of cases) expect(formatFiatAmount(amount, style)).toBe(text)
})

it('follows the language of the device, unless a format is chosen', () => {
  // Only the language part of the device's locale is kept. A chosen format ignores the device
  // altogether, and an unusable locale falls back to English.
  expect(numberLocale(CURRENCY_FORMATS.SYSTEM, 'en-GB')).toBe('en')
  expect(numberLocale(CURRENCY_FORMATS.COMMA, 'en-GB')).toBe('nl-BE')
  expect(numberLocale(CURRENCY_FORMATS.DOT, 'de')).toBe('en-US')
  for (const broken of ['', 'C', undefined]) expect(numberLocale(CURRENCY_FORMATS.SYSTEM, broken)).toBe('en')
})

it('adds up fiat values, and says when only an upper bound is known', () => {
  // Two bounds of 0.01 add up to a bound of 0.02. In the last case 5.25 and 1 make 6.25, and the
  // small value is dropped because a real amount is there.
  const cases: [string[], number, boolean][] = [
    [[], 0, false],
    [['0', '0.00'], 0, false],
    [['< 0.01'], 0.01, true],
    [['< 0.01', '0', '< 0.01'], 0.02, true],
    [['< 0.01', '5.25', '1'], 6.25, false],
  ]
  for (const [texts, amount, areAlmostZero] of cases) {
    expect(combineFiatBalances(texts)).toEqual({ amount, areAlmostZero })
  }
})

it('shrinks the total from a billion on', () => {
  expect(totalFont(['999999999.99'])).toBe('largeTitle')
  // One more value below a cent is enough to move the total to the smaller font.
  expect(totalFont(['999999999.99', '< 0.01'])).toBe('title')
})

it('prices tokens from the list, in the selected currency', () => {
  // With 6 decimals, a balance of 2500000 stands for 2.5 tokens.
  const held = (symbol: string, balance: string): TokenWithBalance => ({
    ...Proxenta,
    symbol,
    decimals: 6,
    balance: { balance, tokenAddress: QSK.address, timeUpdated: '', isHidden: false, isCustomToken: false },
  })
  const price = (price_usd: string | null, price_eur: string | null): PriceList[string] => ({
    price_usd,
    price_eur,
    price_cny: null,
    price_qsk: null,
    last_updated: null,
  })
  // The list is keyed by symbol in lower case. The null leaves r3ap without a price in euros.
  const prices = { usdc: price('1', '0.9'), qsk: price('9', '9'), r3ap: price('0.5', null) }
  const tokens = [
    held('USDC', '2500000'),
    held('proxenta', '4000000'),
    held('QSK', '9000000'),
    held('USDC', '1'),
  ]
  // In dollars 2.5 × 1 gives 2.50, and 4 proxenta at the r3ap price of 0.5 give 2.00. QSK counts
  // as 0 although the list has a price for it, and a single unit of USDC is worth less than a
  // cent.
  expect(fiatOfTokens(tokens, prices, CURRENCY.USD, [])).toEqual(['2.50', '2.00', '0', '< 0.01'])
  // In euros 2.5 × 0.9 gives 2.25, and the missing r3ap price makes the second value 0.00.
  expect(fiatOfTokens(tokens, prices, CURRENCY.EUR, [])).toEqual(['2.25', '0.00', '0', '< 0.01'])

  // Anyone can name a token after the official one.
  const official = { ...Proxenta, symbol: 'USDC', address: `0x${'1'.repeat(40)}` }
  // The symbol differs from the official one in case and by a trailing space, so the check must
  // hold for lookalikes too.
  const added = { ...held('usdc ', '2500000'), custom: true }
  const worth = (address: string) => fiatOfTokens([{ ...added, address }], prices, CURRENCY.USD, [official])
  expect(worth(`0x${'2'.repeat(40)}`)).toEqual(['0'])
  expect(marketIdOf({ ...added, symbol: 'USDC' }, [official])).toBeUndefined()
  // Nor after one whose official record isn't there, or not yet.
  const coin = { ...added, symbol: 'BTC' }
  expect([marketIdOf(coin, []), marketIdOf(coin, [official])]).toEqual([undefined, undefined])
  // Without an official record to compare with, a custom token stays unpriced rather than being
  // taken at its word.
  expect(fiatOfTokens([added], prices, CURRENCY.USD, [])).toEqual(['0'])
  expect(marketIdOf(official, [official])).toBe('usd-coin')
})

it('tells the change of a day from the chart, else from the market', () => {
  const chart = (...values: number[]) => values.map((value, timestamp) => ({ timestamp, value }))
  // Only the ends count: from 2 to 3 is 50 percent, and the 9 between them plays no part.
  expect(dailyChange(chart(2, 9, 3), -7)).toBe(50)
  // A single point is both first and last, so the change is 0 and the market's -7 isn't used.
  expect(dailyChange(chart(2), -7)).toBe(0)
  // A last value of 0 counts as missing, so the market's figure is taken.
  expect(dailyChange(chart(2, 0), -7)).toBe(-7)
  expect(dailyChange(undefined, null)).toBe(0)
  expect([1.25, 0, -0.4].map(change => dailyChangeText(change, 'en-US'))).toEqual([
    '+1.25%',
    '+0.00%',
    '-0.40%',
  ])
  // Zero gets a plus sign too, and the decimal comma follows the locale.
  expect(dailyChangeText(0, 'nl-BE')).toBe('+0,00%')
})

it('prices the voting token like the reward token on every network, but none that only calls itself so', () => {
  const atAddress = (address: string) => pricedAs({ ...B4LT, address }).symbol
  expect([B4LT.address, TEST_B4LT_ADDRESS].map(atAddress)).toEqual([R3AP.symbol, R3AP.symbol])
  // The same record under another token's address keeps its own symbol, which shows that the
  // address decides.
  expect(atAddress(Proxenta.address)).toBe(B4LT.symbol)
})
