/*
 * Echoes the keypad's presses as text.
 */
import { useState } from 'react'
import { BaseText } from '@/design/components/BaseText'
import { Section } from '@/design/gallery/Section'
import { NumPad } from '../Keypad/NumPad'

export function KeypadSection() {
  // A string, so leading zeros stay: 0, 0, 7 gives '007'. Deleting from an empty one leaves it
  // empty.
  const [digits, setDigits] = useState('')
  return (
    <Section title="Keypad">
      <BaseText align="center" testID="keypad-digits">
        {digits || 'No digits'}
      </BaseText>
      <NumPad
        onDigitPress={digit => setDigits(held => held + digit)}
        onDigitDelete={() => setDigits(held => held.slice(0, -1))}
      />
    </Section>
  )
}
