/*
 * Describes the answers of the market service as zod schemas and derives the static types from
 * them, so a check and its type can't drift apart. The chart schema also reshapes what it reads;
 * the others keep the service's own field names.
 */
import { z } from 'zod'
import { CURRENCY } from '@/types'

/**
 * Null is accepted, but a field that is absent fails the check.
 */
const maybeNumber = z.number().nullable()
const maybeText = z.string().nullable()
/** By lower-case currency code. */
const amounts = z.record(z.string(), z.number())

/**
 * Fields not named here are dropped from the parsed result. `detail_platforms` has to be present,
 * though `oskane` inside it may be missing.
 */
export const tokenInfoSchema = z.object({
  id: z.string(),
  symbol: z.string(),
  name: z.string(),
  detail_platforms: z.object({
    oskane: z.object({ decimal_place: maybeNumber, contract_address: z.string() }).optional(),
  }),
  image: z.object({ thumb: z.string(), small: z.string(), large: z.string() }),
  description: z.record(z.string(), z.string()),
  links: z.object({ blockchain_site: z.array(maybeText), homepage: z.array(z.string()) }),
  market_data: z.object({
    total_supply: maybeNumber,
    max_supply: maybeNumber,
    circulating_supply: z.number(),
    last_updated: z.string(),
    price_change_percentage_24h: maybeNumber,
    current_price: amounts,
    market_cap: amounts,
    total_volume: amounts,
  }),
})
export type TokenInfo = z.infer<typeof tokenInfoSchema>

/** By lower-case token symbol. */
export const priceListSchema = z.record(
  z.string(),
  z.object({
    price_usd: maybeText,
    price_eur: maybeText,
    price_cny: maybeText,
    price_qsk: maybeText,
    last_updated: maybeNumber,
  }),
)
export type PriceList = z.infer<typeof priceListSchema>

/** Where an entry of the list holds its price. */
export const PRICE_FIELDS = {
  [CURRENCY.USD]: 'price_usd',
  [CURRENCY.EUR]: 'price_eur',
} as const satisfies Record<CURRENCY, keyof PriceList[string]>

/** Milliseconds since 1970, and a price. */
export interface ChartPoint {
  timestamp: number
  value: number
}

/**
 * Each point arrives as a pair and leaves as an object: `[1683117062000, 0.0185]` becomes `{
 * timestamp: 1683117062000, value: 0.0185 }`.
 */
export const marketChartSchema = z.object({
  prices: z.array(
    z.tuple([z.number(), z.number()]).transform(([timestamp, value]): ChartPoint => ({ timestamp, value })),
  ),
})
