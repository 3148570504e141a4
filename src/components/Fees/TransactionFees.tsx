/*
 * Connects the transaction state to the fee card. It holds no state of its own: it passes values
 * and setters from the transaction to the card, and puts the choice of payer inside it as
 * children, so that this appears below the estimate. When isPayerGone is set, an error line
 * follows.
 */
import { useI18nContext } from '@/i18n'
import type { TransactionScreen } from '@/transactions/useTransactionScreen'
import { AlertInline } from '../Notices/AlertInline'
import { DelegationView } from './DelegationView'
import { GasFeeSpeed } from './GasFeeSpeed'

/**
 * The one source for both parts: the card and the payer view get the same selectedDelegationToken,
 * so a token picked in the card's sheet reaches the payer view as well. Some names change on the
 * way, such as isEnoughGas to isEnoughBalance and resetDelegation to setNoDelegation.
 */
type Props = { transaction: TransactionScreen }

/** What a transaction costs, in which token, and who pays: the same card on every screen that sends one. */
export function TransactionFees({ transaction }: Props) {
  const { LL } = useI18nContext()
  return (
    <GasFeeSpeed
      options={transaction.gasOptions}
      selectedFeeOption={transaction.selectedFeeOption}
      setSelectedFeeOption={transaction.setSelectedFeeOption}
      gasUpdatedAt={transaction.gasUpdatedAt}
      isPelagon={transaction.isPelagon}
      isBaseFeeRampingUp={transaction.isBaseFeeRampingUp}
      speedChangeEnabled={transaction.speedChangeEnabled}
      delegationToken={transaction.selectedDelegationToken}
      setDelegationToken={transaction.setSelectedDelegationToken}
      availableDelegationTokens={transaction.availableTokens}
      isEnoughBalance={transaction.isEnoughGas}
      hasEnoughBalanceOnAny={transaction.hasEnoughBalanceOnAny}
      hasEnoughBalanceOnToken={transaction.hasEnoughBalanceOnToken}
      isFirstTimeLoadingFees={transaction.isFirstTimeLoadingFees}
    >
      <DelegationView
        selectedDelegationOption={transaction.selectedDelegationOption}
        selectedDelegationAccount={transaction.selectedDelegationAccount}
        selectedDelegationUrl={transaction.selectedDelegationUrl}
        setSelectedDelegationAccount={transaction.setSelectedDelegationAccount}
        setSelectedDelegationUrl={transaction.setSelectedDelegationUrl}
        setNoDelegation={transaction.resetDelegation}
        delegationToken={transaction.selectedDelegationToken}
      />
      {transaction.isPayerGone ? (
        <AlertInline status="error" message={LL.SEND_DELEGATION_ACCOUNT_REMOVED()} />
      ) : null}
    </GasFeeSpeed>
  )
}
