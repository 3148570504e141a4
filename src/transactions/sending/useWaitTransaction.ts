import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { hasExpired } from './hasExpired'
import { WAIT_TRANSACTION_DEFAULT_INTERVAL, waitTransaction } from './waitTransaction'

interface Options {
  /** Nothing is waited for while it is empty. */
  txId?: string
  /** After it the chain won't take the transaction any more. */
  lastValidBlock?: number
  intervalMs?: number
  timeoutMs?: number
}

/**
 * Waits until the chain has settled the transaction, however long that takes: what is only late may still
 * succeed, and whoever reads "failed" does it again.
 */
export function useWaitTransaction({
  txId = '',
  lastValidBlock = Number.POSITIVE_INFINITY,
  intervalMs = WAIT_TRANSACTION_DEFAULT_INTERVAL,
  timeoutMs,
}: Options) {
  const network = useAppSelector(selectSelectedNetwork)
  const [genesisId] = useState(network.genesis.id)
  const { data: outcome, isError } = useQuery({
    queryKey: ['TransactionReceipt', txId],
    queryFn: async () => {
      const receipt = await waitTransaction(txId, { network, intervalMs, timeoutMs })
      if (receipt) return receipt.reverted ? 'failure' : 'success'
      return (await hasExpired(txId, lastValidBlock, network)) ? 'failure' : 'late'
    },
    // Another chain knows nothing of it.
    enabled: txId !== '' && network.genesis.id === genesisId,
    retry: false,
    staleTime: Number.POSITIVE_INFINITY,
    refetchInterval: ({ state }) =>
      state.data === 'success' || state.data === 'failure' ? false : intervalMs,
  })
  return {
    isSuccess: outcome === 'success',
    /** It was reverted, or has expired. */
    isFailure: outcome === 'failure',
    /** Nothing is known yet, though it takes longer than usual. */
    isLate: outcome === 'late' || (isError && outcome === undefined),
  }
}
