import { useRequestOnView } from '@/dapps/useRequestOnView'
import { useIsConfirming } from '@/transactions/identity/confirming'

/**
 * Whether whatever leads to another screen has to wait: the user confirms a payment, or looks at what a dApp asks.
 * Leaving would close the request, which counts as a refusal.
 */
export function useMustStay(): boolean {
  const isConfirming = useIsConfirming()
  const isAsked = useRequestOnView()?.step !== undefined
  return isConfirming || isAsked
}
