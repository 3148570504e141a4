import { useCallback, useEffect, useMemo, useState } from 'react'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import { type EstimateGasResult, GasUtils, type PartialClause } from './GasUtils'

const RETRY_AFTER = 5000

interface Options {
  /** Keep the same list while the clauses are the same: each new one is estimated. */
  clauses: readonly PartialClause[]
  /** A gas limit given from outside. */
  providedGas?: number
  /** Whoever pays the fee, when that isn't the selected account. */
  providedGasPayer?: string
  /** For callers that only use `calculateGasFees`. */
  disabled?: boolean
}

/**
 * The current gas estimate. A failed one leaves the last in place, and is made again after a while. So is that of
 * clauses that revert: what they lack may still come, and then they need more gas.
 */
export function useTransactionGas({ clauses, providedGas, providedGasPayer, disabled = false }: Options) {
  const { address } = useAppSelector(selectSelectedAccount)
  const { currentUrl } = useAppSelector(selectSelectedNetwork)
  const calculateGasFees = useCallback(
    (toEstimate: readonly PartialClause[]) =>
      GasUtils.estimateGas(currentUrl, toEstimate, providedGas ?? 0, address, providedGasPayer ?? address),
    [currentUrl, providedGas, address, providedGasPayer],
  )

  const request = useMemo(() => ({ calculateGasFees, clauses }), [calculateGasFees, clauses])
  const [attempt, setAttempt] = useState(0)
  const [answer, setAnswer] = useState<{ request: typeof request; gas?: EstimateGasResult }>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: after a while the same is asked again
  useEffect(() => {
    if (disabled) return undefined
    let isCurrent = true
    let timer: ReturnType<typeof setTimeout> | undefined
    const tryLater = () => {
      timer = setTimeout(() => setAttempt(count => count + 1), RETRY_AFTER)
    }
    request.calculateGasFees(request.clauses).then(
      gas => {
        if (!isCurrent) return
        setAnswer({ request, gas })
        if (gas.reverted) tryLater()
      },
      cause => {
        error(ERROR_EVENTS.SEND, cause)
        if (!isCurrent) return
        setAnswer(last => ({ request, gas: last?.gas }))
        tryLater()
      },
    )
    return () => {
      isCurrent = false
      clearTimeout(timer)
    }
  }, [request, attempt, disabled])

  // Without any estimate there is no fee to show: unknown is not free.
  const isKnown = answer?.gas !== undefined && answer.request === request
  const hasFailed = answer !== undefined && answer.gas === undefined
  return { gas: answer?.gas, loadingGas: !isKnown, hasFailed, calculateGasFees }
}
