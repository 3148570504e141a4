/*
 * Asks for confirmation before a collection is reported. Confirming tracks the start, closes the
 * sheet and opens the transaction screen with the clause already built, while cancelling only
 * closes the sheet. Nothing is sent to the chain from here.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { StackActions, useNavigation } from '@react-navigation/native'
import type { Ref } from 'react'
import { useBlockchainNetwork } from '@/components/hooks/useBlockchainNetwork'
import { DefaultBottomSheet } from '@/components/Sheets/DefaultBottomSheet'
import { NoticeButton } from '@/components/Sheets/NoticeButton'
import { Routes } from '@/constants/routes'
import { useI18nContext } from '@/i18n'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { AnalyticsEvent } from '@/types'
import type { NftRouteParams } from '../routeParams'
import { reportClause } from './reportClause'

type Props = { nftAddress: string; onClose: () => void; ref?: Ref<BottomSheetModal> }

export function NFTReportCollectionBottomsheet({ nftAddress, onClose, ref }: Props) {
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  const track = useAnalyticTracking()
  // The clause depends on the network, so it is built for the one selected at the time of the
  // press.
  const { isMainnet } = useBlockchainNetwork()
  const goOn = () => {
    track(AnalyticsEvent.NFT_COLLECTION_REPORT_INITIATED, { nftAddress })
    // Closed first, as the last step replaces the current screen.
    onClose()
    // The type ties the params to what the route expects, so a missing or misnamed field shows up
    // at compile time.
    const params: NftRouteParams[typeof Routes.REPORT_NFT_TRANSACTION_SCREEN] = {
      nftAddress,
      transactionClauses: [reportClause(nftAddress, isMainnet)],
    }
    // With replace instead of push, going back from the transaction screen leads to what lay under
    // the current screen and not to this one again.
    navigation.dispatch(StackActions.replace(Routes.REPORT_NFT_TRANSACTION_SCREEN, params))
  }
  return (
    <DefaultBottomSheet
      ref={ref}
      testId="NFT_Report_Collection_Bottomsheet"
      icon="icon-alert-triangle"
      iconSize={40}
      title={LL.NFT_REPORT_COLLECTION()}
      description={LL.NFT_REPORT_COLLECTION_MSG()}
      mainButton={
        <NoticeButton
          haptics="Medium"
          title={LL.NFT_REPORT_COLLECTION_CONFIRM()}
          action={goOn}
          testID="NFT_Report_Collection_Confirm_Button"
        />
      }
      secondaryButton={
        <NoticeButton
          variant="outline"
          haptics="Medium"
          title={LL.COMMON_BTN_CANCEL()}
          action={onClose}
          testID="NFT_Report_Collection_Cancel_Button"
        />
      }
    />
  )
}
