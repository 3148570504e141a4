import { memo } from 'react'
import { QSK, ZEMT } from '@/constants/tokens'
import { BaseView } from '@/design/components/BaseView'
import { useAppSelector } from '@/store/hooks'
import { selectNetworkMZDTokens } from '@/store/selectors/tokenSelectors'
import { AnimatedChartCard } from './AnimatedChartCard'

type Props = { isBalanceVisible: boolean }

/** The tokens that every account lists. */
export const ChainTokens = memo(function ChainTokens({ isBalanceVisible }: Props) {
  const { R3AP } = useAppSelector(selectNetworkMZDTokens)
  return (
    <BaseView gap={8}>
      <AnimatedChartCard token={QSK} isBalanceVisible={isBalanceVisible} />
      <AnimatedChartCard token={R3AP} isBalanceVisible={isBalanceVisible} />
      <AnimatedChartCard token={ZEMT} isBalanceVisible={isBalanceVisible} hideChart />
    </BaseView>
  )
})
