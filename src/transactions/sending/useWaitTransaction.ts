import { useQuery } from '@tanstack/react-query'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { waitTransaction } from './waitTransaction'

interface Options {
  /** Nothing is waited for while it is empty. */
  txId?: string
  intervalMs?: number
  timeoutMs?: number
}

/** `receipt` is null when none came in time. */
export function useWaitTransaction({ txId = '', intervalMs, timeoutMs }: Options) {
  const network = useAppSelector(selectSelectedNetwork)
  const { data: receipt, isFetching } = useQuery({
    queryKey: ['TransactionReceipt', txId],
    queryFn: () => waitTransaction(txId, { network, intervalMs, timeoutMs }),
    enabled: txId !== '',
    retry: false,
  })
  return { receipt, isFetching, isSuccess: receipt != null && !receipt.reverted }
}
