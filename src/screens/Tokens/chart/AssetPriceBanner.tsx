/*
 * Shows the price on the left, and on the right the date with the relative change. The texts are
 * shared values derived from the chart cursor, so they change with the finger while React does not
 * render again. During loading only the two figures become skeletons; the date, or its fallback
 * label, stays. It must be rendered within a ChartCursorContext, as its hooks read the cursor
 * there.
 */
import { StyleSheet } from 'react-native'
import { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated'
import { BaseAnimatedText } from '@/components/Layout/BaseAnimatedText'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { defaults } from '@/design/theme/typography'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useLineChartDatetime, useLineChartPrice, useLineChartRelativeChange } from './useLineChart'

type Props = { isChartDataLoading: boolean }

const skeleton = <BaseSkeleton width={102} height={24} borderRadius={4} />

/** The latest price and the change over the whole chart, or those up to the point under the finger. */
export function AssetPriceBanner({ isChartDataLoading }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { formatted: price } = useLineChartPrice()
  // The label stands in for a date while no point is selected, when the change covers the whole
  // chart.
  const { formatted: date } = useLineChartDatetime(LL.COMMON_OVERALL())
  const { value: change, formatted: size } = useLineChartRelativeChange()
  // The size arrives without a sign, so the sign is put in front here: a change of 50 gives a plus
  // and the size of 50, one of -40 a minus and the size of 40.
  const signedChange = useDerivedValue(() => (change.value > 0 ? '+' : '-') + size.value)
  const { positive, negative } = colors
  // Colour and sign test the same value in the same way, so they must be changed together.
  const changeColor = useAnimatedStyle(() => ({ color: change.value > 0 ? positive : negative }))
  return (
    <BaseView w={100} flexDirection="row" justifyContent="space-between" testID="AssetPriceBanner">
      <BaseView gap={3} style={styles.column}>
        <BaseText color={colors.graphStatsText}>{LL.COMMON_PRICE()}</BaseText>
        {isChartDataLoading ? (
          skeleton
        ) : (
          <BaseAnimatedText text={price} style={[styles.figure, { color: colors.text }]} />
        )}
      </BaseView>
      <BaseView gap={3} alignItems="flex-end" style={styles.column}>
        <BaseAnimatedText text={date} style={[styles.date, { color: colors.graphStatsText }]} />
        {isChartDataLoading ? (
          skeleton
        ) : (
          <BaseAnimatedText text={signedChange} style={[styles.figure, styles.right, changeColor]} />
        )}
      </BaseView>
    </BaseView>
  )
}

const { body, subSubTitleSemiBold } = defaults
/**
 * The fixed column height keeps the chart below from jumping when a skeleton of 24 gives way to a
 * text of another height.
 */
const styles = StyleSheet.create({
  column: { height: 44 },
  date: { fontFamily: body.fontFamily, fontSize: body.fontSize, textAlign: 'right' },
  figure: {
    fontFamily: subSubTitleSemiBold.fontFamily,
    fontSize: 18,
    fontWeight: subSubTitleSemiBold.fontWeight,
  },
  right: { textAlign: 'right' },
})
