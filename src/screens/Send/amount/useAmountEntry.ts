/*
 * Holds the state of the amount entry and derives the rest at each render: the token amount,
 * whether it exceeds the balance and whether the user may go on. Typing, "Max" and the unit switch
 * all go through `set`, which writes text and mode together. For the token that pays its own fee,
 * useFeeCheck also compares amount plus fee with the balance.
 */
import { useState } from 'react'
import { useTotalTokenBalance } from '@/components/Fiat/useTotalTokenBalance'
import { cutDigits } from '@/components/Transfer/cutDigits'
import { useAmountInput } from '@/components/Transfer/useAmountInput'
import { ZEMT } from '@/constants/tokens'
import { triggerNotification } from '@/design/HapticsService'
import { useI18nContext } from '@/i18n'
import { showErrorToast } from '@/platform/toast'
import type { TokenWithBalance } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { BigNutils } from '@/utils/BigNutils'
import { prepareFungibleClause } from '@/utils/TransactionUtils/transferClauses'
import { type AmountEntry, isOverBalance, maxText, tokenAmount } from './amountEntry'
import { useFeeCheck } from './useFeeCheck'

type Options = { token: TokenWithBalance; address: string; rate?: number }

/** The amount that is being entered. Everything but the text, the mode and "Max" follows from these. */
export function useAmountEntry({ token, address, rate }: Options) {
  const { LL } = useI18nContext()
  const { input: text, shownInput, setInput, removeInvalidCharacters } = useAmountInput()
  const [{ isFiat, isWhole }, setMode] = useState({ isFiat: false, isWhole: false })
  const { tokenTotalToHumanFormatted, getGasFees } = useTotalTokenBalance(
    token,
    undefined,
    undefined,
    token.decimals,
  )
  const money = { balance: token.balance.balance, decimals: token.decimals, rate }
  const entry: AmountEntry = { text, isFiat, isWhole }
  const amount = tokenAmount(entry, money)
  const isZero = BigNutils(amount).isZero
  // An amount equal to the balance is not an error, so "Max" passes.
  const isError = isOverBalance(amount, money)

  const set = (next: AmountEntry) => {
    setInput(next.text)
    setMode(next)
  }
  const clear = () => set({ text: '', isFiat, isWhole: false })

  // The gas token also pays for its own transfer. "Max" leaves room for the fee by itself.
  const paysItsFee = AddressUtils.compareAddresses(token.address, ZEMT.address)
  // Undefined skips the check and leaves `isPending` false, as for other tokens, zero or an amount
  // already over the balance.
  const { isPending } = useFeeCheck({
    amount: paysItsFee && !isWhole && !isZero && !isError ? amount : undefined,
    check: async checked => {
      const { gasFee, isError: hasFailed } = await getGasFees(prepareFungibleClause(checked, token, address))
      if (hasFailed) return 'failed'
      // Compared in base units: with 6 decimals, 1.5 becomes 1500000 before the fee is added.
      const cost = BigNutils(checked).addTrailingZeros(token.decimals).plus(gasFee)
      return cost.isBiggerThan(money.balance) ? 'short' : 'passed'
    },
    onShort: () => triggerNotification({ level: 'Error' }),
    // Clearing the text also lets the same amount, typed again, start a new check.
    onFailed: () => {
      showErrorToast({ text1: LL.ERROR(), text2: LL.ERROR_FEES_CALCULATION() })
      clear()
    },
  })

  return {
    shownText: shownInput,
    isFiat,
    /** In token units. */
    amount,
    isError,
    isPending,
    isReady: !isError && !isZero && !isPending,
    balanceText: tokenTotalToHumanFormatted,
    paysItsFee,
    onChange: (typed: string) => {
      const cleaned = removeInvalidCharacters(typed)
      // Input that cleans up to the current text must not reach `set`, which would switch "Max"
      // off and make the rounded text count.
      if (cleaned === text) return
      // A fiat text stays uncut here; tokenAmount cuts it after the conversion.
      const next = { text: isFiat ? cleaned : cutDigits(cleaned, token.decimals), isFiat, isWhole: false }
      set(next)
      // Tests `next`, because `isError` still describes the text before this change.
      if (isOverBalance(tokenAmount(next, money), money)) void triggerNotification({ level: 'Error' })
    },
    onMax: () => set({ text: maxText(isFiat, money), isFiat, isWhole: true }),
    // The text is emptied, since the same digits would mean another amount in the other unit.
    onToggle: () => set({ text: '', isFiat: !isFiat, isWhole: false }),
  }
}
