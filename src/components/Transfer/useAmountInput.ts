import { useState } from 'react'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { decimalSign } from '@/utils/numberFormat'
import { removeInvalidCharacters } from './removeInvalidCharacters'

/** The text of an amount field. Set only what `removeInvalidCharacters` has cleaned. */
export function useAmountInput(initial = '') {
  const [input, setInput] = useState(initial)
  const { formatLocale } = useFormatFiat()
  const sign = decimalSign(formatLocale)
  const shownInput = input.replace('.', sign)
  return {
    /** A plain decimal. */
    input,
    /** The same as the field shows it, in the chosen format. */
    shownInput,
    setInput,
    /** A text that is no amount leaves the field as it was. */
    removeInvalidCharacters: (text: string) =>
      removeInvalidCharacters(text, { before: shownInput, sign }) ?? input,
  }
}
