/*
 * Shows what lies over a page: three sheets, a modal, a spinner and four toasts, each opened by a
 * button. A sheet is steered through its ref: the button presents it and, where there is a footer,
 * the button in it dismisses it. The modal and the spinner are drawn from an `isOpen` flag
 * instead. The toasts are plain calls that leave no state here.
 */
import { useState } from 'react'
import { BaseActivityIndicator } from '@/design/components/BaseActivityIndicator'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseBottomSheetTextInput } from '@/design/components/BaseBottomSheetTextInput'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseModal } from '@/design/components/BaseModal'
import { BaseRadioGroup } from '@/design/components/BaseRadioGroup'
import { BaseText } from '@/design/components/BaseText'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useDisclosure } from '@/design/hooks/useDisclosure'
import { showErrorToast, showInfoToast, showSuccessToast, showWarningToast } from '@/platform/toast'
import { Section } from './Section'

/**
 * The ids are what `speed` holds, so its first value, 'fast', has to be one of them for a row to
 * be selected at the start.
 */
const speeds = [
  { id: 'slow', label: 'Regular' },
  { id: 'fast', label: 'Fast' },
]

export function SheetSection() {
  // Each sheet needs a handle of its own. Two sheets on one ref would leave it pointing at just
  // one of them, and the other could not be opened.
  const fitting = useBottomSheetModal()
  const tall = useBottomSheetModal()
  const blurred = useBottomSheetModal()
  // The flag goes back to false in two ways, by the Close button inside the modal and by the
  // modal's own `onClose`.
  const modal = useDisclosure()
  const spinner = useDisclosure()
  // Changes as soon as a row is pressed. Apply only closes the sheet, so a choice stays even when
  // the sheet is dismissed in another way.
  const [speed, setSpeed] = useState('fast')
  // Held by the section and not by the sheet, so the text typed is still there when the sheet
  // opens again.
  const [name, setName] = useState('')
  // The spinner has no button that closes it, so the press that shows it also sets the timer that
  // takes it away.
  const spin = () => {
    spinner.onOpen()
    // `onClose` stays the same function from drawing to drawing and sets a fixed value, so the one
    // taken at the press still works two seconds later.
    setTimeout(spinner.onClose, 2000)
  }
  // The sheets are part of the tree from the start and wait for their orders. `onOpen` reaches a
  // sheet through its ref and does nothing while that is null.
  return (
    <Section title="Sheets">
      <BaseButton testID="gallery-open-fitting" title="Sheet that fits its content" action={fitting.onOpen} />
      <BaseButton testID="gallery-open-tall" title="Sheet of half the screen" action={tall.onOpen} />
      <BaseButton testID="gallery-open-blurred" title="Sheet over a blur" action={blurred.onOpen} />
      <BaseButton testID="gallery-open-modal" title="Full-screen modal" action={modal.onOpen} />
      <BaseButton testID="gallery-open-spinner" title="Spinner" action={spin} />
      <BaseButton
        testID="gallery-toast-success"
        variant="outline"
        title="Success toast"
        action={() =>
          showSuccessToast({ text1: 'You sent 12 QSK', textLink: 'See details', onPress: () => undefined })
        }
      />
      <BaseButton
        testID="gallery-toast-error"
        variant="outline"
        title="Error toast"
        action={() =>
          showErrorToast({ text1: 'Sending failed.', text2: 'The network did not answer in time.' })
        }
      />
      <BaseButton
        testID="gallery-toast-warning"
        variant="outline"
        title="Warning toast"
        action={() => showWarningToast({ text1: 'This code holds no address' })}
      />
      <BaseButton
        testID="gallery-toast-info"
        variant="outline"
        title="Info toast"
        action={() => showInfoToast({ text1: 'Your wallet is up to date' })}
      />

      <BaseBottomSheet
        ref={fitting.ref}
        dynamicHeight
        title="Choose a speed"
        contentStyle={{ gap: 16 }}
        footer={<BaseButton w={100} title="Apply" testID="gallery-close-fitting" action={fitting.onClose} />}
      >
        <BaseText>A faster transaction costs more.</BaseText>
        <BaseRadioGroup isBottomSheet buttons={speeds} selectedId={speed} action={({ id }) => setSpeed(id)} />
      </BaseBottomSheet>
      <BaseBottomSheet
        ref={tall.ref}
        snapPoints={['50%']}
        title="Rename"
        contentStyle={{ gap: 16 }}
        footer={<BaseButton w={100} title="Save" action={tall.onClose} />}
      >
        <BaseBottomSheetTextInput label="Name" value={name} setValue={setName} testID="gallery-sheet-name" />
      </BaseBottomSheet>
      <BaseBottomSheet ref={blurred.ref} blurBackdrop dynamicHeight title="Over a blur">
        <BaseText>Tap outside to close.</BaseText>
      </BaseBottomSheet>
      <BaseModal isOpen={modal.isOpen} onClose={modal.onClose}>
        <BaseText typographyFont="title">A modal</BaseText>
        <BaseButton title="Close" testID="gallery-close-modal" action={modal.onClose} />
      </BaseModal>
      <BaseActivityIndicator isVisible={spinner.isOpen} text="One moment" />
    </Section>
  )
}
