import type { ReactElement } from 'react'
import { type GestureResponderEvent, Keyboard, TouchableWithoutFeedback } from 'react-native'

type Props = { children: ReactElement }

/** Here a tap inside a field arrives as well, which native fields keep to themselves. */
function dismissOutsideFields({ target }: GestureResponderEvent) {
  const touched: unknown = target
  if (touched instanceof Element && touched.closest('input, textarea')) return
  Keyboard.dismiss()
}

export function DismissKeyboardView({ children }: Props) {
  return (
    <TouchableWithoutFeedback accessible={false} onPress={dismissOutsideFields}>
      {children}
    </TouchableWithoutFeedback>
  )
}
