/*
 * Stacks the dots, their message and the number keys, with gaps that depend on the screen height.
 * It keeps no state: key presses go out through the callbacks and show up when the owner passes a
 * new `pin`.
 */
import { NumPad } from '@/components/Keypad/NumPad'
import { padLayout } from '@/components/Keypad/padLayout'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { useScreen } from '@/platform/screen'
import { PasswordPins } from './PasswordPins'
import type { PinError } from './pinMessage'

interface Props {
  /**
   * Six dots are drawn whatever the owner collects, so its digit count has to be 6 too.
   */
  pin: string[]
  isPINRetype?: boolean
  isPinError: PinError
  onDigitPress: (digit: string) => void
  onDigitDelete: () => void
}

/** The dots of a PIN over the keys to type it with. */
export function PinPad({ pin, isPINRetype, isPinError, onDigitPress, onDigitDelete }: Props) {
  const { above, below } = padLayout(useScreen().height)
  return (
    <>
      <BaseSpacer height={above} />
      <PasswordPins pin={pin} digitNumber={6} isPINRetype={isPINRetype} isPinError={isPinError} />
      <BaseSpacer height={below} />
      <NumPad onDigitPress={onDigitPress} onDigitDelete={onDigitDelete} />
    </>
  )
}
