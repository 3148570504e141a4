/*
 * Stacks a confirm button over an outlined cancel button; the wording and both actions come from
 * the caller.
 */
import { BaseButton } from '@/design/components/BaseButton'
import { BaseView } from '@/design/components/BaseView'

type Props = {
  confirmTitle: string
  cancelTitle: string
  onConfirm: () => void
  onCancel: () => void
}

/** The two ways out of a sheet that changes or removes something. */
export function SheetButtons({ confirmTitle, cancelTitle, onConfirm, onCancel }: Props) {
  // Neither press closes the sheet by itself, so each callback has to see to that where it's
  // wanted.
  return (
    <BaseView gap={12}>
      <BaseButton testID="sheet-confirm" w={100} haptics="Light" title={confirmTitle} action={onConfirm} />
      <BaseButton
        testID="sheet-cancel"
        w={100}
        variant="outline"
        haptics="Light"
        title={cancelTitle}
        action={onCancel}
      />
    </BaseView>
  )
}
