/*
 * Lays out a request in a bottom sheet: a heading, the content, and a row with a cancel and a
 * confirm button. The caller owns the request and the ref, and decides what the buttons do; this
 * frame neither answers a request nor closes itself. Only the content sits inside
 * `RequestBoundary`, so the heading and the buttons are rendered outside it.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { ReactNode, Ref } from 'react'
import { RequestBoundary } from '@/components/DApps/RequestBoundary'
import type { DAppRequest } from '@/dapps/DAppRequest'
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
  /**
   * Called by the cancel button alone. Closing the sheet in another way reaches the caller through
   * `onDismiss`.
   */
  onCancel: () => void
  onDismiss: () => void
  /** The sheet has come to rest. */
  onArrived?: () => void
  /**
   * Affects the confirm button only; cancelling stays possible, also while `isConfirmLoading` is
   * set.
   */
  isConfirmDisabled?: boolean
  isConfirmLoading?: boolean
  headerRight?: ReactNode
  /** The content scrolls by itself: the sheet is as high as it can be, and its buttons stay below. */
  isLong?: boolean
  /**
   * Undefined while nothing is waiting. It is handed to the boundary and not read here.
   */
  request?: DAppRequest
  /**
   * Also the stem for the buttons: `ConnectBottomSheet` gives `ConnectBottomSheet_cancel` and
   * `ConnectBottomSheet_confirm`.
   */
  testID: string
  children: ReactNode
  ref: Ref<BottomSheetModal>
}

/**
 * Used for long content only, where the height can't follow the content because that content
 * scrolls. Kept outside the component so that the sheet gets the same array on each render.
 */
const TALL = ['85%']

/** The frame of the requests that a sheet shows. */
export function RequestSheet({
  title,
  confirmTitle,
  onConfirm,
  onCancel,
  onDismiss,
  onArrived,
  isConfirmDisabled,
  isConfirmLoading,
  headerRight,
  isLong = false,
  request,
  testID,
  children,
  ref,
}: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  return (
    <BaseBottomSheet
      ref={ref}
      dynamicHeight={!isLong}
      snapPoints={isLong ? TALL : undefined}
      onDismiss={onDismiss}
      onChange={index => {
        // The sheet reports -1 when it has closed, and 0 or more when it rests at a snap point.
        // `onArrived` can run more than once, as it follows every such change.
        if (index >= 0) onArrived?.()
      }}
    >
      <BaseView gap={16} flex={isLong ? 1 : undefined} testID={testID}>
        <BaseView flexDirection="row" gap={12}>
          <BaseIcon name="icon-apps" size={20} color={colors.text} />
          <BaseText typographyFont="subTitleSemiBold" role="heading" flexGrow={1} flexShrink={1}>
            {title}
          </BaseText>
          {headerRight}
        </BaseView>
        <RequestBoundary request={request}>{children}</RequestBoundary>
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
