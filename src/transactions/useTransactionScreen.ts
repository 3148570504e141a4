import { useMemo } from 'react'
import type { PendingRecord } from '@/chain/activities/recordActivities'
import { ZEMT } from '@/constants/tokens'
import { useLatest } from '@/design/hooks/useLatest'
import type { Clause } from '@/types'
import { BigNutils } from '@/utils/BigNutils'
import { isStillEnough } from './fees/isStillEnough'
import type { PartialClause } from './gas/GasUtils'
import type { PaymentEnd } from './sending/PaymentEnd'
import type { Sending } from './sending/sendTransaction'
import type { OnTransactionSent } from './sending/useSendTransaction'
import { useSignTransaction } from './signing/useSignTransaction'
import { useTransactionBuilder } from './signing/useTransactionBuilder'
import { useSubmission } from './useSubmission'
import { useTransactionAnalytics } from './useTransactionAnalytics'
import { useTransactionCosts } from './useTransactionCosts'

/** What the pipeline reads of a dApp's request; the rest is handed on. */
export interface DappTransactionRequest {
  options?: { gas?: number; delegator?: { url?: string }; dependsOn?: string | null }
}

interface Options extends Omit<PaymentEnd, 'dappRequest'> {
  clauses: readonly PartialClause[]
  /** What the history shows of it from the moment before it goes out; its own clauses are added. */
  record?: Omit<PendingRecord, 'ownClauses'>
  /**
   * Awaited before the transaction goes out: what it stores in the state is on the disk by then. Nothing is
   * sent, or recorded, if it gives false.
   */
  onTransactionSigned?: Sending['onTransactionSigned']
  onTransactionSuccess: OnTransactionSent
  /** After the user was told. Not called when only the fee's delegation failed: the screen stays. */
  onTransactionFailure: (cause: unknown) => void
  dappRequest?: DappTransactionRequest
  /** Whether a fee token that the balance can't cover gives way to ZEMT by itself. */
  autoZEMTFallback?: boolean
}

const toHex = (value: PartialClause['value']) => `0x${BigNutils(value).toHex}`

/** Screens may make their list of clauses anew at each drawing: the result changes only with its content. */
function useNormalisedClauses(clauses: readonly PartialClause[]): Clause[] {
  const text = JSON.stringify(
    clauses.map(({ to, value, data = '0x' }) => ({ to, value: toHex(value), data })),
  )
  return useMemo(() => JSON.parse(text), [text])
}

/**
 * Runs a screen that sends a transaction. The screen draws the fee card, the delegation row, the PIN prompt
 * and the confirm button from what this gives.
 */
export function useTransactionScreen({
  clauses: given,
  record,
  onTransactionSigned,
  onTransactionSuccess,
  onTransactionFailure,
  dappRequest,
  event,
  initialRoute,
  autoZEMTFallback = true,
}: Options) {
  const clauses = useNormalisedClauses(given)
  const { gas: providedGas, delegator, dependsOn } = dappRequest?.options ?? {}
  const { delegation, gas, feeFields, genericDelegatorFee, hasEnoughBalance, feesIn, ...costs } =
    useTransactionCosts({
      clauses,
      providedGas,
      providedUrl: delegator?.url,
      autoZEMTFallback,
    })
  const { isDelegated, clearFeeChoice: _, gasPayer: __, ...choice } = delegation

  const { buildTransaction } = useTransactionBuilder({
    clauses,
    gas,
    isDelegated,
    dependsOn: dependsOn ?? undefined,
    ...feeFields,
  })
  const { selectedFeeOption: speed } = costs
  const { selectedDelegationToken: feeToken } = choice
  const newestFees = useLatest(feesIn)
  const pending = record && { ...record, ownClauses: clauses }
  const signing = useSignTransaction({
    isFeeStillEnough: () =>
      isStillEnough(feeToken, costs.gasOptions[speed], newestFees.current(feeToken)?.[speed]),
    record: pending,
    buildTransaction,
    ...choice,
    genericDelegatorFee,
    dappRequest,
    event,
    initialRoute,
  })
  const trackSent = useTransactionAnalytics()
  const { isSubmitting, isBiometricsEmpty, ...submission } = useSubmission({
    ...signing,
    buildTransaction,
    selectedDelegationOption: choice.selectedDelegationOption,
    onDelegationFailure: () => {
      choice.resetDelegation()
      choice.setSelectedDelegationToken(ZEMT.symbol)
    },
    record: pending,
    onTransactionSigned,
    onTransactionSuccess: (...sent) => {
      trackSent({ speed: costs.selectedFeeOption, ...choice })
      return onTransactionSuccess(...sent)
    },
    onTransactionFailure,
  })

  return {
    ...submission,
    ...costs,
    ...choice,
    isDelegated,
    isEnoughGas: hasEnoughBalance,
    /** Tried out on the node, the clauses fail. */
    wouldRevert: !costs.loadingGas && gas?.reverted === true,
    isLoading: isSubmitting || costs.loadingGas || isBiometricsEmpty,
    isDisabledButtonState: !hasEnoughBalance || isSubmitting || !gas?.gas || costs.isFirstTimeLoadingFees,
  }
}

export type TransactionScreen = ReturnType<typeof useTransactionScreen>
