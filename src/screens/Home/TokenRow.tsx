import { memo } from 'react'
import { AnimatedTokenCard } from '@/components/Tokens/AnimatedTokenCard'
import { Proxenta } from '@/constants/tokens'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import type { TokenWithBalance } from '@/types'

type Props = {
  item: TokenWithBalance
  isBalanceVisible: boolean
  onPress: (token: TokenWithBalance) => void
}

export const TokenRow = memo(function TokenRow({ item, isBalanceVisible, onPress }: Props) {
  return (
    <BaseTouchable
      testID={item.symbol}
      action={() => onPress(item)}
      disabled={item.symbol === Proxenta.symbol}
      activeOpacity={0.6}
    >
      <AnimatedTokenCard item={item} isBalanceVisible={isBalanceVisible} />
    </BaseTouchable>
  )
})
