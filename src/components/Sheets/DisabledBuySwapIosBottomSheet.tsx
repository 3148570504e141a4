/*
 * Tells the user that buying and swapping are blocked, with a single button to acknowledge it.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { useI18nContext } from '@/i18n'
import { DefaultBottomSheet } from './DefaultBottomSheet'
import { NoticeButton } from './NoticeButton'

type Props = { onConfirm: () => void; ref?: Ref<BottomSheetModal> }

/**
 * onConfirm runs from that button only. Dragging the sheet down, which DefaultBottomSheet allows
 * by default, doesn't call it.
 */
export function DisabledBuySwapIosBottomSheet({ onConfirm, ref }: Props) {
  const { LL } = useI18nContext()
  return (
    <DefaultBottomSheet
      ref={ref}
      icon="icon-alert-triangle"
      iconSize={40}
      title={LL.BLOCKED_BUY_SWAP_IOS_TITLE()}
      description={LL.BLOCKED_BUY_SWAP_IOS_SUBTITLE()}
      mainButton={<NoticeButton variant="outline" title={LL.BTN_DISMISS()} action={onConfirm} />}
    />
  )
}
