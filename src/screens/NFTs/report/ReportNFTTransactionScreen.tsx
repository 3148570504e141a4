/*
 * Shows which collection is to be reported and the fees, and sends the clauses from the route once
 * the user confirms. useTransactionScreen handles the sending, the fees and the identity prompt,
 * and usePaymentEnd provides what happens at the end. An accepted report opens the success sheet,
 * whose button goes back; a report sent but not yet accepted goes back at once, and so does a
 * failure.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { useState } from 'react'
import { TransactionFees } from '@/components/Fees/TransactionFees'
import { Layout } from '@/components/Layout/Layout'
import { IdentityPrompt } from '@/components/Security/IdentityPrompt'
import { Routes } from '@/constants/routes'
import { usePaymentEnd } from '@/dapps/usePaymentEnd'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppSelector } from '@/store/hooks'
import { selectHeldCollection } from '@/store/selectors/nftSelectors'
import { useTransactionScreen } from '@/transactions/useTransactionScreen'
import { AnalyticsEvent } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { useResetNFTStack } from '../hooks/useResetNFTStack'
import type { NftRouteParams } from '../routeParams'
import { NFTReportSuccessBottomsheet } from './NFTReportSuccessBottomsheet'

/** Sends the report to the chain. */
export function ReportNFTTransactionScreen() {
  const { nftAddress, transactionClauses } =
    useRoute<RouteProp<NftRouteParams, typeof Routes.REPORT_NFT_TRANSACTION_SCREEN>>().params
  const { LL, toUpper } = useI18nContext()
  const { colors } = useTheme()
  const navigation = useNavigation()
  const track = useAnalyticTracking()
  const { ref, onOpen, onClose } = useBottomSheetModal()
  // Keeps the confirm button disabled once the report is accepted, so it can't be sent a second
  // time from behind the sheet.
  const [isReported, setIsReported] = useState(false)
  // Undefined when the store doesn't hold the collection. The row below uses ||, so an empty name
  // is shown as unknown too.
  const name = useAppSelector(state => selectHeldCollection(state, nftAddress))?.name
  // Called for its effect alone, the returned function isn't needed: a switch of account or chain
  // leaves the screen, whose clauses were built for the network selected before.
  useResetNFTStack()

  // Given to both hooks below, so that they work with the same initial route.
  const payment = { initialRoute: Routes.NFTS }
  // The event is tracked before isAccepted is looked at, so it also counts reports that were sent
  // but not yet accepted.
  const end = usePaymentEnd(payment, {
    onSent: (_transaction, _id, isAccepted) => {
      track(AnalyticsEvent.NFT_COLLECTION_REPORTED, { nftAddress })
      // Nobody knows yet whether the report came through.
      if (!isAccepted) {
        // The success sheet is skipped, as it would say more than is known at this point.
        navigation.goBack()
        return
      }
      // Set along with opening the sheet, since the footer button stays mounted while the sheet is
      // up.
      setIsReported(true)
      onOpen()
    },
  })
  const transaction = useTransactionScreen({
    clauses: transactionClauses,
    record: { kind: 'report', collectionAddress: nftAddress },
    ...payment,
    ...end,
    // Stands after the spread of end, so it takes the place of a handler of the same name from
    // there. Moved above it, it could be overridden.
    onTransactionFailure: () => navigation.goBack(),
  })
  const submit = () => {
    // Tracked at the press, before anything is sent, so it also counts confirmations that end in a
    // failure.
    track(AnalyticsEvent.NFT_COLLECTION_REPORT_CONFIRMED, { nftAddress })
    void transaction.onSubmit()
  }
  return (
    <Layout
      safeAreaTestID="Report_NFT_Screen"
      title={LL.NFT_REPORT_COLLECTION_CONFIRM()}
      body={
        <BaseView gap={24}>
          <BaseView bg={colors.card} borderRadius={12} p={16} gap={12}>
            <BaseText typographyFont="subSubTitleSemiBold" role="heading">
              {LL.NFT_REPORT_COLLECTION()}
            </BaseText>
            <BaseView gap={4}>
              <BaseText typographyFont="captionRegular">{LL.COLLECTION_NAME()}</BaseText>
              <BaseText typographyFont="bodySemiBold">{name || LL.UNKNOWN_COLLECTION()}</BaseText>
            </BaseView>
            <BaseView gap={4}>
              <BaseText typographyFont="captionRegular">{LL.CONTRACT_ADDRESS()}</BaseText>
              <BaseText typographyFont="bodySemiBold">
                {AddressUtils.humanAddress(nftAddress, 10, 10)}
              </BaseText>
            </BaseView>
          </BaseView>
          <TransactionFees transaction={transaction} />
          <IdentityPrompt check={transaction} />
          <NFTReportSuccessBottomsheet
            ref={ref}
            onClose={() => {
              // The sheet belongs to this screen, so it is closed before going back takes the
              // screen away.
              onClose()
              navigation.goBack()
            }}
          />
        </BaseView>
      }
      footer={
        <BaseButton
          testID="confirm-report-button"
          w={100}
          haptics="Medium"
          title={toUpper(LL.COMMON_BTN_CONFIRM())}
          disabled={transaction.isDisabledButtonState || isReported}
          action={submit}
        />
      }
    />
  )
}
