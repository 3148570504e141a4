import { useMemo } from 'react'
import { MorvekClient } from '@/chainkit/client'
import { defaultMainNetwork } from '@/constants/networks'
import { useAppSelector } from '@/store/hooks'
import { selectNetworkById, selectSelectedNetwork } from '@/store/selectors/networkSelectors'

const useClientAt = (url: string) => useMemo(() => MorvekClient.at(url), [url])

/** The SDK client of the selected network: another one only for another node. */
export function useMorvekClient(): MorvekClient {
  return useClientAt(useAppSelector(selectSelectedNetwork).currentUrl)
}

/** The same for the built-in main network, whatever network is selected. */
export function useMainnetMorvekClient(): MorvekClient {
  const network = useAppSelector(state => selectNetworkById(state, defaultMainNetwork.id))
  return useClientAt((network ?? defaultMainNetwork).currentUrl)
}
