/*
 * Shows four market figures of a token in a grid of two by two. The token is turned into a market
 * id, the id into market data and the data into texts in the user's currency. A figure without a
 * text is shown as "N/A" and loses its unit.
 */
import { StyleSheet, View } from 'react-native'
import { useTokenInfo } from '@/chain/market/useMarketData'
import { useMarketId } from '@/chain/market/useMarketId'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectCurrency } from '@/store/selectors/preferenceSelectors'
import type { FungibleToken } from '@/types'
import { useFormattedMarketInfo } from './useFormattedMarketInfo'

type Props = { token: FungibleToken }

export function MarketInfoView({ token }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { data: info } = useTokenInfo({ id: useMarketId(token) })
  // Until the data is there the hook returns an empty object, so the grid keeps its size and all
  // four cells read "N/A".
  const figures = useFormattedMarketInfo(info, useAppSelector(selectCurrency))
  // The order decides the lines between the cells. Indexes 0 and 2 stand on the left and get a
  // right border, 0 and 1 stand on top and get a bottom border, 3 gets neither. Labels serve as
  // keys and must differ.
  const cells = [
    { label: LL.COMMON_MARKET_CAP(), value: figures.marketCap },
    { label: LL.COMMON_TOTAL_SUPPLY(), value: figures.totalSupply, unit: token.symbol },
    { label: LL.COMMON_24H_VOLUME(), value: figures.totalVolume },
    { label: LL.COMMON_CIRCULATING_SUPPLY(), value: figures.circulatingSupply, unit: token.symbol },
  ]
  const line = { borderColor: colors.background }
  return (
    <View style={[styles.grid, { backgroundColor: colors.marketInfoBackground }]} testID="MarketInfoView">
      {cells.map(({ label, value, unit }, index) => (
        <View
          key={label}
          style={[styles.cell, line, index % 2 === 0 && styles.left, index < 2 && styles.upper]}
        >
          <BaseText typographyFont="captionRegular">{label}</BaseText>
          <BaseView flexDirection="row" gap={4}>
            <BaseText typographyFont="captionBold" numberOfLines={1} containerStyle={styles.value}>
              {value ?? 'N/A'}
            </BaseText>
            {value && unit ? <BaseText typographyFont="captionBold">{unit}</BaseText> : null}
          </BaseView>
        </View>
      ))}
    </View>
  )
}

/**
 * Two cells of 50% fill a row and the third wraps. The hidden overflow lets the rounded corners
 * cut the cells, and the shrinking value leaves room for its unit.
 */
const styles = StyleSheet.create({
  grid: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', borderRadius: 12, overflow: 'hidden' },
  cell: { width: '50%', padding: 12, gap: 4 },
  left: { borderRightWidth: 1 },
  upper: { borderBottomWidth: 1 },
  value: { flexShrink: 1 },
})
