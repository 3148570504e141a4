/*
 * A general deletion prompt: the host supplies the wording, a preview of the thing to be deleted
 * and both callbacks. Each button calls its callback and does nothing more, so the host dismisses
 * the sheet through the ref in either case.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { ReactNode, Ref } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'

type Props = {
  title: string
  description: string
  /** Shows what is about to be deleted. */
  deletingElement: ReactNode
  /** The host closes the sheet. */
  onConfirm: () => void
  /**
   * Reached through the cancel button only. No onDismiss is handed to the sheet, so a host that
   * must react to the sheet being dismissed in another way won't learn of it here.
   */
  onClose: () => void
  ref?: Ref<BottomSheetModal>
}

export function DeleteConfirmationBottomSheet(props: Props) {
  // The title and description are shown as they come, so the host translates them; only the two
  // button labels are translated and uppercased here.
  const { title, description, deletingElement, onConfirm, onClose, ref } = props
  const { LL, toUpper } = useI18nContext()
  return (
    <BaseBottomSheet ref={ref} dynamicHeight>
      <BaseText typographyFont="subTitleBold" role="heading">
        {title}
      </BaseText>
      <BaseSpacer height={16} />
      <BaseText typographyFont="body" my={8}>
        {description}
      </BaseText>
      <BaseSpacer height={16} />
      {deletingElement}
      <BaseView w={100} my={16} gap={10}>
        <BaseButton
          testID="delete-confirmation-remove"
          w={100}
          px={20}
          haptics="Medium"
          title={toUpper(LL.COMMON_BTN_REMOVE())}
          action={onConfirm}
        />
        <BaseButton
          testID="delete-confirmation-cancel"
          w={100}
          px={20}
          variant="outline"
          haptics="Medium"
          title={toUpper(LL.COMMON_BTN_CANCEL())}
          action={onClose}
        />
      </BaseView>
      <BaseSpacer height={10} />
    </BaseBottomSheet>
  )
}
