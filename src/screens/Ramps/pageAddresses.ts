/*
 * Builds the addresses at which the web pages of three payment providers open, with account,
 * amount, currency and colours as query parameters. The exported builders gather their own options
 * and end in `withOptions`, which does the encoding; the Coinify ones pass through `coinifyPage`
 * first, which adds what they share. Nothing is kept between calls.
 */
import {
  COINBASE_APP_ID,
  COINBASE_PAY_URL,
  COINIFY_PARTNER_ID,
  COINIFY_URL,
  OSKANE_BLOCKCHAIN,
  TRANSAK_API_KEY,
  TRANSAK_URL,
} from '@/constants/settings'
import { QSK, ZEMT } from '@/constants/tokens'
import { COLORS } from '@/design/theme/palette'

type Option = string | number | boolean | object

/**
 * Values are encoded and names are not, so a `#` in a colour becomes `%23` instead of cutting the
 * query off as a fragment. With no query in `url` yet, `{ amount: 12.5, hideMenu: true }` appends
 * `?amount=12.5&hideMenu=true`.
 */
function withOptions(url: string, options: Record<string, Option>): string {
  const pairs = Object.entries(options).map(([name, value]) => {
    // `String` would turn an object into `[object Object]`; lists take the JSON branch too, as
    // their `typeof` is also `object`.
    const text = typeof value === 'object' ? JSON.stringify(value) : String(value)
    return `${name}=${encodeURIComponent(text)}`
  })
  return `${url}${url.includes('?') ? '&' : '?'}${pairs.join('&')}`
}

interface Purchase {
  amount: number
  /** Receives the coins. */
  address: string
}

export const coinbasePage = ({ amount, address }: Purchase): string =>
  withOptions(COINBASE_PAY_URL, {
    appId: COINBASE_APP_ID,
    addresses: { [address]: [OSKANE_BLOCKCHAIN] },
    assets: [QSK.symbol, ZEMT.symbol],
    handlingRequestedUrls: true,
    presetCryptoAmount: amount,
  })

/**
 * Used when the amount is 0, which `||` treats as missing.
 */
const DEFAULT_FIAT_AMOUNT = 5
/**
 * Disabled on both platforms; `transakPage` appends the other platform's wallet, and for iOS cards
 * as well.
 */
const DISABLED_METHODS =
  'gbp_bank_transfer,inr_bank_transfer,sepa_bank_transfer,pm_cash_app,pm_us_wire_bank_transfer'

const withoutHash = (color: string): string => color.replace('#', '')

interface TransakOptions extends Purchase {
  partnerOrderId: string
  currency: string
  isDark: boolean
  isAndroid: boolean
}

export const transakPage = (options: TransakOptions): string =>
  withOptions(TRANSAK_URL, {
    apiKey: TRANSAK_API_KEY,
    partnerOrderId: options.partnerOrderId,
    walletAddress: options.address,
    productsAvailed: 'BUY',
    networks: OSKANE_BLOCKCHAIN,
    defaultPaymentMethod: options.isAndroid ? 'google_pay' : 'apple_pay',
    disablePaymentMethods: `${DISABLED_METHODS},${options.isAndroid ? 'apple_pay' : 'google_pay,credit_debit_card'}`,
    disableWalletAddressForm: true,
    defaultFiatCurrency: options.currency,
    defaultFiatAmount: options.amount || DEFAULT_FIAT_AMOUNT,
    defaultNetwork: OSKANE_BLOCKCHAIN,
    defaultCryptoCurrency: QSK.symbol,
    backgroundColors: options.isDark ? COLORS.DARK_PURPLE : COLORS.LIGHT_GRAY,
    colorMode: options.isDark ? 'DARK' : 'LIGHT',
    themeColor: withoutHash(options.isDark ? COLORS.LIGHT_PURPLE : COLORS.DARK_PURPLE),
    hideMenu: true,
    environment: 'PRODUCTION',
  })

export type CoinifyTarget = 'buy' | 'sell' | 'trade-history'

/**
 * `options` is spread after the partner and the target, so an equal key would replace them, but
 * before the colour, which it can't override.
 */
const coinifyPage = (targetPage: CoinifyTarget, options: Record<string, Option>): string =>
  withOptions(COINIFY_URL, {
    partnerId: COINIFY_PARTNER_ID,
    targetPage,
    ...options,
    primaryColor: COLORS.PURPLE,
  })

export const coinifyTradePage = (
  target: 'buy' | 'sell',
  { address, amount, currency }: Purchase & { currency: string },
): string =>
  coinifyPage(target, {
    address,
    amount,
    defaultCryptoCurrency: QSK.symbol,
    defaultFiatCurrency: currency,
  })

export const coinifyHistoryPage = (): string => coinifyPage('trade-history', {})
