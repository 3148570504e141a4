import { useMorvek } from '@/chain/node/LinkraContextProvider'
import { useLatest } from '@/design/hooks/useLatest'
import { buildTransaction, type TransactionOptions } from './buildTransaction'

/**
 * `buildTransaction()` gives a new unsigned transaction on the newest head. Everything else stays as it was
 * when the function was given out: it may be called much later, once the user has typed the PIN.
 */
export function useTransactionBuilder(options: TransactionOptions) {
  const drawn = useMorvek()
  const latest = useLatest(drawn)
  return {
    buildTransaction: () => {
      const { genesis } = drawn
      const { status } = latest.current.genesis.id === genesis.id ? latest.current : drawn
      return buildTransaction({ genesisId: genesis.id, headId: status.head.id }, options)
    },
  }
}
