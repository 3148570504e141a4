/*
 * Shows the summary of an NFT transfer and sends it from the selected account. The route's params
 * become a clause, useTransactionScreen turns that into a transaction with its fees and identity
 * check, and the cards, the prompt and the confirm button all work on that one object.
 * usePaymentEnd supplies what happens once the transaction has ended.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useMemo } from 'react'
import { ConfirmTransactionButton } from '@/components/Fees/ConfirmTransactionButton'
import { TransactionFees } from '@/components/Fees/TransactionFees'
import { Layout } from '@/components/Layout/Layout'
import { NFTTransferCard } from '@/components/NFT/NFTTransferCard'
import { BackupDevicesAlert } from '@/components/Notices/BackupDevicesAlert'
import { IdentityPrompt } from '@/components/Security/IdentityPrompt'
import { AddContactBottomSheet } from '@/components/Transfer/AddContactBottomSheet'
import { TransferCard } from '@/components/Transfer/TransferCard'
import { useTransferAddContact } from '@/components/Transfer/useTransferAddContact'
import { Routes } from '@/constants/routes'
import { usePaymentEnd } from '@/dapps/usePaymentEnd'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { useTransactionScreen } from '@/transactions/useTransactionScreen'
import { AnalyticsEvent } from '@/types'
import { prepareNonFungibleClause } from '@/utils/TransactionUtils/transferClauses'
import { useResetNFTStack } from './hooks/useResetNFTStack'
import type { NftRouteParams } from './routeParams'

/**
 * Describes the sending for analytics. It never changes, so it stays outside the component.
 */
const SENT = {
  medium: AnalyticsEvent.SEND,
  subject: AnalyticsEvent.NFT,
  context: AnalyticsEvent.SEND,
} as const

/** Last step of sending an NFT. */
export function SendNFTRecapScreen() {
  // The NFT is known here only by its contract and token id, which is all that the transfer and
  // the card need.
  const { contractAddress, tokenId, receiverAddress } =
    useRoute<RouteProp<NftRouteParams, typeof Routes.SEND_NFT_RECAP>>().params
  const { LL } = useI18nContext()
  // The sender is whichever account is selected now, not a param. Switching the account changes
  // the clause as well.
  const { address: sender } = useAppSelector(selectSelectedAccount)
  useResetNFTStack()

  // The same clauses are kept until the sender, the receiver or the token changes, so a render for
  // another reason doesn't look like a new transaction.
  const clauses = useMemo(
    // Not of the record in the store: that comes and goes with whatever the indexer lists.
    () => prepareNonFungibleClause(sender, receiverAddress, { address: contractAddress, tokenId }),
    [sender, receiverAddress, contractAddress, tokenId],
  )
  // Used twice below, so the transaction and its end agree on the event and on the route to return
  // to.
  const payment = { event: SENT, initialRoute: Routes.NFTS }
  // The order of the spreads counts: where usePaymentEnd returns a field of the same name, its
  // value wins over the one from payment.
  const transaction = useTransactionScreen({
    clauses,
    record: { kind: 'nft' },
    ...payment,
    ...usePaymentEnd(payment),
  })
  // TransferCard takes a list, and an NFT has one receiver. The list is kept, so the card gets the
  // same one on each render.
  const recipients = useMemo(() => [receiverAddress], [receiverAddress])
  // One object serves both ends: the card asks through it for a contact to be added, and
  // AddContactBottomSheet below works on the same state.
  const contact = useTransferAddContact()
  return (
    <Layout
      safeAreaTestID="Send_NFT_Recap_Screen"
      title={LL.RECAP()}
      body={
        <BaseView gap={24}>
          <BackupDevicesAlert />
          <TransferCard
            fromAddress={sender}
            toAddresses={recipients}
            onAddContactPress={contact.onAddContactPress}
          />
          <NFTTransferCard collectionAddress={contractAddress} tokenId={tokenId} />
          <TransactionFees transaction={transaction} />
          <IdentityPrompt check={transaction} />
          <AddContactBottomSheet contact={contact} />
        </BaseView>
      }
      footer={<ConfirmTransactionButton transaction={transaction} />}
    />
  )
}
