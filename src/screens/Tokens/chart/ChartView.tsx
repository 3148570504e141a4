/*
 * Draws the price line with its banner and lets a finger move along it. The gesture turns a
 * horizontal place into the index of a point and writes it to the shared cursor, from which banner
 * and crosshair take what they show. Line and crosshair are measured with the same box, so the dot
 * lies on the line. Without data a faded sample is drawn with no gesture attached, and the notice
 * about missing data waits until nothing more is expected.
 */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import { chartPositions } from '@/components/Tokens/chartLine'
import { LineChart } from '@/components/Tokens/LineChart'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { triggerImpact } from '@/design/HapticsService'
import { useLatest } from '@/design/hooks/useLatest'
import { useI18nContext } from '@/i18n'
import { useScreen } from '@/platform/screen'
import type { FungibleToken } from '@/types'
import { AssetPriceBanner } from './AssetPriceBanner'
import { ChartCrosshair } from './ChartCrosshair'
import { NO_POINT, useChartCursor } from './ChartCursor'
import { pointAt } from './chartFigures'

type Props = {
  token: Pick<FungibleToken, 'name'>
  /** Nothing was found, so that a sample is drawn. */
  isWithoutData: boolean
  /** There may still be something. */
  isAwaited: boolean
  /**
   * Concerns the banner only: the line stays visible while the figures are replaced by skeletons.
   */
  isChartDataLoading: boolean
}

const MARGINS = 32
const HEIGHT = 150
/**
 * Milliseconds a finger must rest before it selects a point without moving sideways.
 */
const PRESS = 150

function useScrubbing(width: number) {
  const { data, index } = useChartCursor()
  // New prices make no new gesture: it would never hear that the finger has left.
  const latest = useLatest({ data, width })
  return useMemo(() => {
    // Reads the ref at the time of the touch, so a series that has grown or a turned screen counts
    // at once. On a width of 300 with 101 points, a touch at 150 gives point 50.
    const pointUnder = (x: number) => pointAt(x, latest.current.width, latest.current.data.length)
    // Lives as long as the gesture and is shared by both pans, so either one knows what was shown
    // last.
    let shown = NO_POINT
    const show = (point: number) => {
      // Many moves fall on the same point; without this each of them would trigger another haptic
      // tick.
      if (point === shown) return
      shown = point
      index.value = point
      void triggerImpact({ level: 'Light' })
    }
    const follow = (pan: ReturnType<typeof Gesture.Pan>) => {
      // The one that loses the race ends too, while the other follows the finger.
      let isFollowing = false
      // The callbacks use a ref, plain variables and haptics, so they have to run on the JS thread
      // and not as worklets.
      return pan
        .runOnJS(true)
        .onStart(({ x }) => {
          isFollowing = true
          show(pointUnder(x))
        })
        .onUpdate(({ x }) => show(pointUnder(x)))
        .onFinalize(() => {
          // Finalizing also happens to a pan that never started, and only the one that did may
          // clear the point.
          if (isFollowing) show(NO_POINT)
          isFollowing = false
        })
    }
    // A swipe up or down scrolls the page.
    const drag = Gesture.Pan().activeOffsetX([-5, 5]).failOffsetY([-10, 10])
    // The first pan to become active cancels the other. A resting finger starts the long press;
    // one that moves more than 5 sideways starts the drag, unless it has moved 10 up or down
    // before.
    return Gesture.Race(follow(Gesture.Pan().activateAfterLongPress(PRESS)), follow(drag))
  }, [latest, index])
}

/** The price over time, to be read point by point with a finger. */
export function ChartView({ token, isWithoutData, isAwaited, isChartDataLoading }: Props) {
  const { LL } = useI18nContext()
  const { data } = useChartCursor()
  const width = useScreen().width - MARGINS
  // Kept stable between renders, since the positions below are computed again whenever it changes.
  const box = useMemo(() => ({ width, height: HEIGHT, gutter: 30 }), [width])
  // Called even when the sample is drawn, because hooks must run in the same order on each render.
  const scrubbing = useScrubbing(width)
  // Depends on data and box alone, so the flags can change without the whole series being measured
  // again.
  const positions = useMemo(
    () =>
      chartPositions(
        data.map(({ value }) => value),
        box,
      ),
    [data, box],
  )
  return (
    <BaseView gap={8}>
      <AssetPriceBanner isChartDataLoading={isChartDataLoading} />
      {isWithoutData ? (
        <View style={[styles.area, { width }]}>
          <View style={styles.sample}>
            <LineChart data={data} lineWidth={0} lastOpacity={0} {...box} />
          </View>
          {isAwaited ? null : (
            <View style={styles.message}>
              <BaseText typographyFont="bodyBold" align="center">
                {LL.COMMON_LBL_NO_TOKEN_DATA({ tokenName: token.name })}
              </BaseText>
            </View>
          )}
        </View>
      ) : (
        <GestureDetector gesture={scrubbing} touchAction="pan-y">
          <View style={[styles.area, { width }]} testID="AssetChart" collapsable={false}>
            <LineChart data={data} lastOpacity={0.02} {...box} />
            <ChartCrosshair positions={positions} />
          </View>
        </GestureDetector>
      )}
    </BaseView>
  )
}

/**
 * The area clips what it holds, so neither the line nor the dot is drawn beyond the chart's edges.
 */
const styles = StyleSheet.create({
  area: { height: HEIGHT, overflow: 'hidden' },
  sample: { opacity: 0.4 },
  message: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 24 },
})
