/*
 * Wraps one child so that a tap which nothing inside it takes closes the keyboard.
 */
import type { ReactElement } from 'react'
import { Keyboard, TouchableWithoutFeedback } from 'react-native'

type Props = { children: ReactElement }

export function DismissKeyboardView({ children }: Props) {
  return (
    <TouchableWithoutFeedback accessible={false} onPress={Keyboard.dismiss}>
      {children}
    </TouchableWithoutFeedback>
  )
}
