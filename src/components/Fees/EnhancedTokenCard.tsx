/*
 * Draws one token as a radio button for the list in the fee token sheet. A press passes the
 * token's symbol up through onSelectedToken; whether the card is selected or disabled is decided
 * by the parent.
 */
import { AnimatedTokenCard } from '@/components/Tokens/AnimatedTokenCard'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { useTheme } from '@/design/theme/useTheme'
import type { TokenWithBalance } from '@/types'

type Props = {
  item: TokenWithBalance
  /**
   * Changes the border's colour only; its width stays 2 either way, so the card keeps its size
   * when picked.
   */
  selected: boolean
  onSelectedToken: (symbol: string) => void
  /**
   * Independent of selected, so a card can be both at once.
   */
  disabled: boolean
}

/** A token that can be picked to pay with. */
export function EnhancedTokenCard({ item, selected, onSelectedToken, disabled }: Props) {
  const { colors } = useTheme()
  return (
    <BaseTouchable
      testID={`GAS_FEE_TOKEN_${item.symbol}`}
      role="radio"
      aria-checked={selected}
      aria-disabled={disabled}
      haptics="Light"
      disabled={disabled}
      action={() => onSelectedToken(item.symbol)}
    >
      <AnimatedTokenCard
        item={item}
        isBalanceVisible
        rootStyle={{
          borderWidth: 2,
          borderColor: selected ? colors.text : colors.transparent,
          backgroundColor: disabled ? colors.editSpeedBs.result.background : colors.card,
        }}
      />
    </BaseTouchable>
  )
}
