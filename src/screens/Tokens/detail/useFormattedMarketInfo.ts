import type { TokenInfo } from '@/chain/market/schemas'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { BigNutils } from '@/utils/BigNutils'

const WHOLE = { minimumFractionDigits: 0, maximumFractionDigits: 0 }

/** A supply that isn't known is told as 0. */
const shown = (text: string) => (text === '0' ? undefined : text)

/** The figures of a market as texts; those without anything to show are absent. */
export function useFormattedMarketInfo(info: TokenInfo | undefined, currency: string) {
  const { formatFiat, formatLocale } = useFormatFiat(WHOLE)
  if (!info) return {}
  const { market_cap, total_volume, total_supply, circulating_supply } = info.market_data
  const money = (amount?: number) => (amount === undefined ? undefined : formatFiat({ amount }))
  const supply = (amount: number | null) =>
    shown(BigNutils(amount ?? 0).toTokenFormat_string(0, formatLocale))
  const code = currency.toLowerCase()
  return {
    marketCap: money(market_cap[code]),
    totalVolume: money(total_volume[code]),
    totalSupply: supply(total_supply),
    circulatingSupply: supply(circulating_supply),
  }
}
