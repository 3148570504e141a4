/*
 * Shows one token as a pressable card that leads to its details, with a one-day price line under
 * the token row unless hideChart is set. The symbol decides which row is drawn, R3AP having one of
 * its own. Chart and rows are separate components that call hooks: a branch that isn't drawn
 * doesn't mount, so a card without a chart asks for no chart data.
 */
import { useNavigation } from '@react-navigation/native'
import { memo } from 'react'
import { getCoinGeckoIdBySymbol } from '@/chain/market/coinIds'
import { DEFAULT_LINE_CHART_DATA } from '@/chain/market/placeholderCharts'
import { useSmartMarketChart } from '@/chain/market/useMarketData'
import { useTokenWithCompleteInfo } from '@/components/Fiat/useTokenWithCompleteInfo'
import { LineChart } from '@/components/Tokens/LineChart'
import { OskaneTokenCard } from '@/components/Tokens/OskaneTokenCard'
import { OskR3apTokenCard } from '@/components/Tokens/OskR3apTokenCard'
import { Routes } from '@/constants/routes'
import { R3AP } from '@/constants/tokens'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useScreen } from '@/platform/screen'
import { useAppSelector } from '@/store/hooks'
import { selectCurrency } from '@/store/selectors/preferenceSelectors'
import type { FungibleToken } from '@/types'

type CardProps = { token: FungibleToken; isBalanceVisible: boolean }
type Props = CardProps & { hideChart?: boolean }

const CHART_HEIGHT = 100
/**
 * Taken off the screen width for the chart: the token list pads 16 on both sides, so a screen of
 * 390 gives a line of 358, as wide as the card.
 */
const MARGINS = 32

function DayChart({ symbol }: Pick<FungibleToken, 'symbol'>) {
  const { width } = useScreen()
  // The placeholder stands in while the prices load, and the default takes over if data is
  // undefined, so LineChart has a series to draw in both cases.
  const { data = DEFAULT_LINE_CHART_DATA } = useSmartMarketChart({
    id: getCoinGeckoIdBySymbol[symbol],
    vs_currency: useAppSelector(selectCurrency),
    days: 1,
    placeholderData: DEFAULT_LINE_CHART_DATA,
  })
  return <LineChart data={data} width={width - MARGINS} height={CHART_HEIGHT} />
}

function SingleTokenCard({ token, isBalanceVisible }: CardProps) {
  return (
    <OskaneTokenCard tokenWithInfo={useTokenWithCompleteInfo(token)} isBalanceVisible={isBalanceVisible} />
  )
}

/** One of the chain's own tokens, with its price over the last day. */
export const AnimatedChartCard = memo(function AnimatedChartCard({
  token,
  isBalanceVisible,
  hideChart,
}: Props) {
  const { colors } = useTheme()
  const navigation = useNavigation()
  // With the chart the card is 162 high: 100 go to the line at the bottom and 62 are left for the
  // token row, 16 of them padding. Without it the height is 72.
  return (
    <BaseTouchable
      haptics="Light"
      activeOpacity={0.6}
      action={() => navigation.navigate(Routes.TOKEN_DETAILS, { token })}
      testID={`${token.symbol}_card`}
    >
      <BaseView
        bg={colors.card}
        borderRadius={12}
        overflow="hidden"
        justifyContent="space-between"
        style={{ height: hideChart ? 72 : 162 }}
      >
        <BaseView px={16} pt={16}>
          {token.symbol === R3AP.symbol ? (
            <OskR3apTokenCard isBalanceVisible={isBalanceVisible} />
          ) : (
            <SingleTokenCard token={token} isBalanceVisible={isBalanceVisible} />
          )}
        </BaseView>
        {hideChart ? null : <DayChart symbol={token.symbol} />}
      </BaseView>
    </BaseTouchable>
  )
})
