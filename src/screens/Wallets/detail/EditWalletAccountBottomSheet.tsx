/*
 * Asks for a new wallet or account name in a bottom sheet. The draft stays here until it is
 * confirmed and then goes to the caller as typed, untrimmed.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { type Ref, useState } from 'react'
import { SheetButtons } from '@/components/Sheets/SheetButtons'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseBottomSheetTextInput } from '@/design/components/BaseBottomSheetTextInput'
import { useI18nContext } from '@/i18n'

type Props = {
  type: 'wallet' | 'account'
  /** The name to start from. */
  accountAlias: string
  /** Gets an empty text when the field is empty. */
  onConfirm: (name: string) => void
  onCancel: () => void
  ref?: Ref<BottomSheetModal>
}

export function EditWalletAccountBottomSheet({ type, accountAlias, onConfirm, onCancel, ref }: Props) {
  const { LL } = useI18nContext()
  const [name, setName] = useState(accountAlias)
  const [shownAlias, setShownAlias] = useState(accountAlias)
  // `useState` takes its argument on the first render only, so a new alias has to replace the
  // draft here: going from "Main" to "Savings" resets the field before the old text is painted.
  // Storing the alias as shown ends the repeat; without it the render would loop.
  if (shownAlias !== accountAlias) {
    setShownAlias(accountAlias)
    setName(accountAlias)
  }
  const title = `Edit ${type} name`
  return (
    <BaseBottomSheet
      ref={ref}
      dynamicHeight
      blurBackdrop
      title={title}
      contentStyle={{ gap: 24 }}
      // What was typed and given up must not be saved by the next visit.
      onDismiss={() => setName(accountAlias)}
    >
      <BaseBottomSheetTextInput testID="rename-input" aria-label={title} value={name} setValue={setName} />
      <SheetButtons
        confirmTitle={LL.COMMON_BTN_SAVE()}
        cancelTitle={LL.COMMON_BTN_CANCEL()}
        onConfirm={() => onConfirm(name)}
        onCancel={onCancel}
      />
    </BaseBottomSheet>
  )
}
