import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { ReactNode, Ref } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

type Props = {
  title: string
  confirmTitle: string
  onConfirm: () => void
  onCancel: () => void
  onDismiss: () => void
  isConfirmDisabled?: boolean
  isConfirmLoading?: boolean
  headerRight?: ReactNode
  testID: string
  children: ReactNode
  ref: Ref<BottomSheetModal>
}

/** The frame of the requests that a sheet shows. */
export function RequestSheet({
  title,
  confirmTitle,
  onConfirm,
  onCancel,
  onDismiss,
  isConfirmDisabled,
  isConfirmLoading,
  headerRight,
  testID,
  children,
  ref,
}: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  return (
    <BaseBottomSheet ref={ref} dynamicHeight onDismiss={onDismiss}>
      <BaseView gap={24} testID={testID}>
        <BaseView flexDirection="row" gap={12}>
          <BaseIcon name="icon-apps" size={20} color={colors.text} />
          <BaseText typographyFont="subTitleSemiBold" role="heading" flexGrow={1} flexShrink={1}>
            {title}
          </BaseText>
          {headerRight}
        </BaseView>
        {children}
        <BaseView flexDirection="row" gap={16}>
          <BaseButton
            flex={1}
            variant="outline"
            haptics="Light"
            title={LL.COMMON_BTN_CANCEL()}
            action={onCancel}
            testID={`${testID}_cancel`}
          />
          <BaseButton
            flex={1}
            haptics="Light"
            title={confirmTitle}
            action={onConfirm}
            disabled={isConfirmDisabled}
            isLoading={isConfirmLoading}
            testID={`${testID}_confirm`}
          />
        </BaseView>
      </BaseView>
    </BaseBottomSheet>
  )
}
