/*
 * Draws the common body of the Bluetooth and location sheets: a title, a message and one button.
 * It holds no state and doesn't close on a press, so the caller opens and closes it through `ref`.
 * Panning down is turned off, which leaves the way out to the caller's logic.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'

type Props = {
  title: string
  message: string
  button: string
  onPress: () => void
  /**
   * Also names the button: `LocationStatusBottomSheet` gives `LocationStatusBottomSheet-button`.
   */
  testID: string
  onDismiss?: () => void
  ref: Ref<BottomSheetModal>
}

/** Something of the phone stands in the way: says what, and leads to the place where it is mended. */
export function FacilitySheet({ title, message, button, onPress, testID, onDismiss, ref }: Props) {
  return (
    <BaseBottomSheet ref={ref} onDismiss={onDismiss} dynamicHeight enablePanDownToClose={false}>
      <BaseView gap={16} testID={testID}>
        <BaseText typographyFont="subTitleBold" role="heading">
          {title}
        </BaseText>
        <BaseText typographyFont="body" my={8}>
          {message}
        </BaseText>
        <BaseButton testID={`${testID}-button`} w={100} my={10} title={button} action={onPress} />
      </BaseView>
    </BaseBottomSheet>
  )
}
