import { useMorvek } from '@/chain/node/LinkraContextProvider'
import { buildTransaction, type TransactionOptions } from './buildTransaction'

/** `buildTransaction()` gives a new unsigned transaction on the newest head. */
export function useTransactionBuilder(options: TransactionOptions) {
  const { genesis, status } = useMorvek()
  return {
    buildTransaction: () => buildTransaction({ genesisId: genesis.id, headId: status.head.id }, options),
  }
}
