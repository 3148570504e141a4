import { BaseButton } from '@/design/components/BaseButton'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'

type Props = {
  confirmTitle: string
  cancelTitle?: string
  onConfirm: () => void
  onCancel: () => void
  /** Both buttons' ids begin with it. */
  testID?: string
}

/** The two ways out of a sheet that changes or removes something. */
export function SheetButtons({ confirmTitle, cancelTitle, onConfirm, onCancel, testID = 'sheet' }: Props) {
  const { LL, toUpper } = useI18nContext()
  return (
    <BaseView gap={12}>
      <BaseButton
        testID={`${testID}-confirm`}
        w={100}
        haptics="Light"
        title={confirmTitle}
        action={onConfirm}
      />
      <BaseButton
        testID={`${testID}-cancel`}
        w={100}
        variant="outline"
        haptics="Light"
        title={cancelTitle ?? toUpper(LL.COMMON_BTN_CANCEL())}
        action={onCancel}
      />
    </BaseView>
  )
}
