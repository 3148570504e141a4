import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { MOSSBAY_DAO_DAPPS_MAIN_ADDRESS } from '@/constants/ecosystem'
import { useMainnetMorvekClient } from '../node/useMorvekClient'
import { getMossbayDaoDAppMetadata, getMossbayDaoDapps, type MossbayDaoDApp } from './mossbayDapps'

const ONE_HOUR = 3_600_000
const rarelyChanges = { staleTime: ONE_HOUR, gcTime: ONE_HOUR }

const NONE: MossbayDaoDApp[] = []

/** Every app of the DAO, read on the main network whatever network is selected. */
export function useMossbayDaoDapps(enabled = true) {
  const client = useMainnetMorvekClient()
  return useQuery({
    queryKey: ['MossbayDao'],
    queryFn: () => getMossbayDaoDapps(client, MOSSBAY_DAO_DAPPS_MAIN_ADDRESS),
    enabled,
    placeholderData: NONE,
    ...rarelyChanges,
  })
}

/** Only those that take part in allocation voting. */
export function useMossbayDaoActiveDapps(enabled = true) {
  const { data, ...query } = useMossbayDaoDapps(enabled)
  const active = useMemo(() => data?.filter(dapp => dapp.appAvailableForAllocationVoting), [data])
  return {
    ...query,
    data: active,
    /** The empty list stands in for the first answer. */
    isAwaited: query.isPlaceholderData && query.isFetching,
  }
}

export const useMossbayDaoDAppsMetadata = (uri: string, enabled = true) =>
  useQuery({
    queryKey: ['DAPP_METADATA', uri],
    queryFn: () => getMossbayDaoDAppMetadata(uri),
    enabled,
    ...rarelyChanges,
  })
