/*
 * Shows a transfer before it is confirmed: the two parties, the amount, the fee and what stands in
 * the way. One transfer object from useSendTransfer feeds the amount, the fee choice, the identity
 * prompt and the confirm button, so a change of fee reaches them together. The screen itself works
 * out only the total cost and where to go when it has to be left.
 */
import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { useMemo } from 'react'
import { ConfirmTransactionButton } from '@/components/Fees/ConfirmTransactionButton'
import { TransactionFees } from '@/components/Fees/TransactionFees'
import { useLeaveOnSwitch } from '@/components/hooks/useLeaveOnSwitch'
import { Layout } from '@/components/Layout/Layout'
import { AlertInline } from '@/components/Notices/AlertInline'
import { BackupDevicesAlert } from '@/components/Notices/BackupDevicesAlert'
import { IdentityPrompt } from '@/components/Security/IdentityPrompt'
import { AddContactBottomSheet } from '@/components/Transfer/AddContactBottomSheet'
import { TransferCard } from '@/components/Transfer/TransferCard'
import { useTransferAddContact } from '@/components/Transfer/useTransferAddContact'
import { Routes } from '@/constants/routes'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { BigNutils } from '@/utils/BigNutils'
import type { SendRouteParams } from '../routeParams'
import { TotalSendAmountView } from './TotalSendAmountView'
import { useSendTransfer } from './useSendTransfer'

/** Last step of a send. */
export function TransactionSummarySendScreen() {
  const navigation = useNavigation()
  const { LL } = useI18nContext()
  const { params } = useRoute<RouteProp<SendRouteParams, typeof Routes.TRANSACTION_SUMMARY_SEND>>()
  const { token, address } = params
  const sender = useAppSelector(selectSelectedAccount)
  const transfer = useSendTransfer(params)
  // With a replacement screen in the params the stack pops to its first screen, otherwise to the
  // home screen.
  useLeaveOnSwitch(() =>
    navigation.dispatch(params.navigation ? StackActions.popToTop() : StackActions.popTo(Routes.HOME)),
  )
  // The amount must come from the transfer, not from the params: it can be lower than what was
  // entered, to leave room for the fee.
  const { amount, maxFee, isEnoughGas, isDelegated, isFirstTimeLoadingFees } = transfer
  // Amount and highest fee in base units: 9.79 with 18 decimals and a fee of 0.21 add up to
  // 10000000000000000000. The sum has a meaning only where both are in the same token;
  // TotalSendAmountView shows it just for an undelegated send of the gas token. It stays undefined
  // during the first loading of the fees, when there is no fee to add.
  const txCostTotal = isFirstTimeLoadingFees
    ? undefined
    : BigNutils(amount).addTrailingZeros(token.decimals).plus(maxFee).toString

  // Keeps the same array from drawing to drawing, so TransferCard doesn't get a new prop each
  // time.
  const toAddresses = useMemo(() => [address], [address])
  const contact = useTransferAddContact()
  return (
    <Layout
      safeAreaTestID="Transaction_Summary_Send_Screen"
      title={LL.SEND_TOKEN_TITLE()}
      showSelectedNetwork
      body={
        <BaseView gap={16}>
          <BackupDevicesAlert />
          <TransferCard
            fromAddress={sender.address}
            toAddresses={toAddresses}
            onAddContactPress={contact.onAddContactPress}
          />
          <TotalSendAmountView {...{ amount, token, txCostTotal, isDelegated, isEnoughGas }} />
          {transfer.isOverBalance ? (
            <AlertInline status="error" message={LL.SEND_INSUFFICIENT_BALANCE()} />
          ) : null}
          <TransactionFees transaction={transfer} />
          <IdentityPrompt check={transfer} />
          <AddContactBottomSheet contact={contact} />
        </BaseView>
      }
      footer={<ConfirmTransactionButton transaction={transfer} />}
    />
  )
}
