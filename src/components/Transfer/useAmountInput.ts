import { useState } from 'react'
import { removeInvalidCharacters } from './removeInvalidCharacters'

/** The text of an amount field. Set only what `removeInvalidCharacters` has cleaned. */
export function useAmountInput(initial = '') {
  const [input, setInput] = useState(initial)
  return { input, setInput, removeInvalidCharacters }
}
