import { FlashList } from '@shopify/flash-list'
import { type ReactElement, type ReactNode, useRef } from 'react'
import {
  SIGN_AND_REJECT_COVER,
  SIGN_AND_REJECT_HEIGHT,
  SignAndReject,
  type SignAndRejectRef,
} from '@/components/Footers/SignAndReject'
import { BackButtonHeader } from '@/components/Headers/BackButtonHeader'
import { BaseSafeArea } from '@/design/components/BaseSafeArea'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { useReadFirst } from './useReadFirst'

type Props<Row> = {
  title: string
  description: string
  /** Who asks and who signs: stays in sight. */
  parties?: ReactNode
  /** What is signed, in as many entries as it takes: only those on view are drawn. */
  asked: readonly Row[]
  renderAsked: (row: Row, index: number) => ReactElement | null
  confirmTitle?: string
  onConfirm: () => void
  onReject: () => void
  isConfirmDisabled?: boolean
  /** The button is disabled for a reason that `children` begin or end with: pressing it leads there. */
  reasonAt?: 'start' | 'end'
  isConfirmLoading?: boolean
  testID: string
  children?: ReactNode
}

/** The frame of every full-screen request. It closes when the request has been answered. */
export function RequestPage<Row>({
  title,
  description,
  parties,
  asked,
  renderAsked,
  confirmTitle,
  onConfirm,
  onReject,
  isConfirmDisabled = false,
  reasonAt,
  isConfirmLoading,
  testID,
  children,
}: Props<Row>) {
  const { LL } = useI18nContext()
  const footer = useRef<SignAndRejectRef>(null)
  const { list, onScroll, onContentSizeChange, isLeading, confirm, showRest, showEnd } = useReadFirst<Row>({
    asked,
    covered: SIGN_AND_REJECT_COVER,
  })
  return (
    <BaseSafeArea grow={1} testID={testID}>
      <BackButtonHeader
        title={LL.CONNECTED_APP_REQUEST()}
        action={onReject}
        hasBottomSpacer={false}
        mx={16}
      />
      {parties}
      <BaseView flex={1}>
        <FlashList
          ref={list}
          testID="request-scroll"
          data={asked}
          renderItem={({ item, index }) => renderAsked(item, index)}
          scrollEventThrottle={16}
          onContentSizeChange={onContentSizeChange}
          onScroll={event => {
            onScroll(event.nativeEvent.contentOffset.y)
            footer.current?.onScroll(event)
            // Not moved since: the buttons hide from people who read on, not from those whom they led here.
            if (isLeading()) footer.current?.onScroll(event)
          }}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: SIGN_AND_REJECT_HEIGHT }}
          ListHeaderComponent={
            <BaseText typographyFont="subTitleSemiBold" role="heading" py={12}>
              {title}
            </BaseText>
          }
          ListFooterComponent={
            <BaseView gap={24} pt={24}>
              {children}
              <BaseText typographyFont="body">{description}</BaseText>
            </BaseView>
          }
        />
      </BaseView>
      <SignAndReject
        ref={footer}
        onConfirmTitle={confirmTitle ?? LL.COMMON_BTN_SIGN()}
        onRejectTitle={LL.COMMON_BTN_REJECT()}
        onConfirm={() => confirm(onConfirm)}
        onReject={onReject}
        confirmButtonDisabled={isConfirmDisabled || reasonAt !== undefined}
        onConfirmDisabled={reasonAt && { start: showRest, end: showEnd }[reasonAt]}
        isConfirmLoading={isConfirmLoading}
      />
    </BaseSafeArea>
  )
}
