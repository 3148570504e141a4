/*
 * Shows how far a PIN entry has come as a row of dots, with at most one message under it. Only the
 * length of `pin` reaches the screen and the accessibility label, never the digits: with 2 of 6
 * typed, positions 0 and 1 are filled and the label reads "2 / 6".
 */
import { StyleSheet, View } from 'react-native'
import { AlertInline } from '@/components/Notices/AlertInline'
import { BaseView } from '@/design/components/BaseView'
import { useThemedStyles } from '@/design/theme/useThemedStyles'
import { useI18nContext } from '@/i18n'
import { choosePinMessage, type PinError } from './pinMessage'

interface Props {
  pin: string[]
  digitNumber: number
  /** The user is asked to type the PIN a second time. */
  isPINRetype?: boolean
  isPinError: PinError
}

export function PasswordPins({ pin, digitNumber, isPINRetype, isPinError }: Props) {
  const { LL } = useI18nContext()
  const { styles } = useThemedStyles(({ colors }) =>
    StyleSheet.create({
      dot: { width: 8, height: 8, borderRadius: 4, marginHorizontal: 8, backgroundColor: colors.pinEmpty },
      filled: { backgroundColor: colors.pinFilled },
    }),
  )
  // Undefined when there is nothing to say. A request to retype hides an error that is still set,
  // so the owner needn't clear one to show the other.
  const message = choosePinMessage(isPinError, isPINRetype)
  return (
    // The message line keeps its place, so that dots and pad never move.
    <BaseView alignItems="center" justifyContent="space-between" style={{ height: 48 }}>
      <BaseView
        flexDirection="row"
        testID="PasswordPins"
        role="status"
        aria-label={`${pin.length} / ${digitNumber}`}
      >
        {Array.from({ length: digitNumber }, (_, position) => (
          <View key={position} style={[styles.dot, position < pin.length && styles.filled]} />
        ))}
      </BaseView>
      {message ? <AlertInline message={LL[message.text]()} status={message.status} /> : null}
    </BaseView>
  )
}
