import { type ReactNode, useRef } from 'react'
import {
  SIGN_AND_REJECT_HEIGHT,
  SignAndReject,
  type SignAndRejectRef,
} from '@/components/Footers/SignAndReject'
import { BackButtonHeader } from '@/components/Headers/BackButtonHeader'
import { BaseSafeArea } from '@/design/components/BaseSafeArea'
import { BaseScrollView } from '@/design/components/BaseScrollView'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'

type Props = {
  title: string
  description: string
  confirmTitle?: string
  onConfirm: () => void
  onReject: () => void
  isConfirmDisabled?: boolean
  isConfirmLoading?: boolean
  testID: string
  children: ReactNode
}

/** The frame of every full-screen request. It closes when the request has been answered. */
export function RequestPage({
  title,
  description,
  confirmTitle,
  onConfirm,
  onReject,
  isConfirmDisabled,
  isConfirmLoading,
  testID,
  children,
}: Props) {
  const { LL } = useI18nContext()
  const footer = useRef<SignAndRejectRef>(null)
  return (
    <BaseSafeArea grow={1} testID={testID}>
      <BackButtonHeader
        title={LL.CONNECTED_APP_REQUEST()}
        action={onReject}
        hasBottomSpacer={false}
        mx={16}
      />
      <BaseScrollView
        scrollEventThrottle={16}
        onScroll={event => footer.current?.onScroll(event)}
        contentContainerStyle={{ padding: 16, paddingBottom: SIGN_AND_REJECT_HEIGHT }}
      >
        <BaseView gap={24}>
          <BaseView gap={8}>
            <BaseText typographyFont="subTitleSemiBold" role="heading">
              {title}
            </BaseText>
            <BaseText typographyFont="body">{description}</BaseText>
          </BaseView>
          {children}
        </BaseView>
      </BaseScrollView>
      <SignAndReject
        ref={footer}
        onConfirmTitle={confirmTitle ?? LL.COMMON_BTN_SIGN()}
        onRejectTitle={LL.COMMON_BTN_REJECT()}
        onConfirm={onConfirm}
        onReject={onReject}
        confirmButtonDisabled={isConfirmDisabled}
        isConfirmLoading={isConfirmLoading}
      />
    </BaseSafeArea>
  )
}
