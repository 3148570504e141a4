/*
 * Tells the user that the report was accepted and offers one button, which calls onClose. Panning
 * down is switched off so that the sheet isn't swiped away past that button, on which the caller
 * relies to leave the screen.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { DefaultBottomSheet } from '@/components/Sheets/DefaultBottomSheet'
import { NoticeButton } from '@/components/Sheets/NoticeButton'
import { useI18nContext } from '@/i18n'

/**
 * The button does nothing but call onClose, so the caller has to close the sheet in it.
 */
type Props = { onClose: () => void; ref?: Ref<BottomSheetModal> }

export function NFTReportSuccessBottomsheet({ onClose, ref }: Props) {
  const { LL } = useI18nContext()
  return (
    <DefaultBottomSheet
      ref={ref}
      testId="NFT_Report_Success_Bottomsheet"
      icon="icon-check-circle"
      title={LL.NFT_COLLECTION_REPORTED()}
      description={LL.NFT_COLLECTION_REPORTED_MSG()}
      enablePanDownToClose={false}
      mainButton={
        <NoticeButton
          variant="outline"
          title={LL.COMMON_BTN_OK()}
          action={onClose}
          testID="NFT_Report_Success_Button"
        />
      }
    />
  )
}
