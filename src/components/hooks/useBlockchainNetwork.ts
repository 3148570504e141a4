/*
 * Reads the selected network from the store and derives `isMainnet` from its type.
 */
import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { NETWORK_TYPE } from '@/types'

export function useBlockchainNetwork() {
  const network = useAppSelector(selectSelectedNetwork)
  return { network, isMainnet: network.type === NETWORK_TYPE.MAIN }
}
