import { useEffect, useMemo, useState } from 'react'
import { useFeatureFlags } from '@/chain/featureFlags/FeatureFlagsProvider'
import { ZEMT } from '@/constants/tokens'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { type Clause, DEVICE_TYPE, GasPriceCoefficient } from '@/types'
import { useDelegation } from './delegation/useDelegation'
import { useGenericDelegationFees } from './delegation/useGenericDelegationFees'
import { useGenericDelegationTokens } from './delegation/useGenericDelegationTokens'
import { mostCharged } from './delegation/validateGenericDelegatorTx'
import { useIsPelagon } from './fees/useIsPelagon'
import { useTransactionFees } from './fees/useTransactionFees'
import { useFeeFailureNotice } from './gas/useFeeFailureNotice'
import { useTransactionGas } from './gas/useTransactionGas'
import type { MaxFees } from './sending/testBalances'
import { useIsEnoughGas } from './sending/useIsEnoughGas'

interface Options {
  clauses: readonly Clause[]
  providedGas?: number
  providedUrl?: string
  autoZEMTFallback: boolean
}

/** A hardware wallet may not understand the dynamic scheme yet. */
function useScheme(): boolean {
  const { isPelagon } = useIsPelagon()
  const { forks } = useFeatureFlags()
  const { device } = useAppSelector(selectSelectedAccount)
  return isPelagon && (device?.type !== DEVICE_TYPE.LEDGER || forks.PELAGON.transactions.ledger)
}

/** Everything that decides what a transaction costs and who pays it. */
export function useTransactionCosts({ clauses, providedGas, providedUrl, autoZEMTFallback }: Options) {
  const signer = useAppSelector(selectSelectedAccount).address
  const [selectedFeeOption, setSelectedFeeOption] = useState<GasPriceCoefficient>(GasPriceCoefficient.MEDIUM)
  const isPelagon = useScheme()

  const delegation = useDelegation({ providedUrl })
  const {
    selectedDelegationToken: token,
    setSelectedDelegationToken,
    clearFeeChoice,
    isDelegated,
  } = delegation
  const isPaidInZemt = token === ZEMT.symbol

  const { gas, loadingGas, hasFailed } = useTransactionGas({
    clauses,
    providedGas,
    providedGasPayer: delegation.gasPayer,
  })
  useFeeFailureNotice(hasFailed)
  const { tokens: availableTokens, isLoading: areTokensLoading } = useGenericDelegationTokens()
  const fees = useTransactionFees({ gas, coefficient: selectedFeeOption, isPelagon })
  const delegatorFees = useGenericDelegationFees({ clauses, signer, token, isPelagon })

  const maxFees = useMemo((): MaxFees => {
    const others = Object.entries(delegatorFees.allOptions ?? {}).map(([symbol, options]) => [
      symbol,
      options && mostCharged(options[selectedFeeOption].maxFee),
    ])
    return { ...Object.fromEntries(others), [ZEMT.symbol]: fees.maxFee }
  }, [delegatorFees.allOptions, selectedFeeOption, fees.maxFee])

  const isZemtFeeLoading = fees.isFirstTimeLoading || loadingGas
  // A fee in ZEMT doesn't wait for the service that takes other tokens.
  const isQuoteMissing = !isPaidInZemt && !delegatorFees.options
  const { hasEnoughBalance, ...balances } = useIsEnoughGas({
    selectedToken: token,
    clauses,
    // The generic delegator pays the gas, but not for nothing.
    isDelegated: isDelegated && isPaidInZemt,
    allFeeOptions: maxFees,
    isLoadingFees: isZemtFeeLoading,
    areQuotesLoading: delegatorFees.isFirstTimeLoading,
  })

  const fallbackToZEMT = () => {
    if (!hasEnoughBalance && !isPaidInZemt) setSelectedDelegationToken(ZEMT.symbol)
  }
  const mustFallBack = autoZEMTFallback && !hasEnoughBalance && !isPaidInZemt
  useEffect(() => {
    if (mustFallBack) setSelectedDelegationToken(ZEMT.symbol)
  }, [mustFallBack, setSelectedDelegationToken])

  // Where the delegator is not there, or gives no tokens, the stored defaults don't count either.
  const isZemtAlone = availableTokens.length === 1 && !areTokensLoading
  useEffect(() => {
    if (isZemtAlone) clearFeeChoice()
  }, [isZemtAlone, clearFeeChoice])

  return {
    delegation,
    gas,
    loadingGas,
    availableTokens,
    fallbackToZEMT,
    hasEnoughBalance,
    ...balances,
    /** The most that the transaction may cost in each token, at the chosen speed. */
    maxFees,
    isPelagon,
    /** No fee can be shown yet. */
    isFirstTimeLoadingFees: isZemtFeeLoading || isQuoteMissing,
    selectedFeeOption,
    setSelectedFeeOption,
    estimatedFee: fees.estimatedFee,
    maxFee: fees.maxFee,
    gasUpdatedAt: fees.dataUpdatedAt,
    isBaseFeeRampingUp: fees.isBaseFeeRampingUp,
    speedChangeEnabled: fees.speedChangeEnabled,
    gasOptions: (!isPaidInZemt && delegatorFees.options) || fees.options,
    /** The newest fees in a token, whichever is chosen. */
    feesIn: (symbol: string) => (symbol === ZEMT.symbol ? fees.options : delegatorFees.allOptions?.[symbol]),
    /** The fee fields of the transaction. */
    feeFields: fees.txOptions[selectedFeeOption],
    /** Of the fee token, when that isn't ZEMT; absent until the quote has loaded. */
    genericDelegatorFee: delegatorFees.options?.[selectedFeeOption].maxFee,
  }
}
