/*
 * Stacks the cards of three tokens, the last without a chart, and lets them come in together,
 * since the animation sits on the view around them.
 */
import { memo } from 'react'
import Animated, { FadeInRight } from 'react-native-reanimated'
import { QSK, ZEMT } from '@/constants/tokens'
import { useMemoizedAnimation } from '@/design/hooks/useMemoizedAnimation'
import { useAppSelector } from '@/store/hooks'
import { selectNetworkMZDTokens } from '@/store/selectors/tokenSelectors'
import { AnimatedChartCard } from './AnimatedChartCard'

type Props = { isBalanceVisible: boolean }

/** The tokens that every account lists. */
export const ChainTokens = memo(function ChainTokens({ isBalanceVisible }: Props) {
  // R3AP comes from the store, so it can change while the screen is open, whereas QSK and ZEMT are
  // fixed constants.
  const { R3AP } = useAppSelector(selectNetworkMZDTokens)
  const { animateEntering } = useMemoizedAnimation({
    enteringAnimation: new FadeInRight(),
    enteringDelay: 50,
    enteringDuration: 200,
  })
  return (
    <Animated.View entering={animateEntering} style={{ gap: 8 }}>
      <AnimatedChartCard token={QSK} isBalanceVisible={isBalanceVisible} />
      <AnimatedChartCard token={R3AP} isBalanceVisible={isBalanceVisible} />
      <AnimatedChartCard token={ZEMT} isBalanceVisible={isBalanceVisible} hideChart />
    </Animated.View>
  )
})
