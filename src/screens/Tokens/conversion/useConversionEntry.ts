/*
 * Holds the amount and direction of a conversion and checks the amount against the sending token's
 * balance. Typing and "Max" both pass through enter, while switching and resetting both pass
 * through start.
 */
import { useState } from 'react'
import { cutDigits } from '@/components/Transfer/cutDigits'
import { useAmountInput } from '@/components/Transfer/useAmountInput'
import { triggerNotification } from '@/design/HapticsService'
import { useAppSelector } from '@/store/hooks'
import { selectBalanceForToken } from '@/store/selectors/balanceSelectors'
import { selectNetworkMZDTokens } from '@/store/selectors/tokenSelectors'
import { DECIMALS, isOverBalance, maxAmount } from './conversionAmount'

/** The amount and the direction that are being entered. */
export function useConversionEntry() {
  const { R3AP, B4LT } = useAppSelector(selectNetworkMZDTokens)
  const r3apBalance = useAppSelector(state => selectBalanceForToken(state, R3AP.address))
  const b4ltBalance = useAppSelector(state => selectBalanceForToken(state, B4LT.address))
  const { input: amount, shownInput, setInput, removeInvalidCharacters } = useAmountInput()
  const [isReversed, setIsReversed] = useState(false)
  const balance = isReversed ? b4ltBalance : r3apBalance

  // Tests the new text itself, because the amount in state is still the old one until the next
  // render.
  const enter = (text: string) => {
    setInput(text)
    if (isOverBalance(text, balance)) void triggerNotification({ level: 'Error' })
  }
  // Clears the amount too, since it was entered against the other token's balance.
  const start = (reversed: boolean) => {
    setIsReversed(reversed)
    setInput('')
  }
  return {
    R3AP,
    B4LT,
    r3apBalance,
    b4ltBalance,
    amount,
    shownAmount: shownInput,
    isReversed,
    isError: isOverBalance(amount, balance),
    // Unwanted characters go first, so that the cut to 18 decimals works on a plain number.
    onChange: (typed: string) => enter(cutDigits(removeInvalidCharacters(typed), DECIMALS)),
    onMax: () => enter(maxAmount(balance)),
    onSwitch: () => start(!isReversed),
    reset: () => start(false),
  }
}
