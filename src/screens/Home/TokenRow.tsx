/*
 * Wraps a token card in a swipeable row and passes presses and removals up to the list.
 */
import { memo } from 'react'
import { SwipeableRow } from '@/components/SwipeableRow/SwipeableRow'
import type { SwipeableItemRefs } from '@/components/SwipeableRow/swipeHandles'
import { AnimatedTokenCard } from '@/components/Tokens/AnimatedTokenCard'
import { Proxenta } from '@/constants/tokens'
import type { TokenWithBalance } from '@/types'

type Props = {
  item: TokenWithBalance
  isBalanceVisible: boolean
  /**
   * The one Map that TokenList holds for its rows and gives to closeRows when a token is pressed.
   */
  rows: SwipeableItemRefs
  onPress: (token: TokenWithBalance) => void
  onRemove: (token: TokenWithBalance) => void
}

/**
 * memo spares a row as long as its item, the flag and both callbacks keep their identity, so the
 * callbacks have to be stable in the parents.
 */
export const TokenRow = memo(function TokenRow({ item, isBalanceVisible, rows, onPress, onRemove }: Props) {
  return (
    <SwipeableRow
      item={item}
      itemKey={item.address}
      swipeableItemRefs={rows}
      handleTrashIconPress={onRemove}
      onPress={onPress}
      isDisabled={item.symbol === Proxenta.symbol}
      xMargins={0}
      yMargins={0}
      testID={item.symbol}
    >
      <AnimatedTokenCard item={item} isBalanceVisible={isBalanceVisible} />
    </SwipeableRow>
  )
})
