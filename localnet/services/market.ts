/*
 * Makes up market figures for a fixed list of coins, without storing any course of prices. Prices
 * are a pure function of coin and time, so the current price, the change since yesterday and the
 * points of a chart agree with one another. The routes look up the coin and the currency, ask
 * priceAt for the moments they need, and convert from dollars at fixed rates.
 */
import { HttpError, type Routes } from '../http/router'

interface Coin {
  id: string
  symbol: string
  name: string
  /** US dollars around which the price moves. */
  price: number
  /**
   * Total number of coins. Market cap and volume are derived from it.
   */
  supply: number
}

const coin = (id: string, symbol: string, name: string, price: number, supply: number): Coin => ({
  id,
  symbol,
  name,
  price,
  supply,
})

/**
 * The first entry has a special part: the price list uses it as the unit of price_qsk. Lists are
 * answered in this order, whatever order the request names.
 */
const COINS = [
  coin('oskane', 'qsk', 'Oskane', 0.024, 85_985_041_177),
  coin('zemtor-token', 'zemt', 'Zemtor', 0.0019, 95_000_000_000),
  coin('mossbaydao', 'r3ap', 'R3AP', 0.085, 120_000_000),
  coin('bitcoin', 'btc', 'Bitcoin', 95_000, 19_900_000),
  coin('ethereum', 'eth', 'Ethereum', 3_200, 120_600_000),
  coin('solana', 'sol', 'Solana', 170, 540_000_000),
  coin('usd-coin', 'usdc', 'USDC', 1, 60_000_000_000),
  coin('tether', 'usdt', 'Tether', 1, 140_000_000_000),
  coin('wanchain', 'wan', 'Wanchain', 0.13, 198_000_000),
  coin('ripple', 'xrp', 'XRP', 2.3, 59_000_000_000),
]

/** Units of each currency for one dollar. */
const RATES = { usd: 1, eur: 0.92, gbp: 0.79, cny: 7.2, jpy: 150, chf: 0.88, brl: 5.6 }

const MINUTE = 60_000
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR

/**
 * A base price of exactly 1 is what marks a stable coin, so another coin must not be given that
 * price.
 */
const isStable = ({ price }: Coin) => price === 1

/** Waves of several lengths: the same price for the same moment, however it is asked for. */
function priceAt(coin: Coin, time: number): number {
  // The length of the id shifts the waves. Coins whose ids are equally long move in step, such as
  // ethereum and wanchain with 8 letters each.
  const phase = coin.id.length
  const wave = (length: number, height: number) => height * Math.sin((2 * Math.PI * time) / length + phase)
  // The heights add up to 0.335, so a price stays within 33.5 percent of its base: bitcoin between
  // 63,175 and 126,825. For stable coins the factor 0.005 shrinks this to less than 0.17 percent.
  const movement =
    wave(120 * DAY, 0.22) +
    wave(23 * DAY, 0.07) +
    wave(4.3 * DAY, 0.03) +
    wave(7.1 * HOUR, 0.012) +
    wave(53 * MINUTE, 0.003)
  return coin.price * (1 + movement * (isStable(coin) ? 0.005 : 1))
}

const inAllCurrencies = (dollars: number) =>
  Object.fromEntries(Object.entries(RATES).map(([code, rate]) => [code, dollars * rate]))

function findCoin(id: string | undefined): Coin {
  const found = COINS.find(entry => entry.id === id)
  if (!found) throw new HttpError(404, 'coin not found')
  return found
}

/**
 * Searches the entries instead of indexing RATES, so that an inherited name such as "constructor"
 * isn't taken for a currency. A missing currency is refused like an unknown one.
 */
function rateOf(currency: string | null): number {
  const rate = Object.entries(RATES).find(([code]) => code === currency?.toLowerCase())
  if (!rate) throw new HttpError(400, 'invalid vs_currency')
  return rate[1]
}

/** Every five minutes for a day, every hour for a quarter, every day beyond. */
function timesOf(days: number, now: number): number[] {
  const step = days <= 1 ? 5 * MINUTE : days <= 90 ? HOUR : DAY
  // One day gives 288 steps, seven days 168 and a year 365; there is one point more than steps, as
  // both ends are included.
  const count = Math.floor((days * DAY) / step)
  // Counted back from now, so the list runs from oldest to newest and its last point is the
  // current moment.
  return Array.from({ length: count + 1 }, (_, i) => now - (count - i) * step)
}

/**
 * Circulating supply is nine tenths of the total and the volume a hundredth of it. The chart route
 * repeats these factors, so they must change together.
 */
function describe(coin: Coin, now: number) {
  const price = priceAt(coin, now)
  const yesterday = priceAt(coin, now - DAY)
  return {
    id: coin.id,
    symbol: coin.symbol,
    name: coin.name,
    detail_platforms: {},
    description: { en: `${coin.name} as the local network tells it: the figures are made up.` },
    links: { blockchain_site: [], homepage: [] },
    market_data: {
      total_supply: coin.supply,
      max_supply: null,
      circulating_supply: coin.supply * 0.9,
      last_updated: new Date(now).toISOString(),
      price_change_percentage_24h: (price / yesterday - 1) * 100,
      current_price: inAllCurrencies(price),
      market_cap: inAllCurrencies(price * coin.supply * 0.9),
      total_volume: inAllCurrencies(price * coin.supply * 0.01),
    },
  }
}

/** The paths of the public price service that the wallet uses, and its own proxy's price list. */
export const marketRoutes = (imageUrl: () => string): Routes => ({
  'GET /simple/supported_vs_currencies': () => Object.keys(RATES),
  'GET /coins/list': () => COINS.map(({ id, symbol, name }) => ({ id, symbol, name, platforms: {} })),
  'GET /coins/markets': ({ query }) => {
    // Checked before the ids, so a bad currency fails even when no coin matches.
    const rate = rateOf(query.get('vs_currency'))
    // Unknown ids are left out without an error, and no ids at all give an empty list.
    const ids = (query.get('ids') ?? '').split(',').map(id => id.trim())
    return COINS.filter(({ id }) => ids.includes(id)).map(entry => {
      const { market_data, ...rest } = describe(entry, Date.now())
      return {
        id: rest.id,
        symbol: rest.symbol,
        name: rest.name,
        image: `${imageUrl()}/${rest.id}.png`,
        current_price: priceAt(entry, Date.now()) * rate,
        price_change_percentage_24h: market_data.price_change_percentage_24h,
        last_updated: market_data.last_updated,
      }
    })
  },
  'GET /coins/:id/market_chart': ({ params, query }) => {
    const entry = findCoin(params.id)
    const rate = rateOf(query.get('vs_currency'))
    const days = Number(query.get('days'))
    // Written as a negation to refuse NaN as well, so "max" gets a 400. A missing value reads as 0
    // and is refused too. The upper bound keeps a chart to 3651 points.
    if (!(days > 0 && days <= 3650)) throw new HttpError(400, 'invalid days')
    // Already converted here, so the caps and volumes below need no rate of their own.
    const prices = timesOf(days, Date.now()).map(time => [time, priceAt(entry, time) * rate] as const)
    return {
      prices,
      market_caps: prices.map(([time, price]) => [time, price * entry.supply * 0.9]),
      total_volumes: prices.map(([time, price]) => [time, price * entry.supply * 0.01]),
    }
  },
  'GET /coins/:id': ({ params }) => {
    const entry = findCoin(params.id)
    const image = `${imageUrl()}/${entry.id}.png`
    return { ...describe(entry, Date.now()), image: { thumb: image, small: image, large: image } }
  },
  'GET /price-list': () => {
    // One moment for the whole list: the first coin is divided by its own price at the same time
    // and gets exactly 1.
    const now = Date.now()
    const coinPrice = priceAt(COINS[0]!, now)
    return Object.fromEntries(
      COINS.map(entry => {
        const price = priceAt(entry, now)
        const prices = { usd: price, eur: price * RATES.eur, cny: price * RATES.cny, qsk: price / coinPrice }
        // Prices go out as text with eight significant digits, so 1 becomes "1.0000000".
        const texts = Object.entries(prices).map(([code, value]) => [`price_${code}`, value.toPrecision(8)])
        return [entry.symbol, { ...Object.fromEntries(texts), last_updated: Math.floor(now / 1000) }]
      }),
    )
  },
})
