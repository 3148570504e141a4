/*
 * Checks the page builders by parsing their addresses back into options, and the message readers
 * with good and bad input. The first test goes through both themes and both platforms; the second
 * pins down which deposits are refused and that an accepted amount keeps its exact value as text.
 */
import { expect, it } from 'vitest'
import { readCoinbaseEvent, readDeposit, readTransakEvent } from './messages'
import { coinbasePage, coinifyTradePage, transakPage } from './pageAddresses'

const ADDRESS = `0x${'5e'.repeat(20)}`
/**
 * `searchParams` decodes the values and gives them all as text, so the number 5 is expected as
 * `'5'`.
 */
const optionsOf = (url: string) => Object.fromEntries(new URL(url).searchParams)

it('each provider is opened for the account, the phone and the theme', () => {
  expect(JSON.parse(optionsOf(coinbasePage({ amount: 0, address: ADDRESS })).addresses ?? '')).toEqual({
    [ADDRESS]: ['oskane'],
  })
  // The amount of 0 makes the Transak page fall back to its default of 5.
  const shared = { amount: 0, address: ADDRESS, partnerOrderId: 'phone-1', currency: 'EUR' }
  expect(optionsOf(transakPage({ ...shared, isDark: true, isAndroid: true }))).toMatchObject({
    walletAddress: ADDRESS,
    defaultFiatAmount: '5',
    defaultPaymentMethod: 'google_pay',
    disablePaymentMethods: expect.stringMatching(/pm_us_wire_bank_transfer,apple_pay$/),
    backgroundColors: '#0B0043',
    colorMode: 'DARK',
    themeColor: '55498c',
  })
  expect(optionsOf(transakPage({ ...shared, isDark: false, isAndroid: false }))).toMatchObject({
    defaultPaymentMethod: 'apple_pay',
    disablePaymentMethods: expect.stringMatching(/pm_us_wire_bank_transfer,google_pay,credit_debit_card$/),
    backgroundColors: '#f2f2f7',
    colorMode: 'LIGHT',
    themeColor: '0B0043',
  })
  expect(optionsOf(coinifyTradePage('sell', shared))).toMatchObject({
    targetPage: 'sell',
    address: ADDRESS,
    defaultFiatCurrency: 'EUR',
    primaryColor: '#30265F',
  })
})

it('reads what the pages tell, and no deposit that could not be paid as it stands', () => {
  expect(readCoinbaseEvent('{"data":{"eventName":"exit"}}')).toBe('exit')
  expect(readTransakEvent('{"event_id":"TRANSAK_ORDER_CREATED"}')).toBe('ORDER_CREATED')
  for (const text of ['', 'exit', '{}', '{"data":{}}', 'null'])
    expect(() => readCoinbaseEvent(text)).toThrow()

  const trade = (sendAmount: unknown, account = ADDRESS) => ({
    id: 7,
    transferIn: { sendAmount, details: { account } },
  })
  expect(readDeposit(trade(12.5))).toEqual({ address: ADDRESS, amount: '12.5', tradeId: '7' })
  // `String(1e-7)` gives `'1e-7'`, so a small number has to be written out in plain decimals.
  expect(readDeposit(trade(1e-7)).amount).toBe('0.0000001')
  // A detour through a number would round this to 1234 and lose the last decimal.
  expect(readDeposit(trade('1234.000000000000000001')).amount).toBe('1234.000000000000000001')
  // `Number` would read `'1e3'` and `'0x10'` as 1000 and 16, yet both must be refused, and so must
  // a 19th decimal.
  for (const amount of [0, -1, '0', '-1', '1e3', '0x10', '', null, '0.0000000000000000001'])
    expect(() => readDeposit(trade(amount)), String(amount)).toThrow()
  for (const account of ['', '0x12', 'friend.qsk']) expect(() => readDeposit(trade(1, account))).toThrow()
  expect(() => readDeposit({})).toThrow()
})
