import { useState } from 'react'
import { removeInvalidCharacters } from './removeInvalidCharacters'

/** The text of an amount field. Set only what `removeInvalidCharacters` has cleaned. */
export function useAmountInput(initial = '') {
  const [input, setInput] = useState(initial)
  return {
    input,
    setInput,
    /** A text that is no amount leaves the field as it was. */
    removeInvalidCharacters: (text: string) => removeInvalidCharacters(text) ?? input,
  }
}
