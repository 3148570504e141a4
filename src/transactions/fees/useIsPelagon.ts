import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { useMorvekClient } from '@/chain/node/useMorvekClient'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork, selectSelectedNetworkHardfork } from '@/store/selectors/networkSelectors'
import { setHardFork } from '@/store/slices/networkSlice'
import type { AppThunk } from '@/store/types'
import { NetworkHardFork } from '@/types'

const FRESH_FOR = 10_000

/** The fork is recorded for the selected network, which may have changed since the block was read. */
const recordFork =
  (genesisId: string): AppThunk =>
  (dispatch, getState) => {
    if (selectSelectedNetwork(getState()).genesis.id === genesisId)
      dispatch(setHardFork(NetworkHardFork.PELAGON))
  }

/** Whether the selected chain has moved to dynamic fees. */
export function useIsPelagon() {
  const dispatch = useAppDispatch()
  const client = useMorvekClient()
  const genesisId = useAppSelector(selectSelectedNetwork).genesis.id
  const isKnown = useAppSelector(selectSelectedNetworkHardfork) >= NetworkHardFork.PELAGON
  const { data: block, isFetching } = useQuery({
    queryKey: ['LatestBlock', genesisId],
    queryFn: () => client.blocks.getBlockCompressed('best'),
    enabled: !isKnown,
    staleTime: FRESH_FOR,
    gcTime: FRESH_FOR,
    // Until the chain has been asked the older, dearer scheme holds.
    refetchInterval: ({ state }) => (state.data ? false : FRESH_FOR),
  })
  const isSeen = Boolean(block?.baseFeePerGas)
  useEffect(() => {
    if (isSeen && !isKnown) dispatch(recordFork(genesisId))
  }, [isSeen, isKnown, genesisId, dispatch])
  return { isPelagon: isKnown || isSeen, loading: isFetching }
}
