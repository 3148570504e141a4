/*
 * Sets Cancel and Apply side by side at equal width and passes each press straight to the caller.
 * It neither closes the sheet nor stores a choice.
 */
import { BaseButton } from '@/design/components/BaseButton'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'

type Props = {
  onCancel: () => void
  onApply: () => void
  /**
   * Blocks Apply alone, so Cancel stays available; when left out, Apply is enabled.
   */
  isApplyDisabled?: boolean
  cancelTestID: string
  applyTestID: string
}

/** The two ways out of a sheet that changes how the fee is paid. */
export function ButtonBar({ onCancel, onApply, isApplyDisabled, cancelTestID, applyTestID }: Props) {
  const { LL } = useI18nContext()
  return (
    <BaseView flexDirection="row" gap={16}>
      <BaseButton
        flex={1}
        variant="outline"
        haptics="Light"
        testID={cancelTestID}
        title={LL.COMMON_BTN_CANCEL()}
        action={onCancel}
      />
      <BaseButton
        flex={1}
        haptics="Light"
        testID={applyTestID}
        title={LL.COMMON_BTN_APPLY()}
        action={onApply}
        disabled={isApplyDisabled}
      />
    </BaseView>
  )
}
