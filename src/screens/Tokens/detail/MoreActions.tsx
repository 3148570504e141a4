/*
 * Draws a row of action buttons that ends in a "More" button, together with the sheet which that
 * button opens. The caller decides which actions go where.
 */
import type { FastAction } from '@/components/FastActions/FastAction'
import { FastActionsBottomSheet } from '@/components/FastActions/FastActionsBottomSheet'
import { BaseIcon } from '@/design/components/BaseIcon'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { ActionsButtonGroup } from './ActionsButtonGroup'

type Props = {
  row: FastAction[]
  /** Those of the sheet, which "More" opens. */
  actions: FastAction[]
}

export function MoreActions({ row, actions }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { ref, onOpen, onClose } = useBottomSheetModal()
  // Shaped like the other actions so that the button group can draw it with them. It is appended
  // after the row and therefore comes last.
  const more = {
    name: LL.COMMON_BTN_MORE(),
    icon: <BaseIcon name="icon-more-vertical" size={20} color={colors.text} />,
    iconOnly: true,
    testID: 'moreOptionsButton',
    action: onOpen,
  }
  return (
    <>
      <ActionsButtonGroup isQsk actions={[...row, more]} />
      <FastActionsBottomSheet ref={ref} actions={actions} closeBottomSheet={onClose} />
    </>
  )
}
