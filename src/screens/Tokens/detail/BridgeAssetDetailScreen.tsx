/*
 * Draws the page of a bridged token by giving AssetPage a Markdown text about where the token
 * comes from. The text is picked by symbol and filled with the token's facts, and links in it open
 * through useOpenWebPage, titled with the bridge provider's name if there is one.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useTokenWithCompleteInfo } from '@/components/Fiat/useTokenWithCompleteInfo'
import { useOpenWebPage } from '@/components/hooks/useOpenWebPage'
import { Markdown } from '@/components/Notices/Markdown'
import type { Routes } from '@/constants/routes'
import { useI18nContext } from '@/i18n'
import type { TokensRouteParams } from '../routeParams'
import { AssetPage } from './AssetPage'

/**
 * Looked up by symbol. The value type admits undefined so that the compiler asks for a fallback.
 */
const ORIGINALS: Record<string, string | undefined> = {
  BTC: 'Bitcoin',
  ETH: 'Ethereum',
  SOL: 'Solana',
  XRP: 'Ripple',
  WAN: 'Wanchain',
  USDT: 'Tether',
  USDC: 'USDC',
}
const STABLE_COINS = ['USDT', 'USDC']

/** The page of a token that was brought over from another chain. */
export function BridgeAssetDetailScreen() {
  const { params } = useRoute<RouteProp<TokensRouteParams, typeof Routes.BRIDGE_TOKEN_DETAILS>>()
  const { LL } = useI18nContext()
  const openWebPage = useOpenWebPage()
  const token = useTokenWithCompleteInfo(params.token)
  const { name, symbol, crossChainProvider } = token
  const text = STABLE_COINS.includes(symbol) ? LL.ABOUT_BRIDGE_USD_TOKEN : LL.ABOUT_BRIDGE_TOKEN
  // BTC gets the label "Bitcoin"; a symbol that isn't listed gets the token's own name.
  const facts = { name, symbol, label: ORIGINALS[symbol] ?? name, url: crossChainProvider?.url ?? '' }
  return (
    <AssetPage
      token={token}
      title={name}
      about={
        <Markdown
          text={text(facts)}
          onLinkPress={url => openWebPage({ title: crossChainProvider?.name ?? url, url })}
        />
      }
    />
  )
}
