/*
 * Shows one activity in full: time, status, summary, details, and a button to the explorer. The
 * route brings the record as it was when pressed, and the store may hold a newer one under the
 * same id. The live record feeds the transaction lookup and the details, while the title, time and
 * summary keep to the one from the route. Two sheets, for adding a token and a contact, are
 * mounted beside the layout and opened from the summary.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useState } from 'react'
import { hasIndexer } from '@/chain/indexer'
import { FadeoutButton } from '@/components/Footers/FadeoutButton'
import { Layout } from '@/components/Layout/Layout'
import { NFTTransferCard } from '@/components/NFT/NFTTransferCard'
import { AddCustomTokenBottomSheet } from '@/components/Tokens/AddCustomTokenBottomSheet'
import { TransactionStatusBox } from '@/components/Tokens/TransactionStatusBox'
import { AddContactBottomSheet } from '@/components/Transfer/AddContactBottomSheet'
import { useTransferAddContact } from '@/components/Transfer/useTransferAddContact'
import type { Routes } from '@/constants/routes'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { getTimeZone } from '@/platform/deviceInfo'
import { useAppSelector } from '@/store/hooks'
import { selectActivity } from '@/store/selectors/activitySelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { ActivityType, ERROR_EVENTS } from '@/types'
import { DateUtils } from '@/utils/DateUtils'
import { openInExplorer } from '@/utils/openInExplorer'
import { getActivityModalTitle } from '../activityTitle'
import type { ActivityRouteParams } from '../routeParams'
import { ActivityDetails } from './ActivityDetails'
import { ActivitySummary } from './ActivitySummary'
import { useTransaction } from './useTransaction'

export function ActivityDetailsScreen() {
  const { params } = useRoute<RouteProp<ActivityRouteParams, typeof Routes.ACTIVITY_DETAILS>>()
  // `isSwap` may be left out by the caller and then counts as false.
  const { activity: shown, token, isSwap = false } = params
  const { LL, toUpper, locale } = useI18nContext()
  const network = useAppSelector(selectSelectedNetwork)
  // A record of the wallet goes on changing: a pending transfer is settled while it is looked at.
  const activity = useAppSelector(state => selectActivity(state, shown.id)) ?? shown
  // Works on the live record, so a change in the store reaches the status and the rows. As long as
  // there is no `transaction`, its `paid` and `clauses` are passed on as undefined, and the
  // details show no clauses.
  const { transaction, status, isLoading } = useTransaction(activity)
  // One object holds the contact sheet's state: the summary receives its press handler, and the
  // sheet receives the whole.
  const contact = useTransferAddContact()
  // Renamed because the token sheet's ref and handlers stand beside those of the contact sheet.
  const { ref: tokenSheet, onOpen: openTokenSheet, onClose: closeTokenSheet } = useBottomSheetModal()
  // Empty until a token is chosen in the summary. The sheet is mounted all the time, so the
  // address has to reach it through state.
  const [tokenToAdd, setTokenToAdd] = useState('')
  // Passed to the summary, which calls it with the address of the token to add. The address is set
  // along with opening, so the sheet shows the token just pressed and not the one before.
  const addToken = (address: string) => {
    setTokenToAdd(address)
    openTokenSheet()
  }

  // The explorer button needs both a transaction id and a network with an indexer. A signed
  // certificate without an id, or a custom chain without an indexer, gets no footer.
  const { txId } = shown
  return (
    <>
      <Layout
        title={getActivityModalTitle(shown, LL)}
        noStaticBottomPadding
        body={
          <BaseView gap={16} testID="ActivityDetailsScreen">
            <BaseText typographyFont="bodyMedium">
              {DateUtils.formatDateTime(
                shown.timestamp ?? 0,
                locale,
                getTimeZone() ?? DateUtils.DEFAULT_TIMEZONE,
              )}
            </BaseText>
            {status ? <TransactionStatusBox status={status} /> : null}
            <ActivitySummary
              activity={shown}
              isSwap={isSwap}
              onAddContactPress={contact.onAddContactPress}
              onAddCustomToken={addToken}
            />
            {shown.type === ActivityType.TRANSFER_NFT && shown.contractAddress && shown.tokenId ? (
              <NFTTransferCard collectionAddress={shown.contractAddress} tokenId={shown.tokenId} />
            ) : null}
            <BaseText typographyFont="subSubTitle" role="heading">
              {LL.DETAILS()}
            </BaseText>
            <ActivityDetails
              activity={activity}
              token={token}
              status={status}
              paid={transaction?.paid}
              clauses={transaction?.clauses}
              isLoading={isLoading}
            />
            <BaseSpacer height={88} />
          </BaseView>
        }
        footer={
          txId && hasIndexer(network) ? (
            <FadeoutButton
              title={toUpper(LL.VIEW_ON_EXPLORER())}
              action={() => openInExplorer(network, txId, ERROR_EVENTS.ACTIVITIES)}
              // The frame has its own margins, above the tab bar and at the sides.
              bottom={0}
              mx={4}
              testID="view-on-explorer"
            />
          ) : null
        }
      />
      <AddCustomTokenBottomSheet ref={tokenSheet} tokenAddress={tokenToAdd} onClose={closeTokenSheet} />
      <AddContactBottomSheet contact={contact} />
    </>
  )
}
