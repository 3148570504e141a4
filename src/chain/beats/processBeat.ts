import { selectSelectedAccount, selectVisibleAccounts } from '@/store/selectors/accountSelectors'
import { selectActivitiesWithoutFinality } from '@/store/selectors/activitySelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { updateBeat } from '@/store/slices/beatSlice'
import { removeNFT } from '@/store/slices/nftSlice'
import type { AppThunk } from '@/store/types'
import { type Activity, ActivityStatus, ActivityType, type Beat } from '@/types'
import { BloomUtils } from '@/utils/BloomUtils'
import { validateAndUpsertActivity } from '../activities/validateAndUpsertActivity'
import { systemClock } from '../clock'
import { hasIndexer } from '../indexer'
import { attempt, type BeatContext, reconcileTransfers, refreshBalances } from './reconcileTransfers'

/** The indexer knows a block a little later than the node. */
const INDEXER_PAUSE = 5000

/** An NFT that was sent must not be offered again while the indexer still lists it. */
function dropSentNft({ type, status, from, contractAddress, tokenId }: Activity): AppThunk {
  return dispatch => {
    if (type !== ActivityType.TRANSFER_NFT || status !== ActivityStatus.SUCCESS) return
    if (contractAddress && tokenId) {
      dispatch(removeNFT({ address: from, collectionAddress: contractAddress, tokenId }))
    }
  }
}

/** Brings the wallet up to date with one new block, and tells the user of a transfer in it. */
export const processBeat =
  (beat: Beat, context: BeatContext): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { getMorvek, isListening, clock = systemClock } = context
    const network = selectSelectedNetwork(getState())
    const visible = selectVisibleAccounts(getState())
    const matched = visible.filter(({ address }) =>
      BloomUtils.testBloomForAddress(beat.bloom, beat.k, address),
    )

    const settled = new Set<string>()
    for (const activity of selectActivitiesWithoutFinality(getState())) {
      await attempt(async () => {
        const result = await dispatch(validateAndUpsertActivity({ activity, morvek: getMorvek() }))
        if (validateAndUpsertActivity.rejected.match(result)) throw new Error(result.error.message)
        if (result.payload.status !== ActivityStatus.PENDING) settled.add(activity.from)
        dispatch(dropSentNft(result.payload))
      })
    }
    const isCurrent = () =>
      isListening() && selectSelectedNetwork(getState()).genesis.id === network.genesis.id
    if (!isCurrent()) return
    dispatch(updateBeat(beat))
    // At once: until then the next payment would be offered money that is spent.
    void dispatch(refreshBalances([...settled], context))
    if (matched.length === 0) return

    if (!hasIndexer(network)) {
      const selected = selectSelectedAccount(getState()).address
      if (matched.some(({ address }) => address === selected)) {
        await dispatch(refreshBalances([selected], context))
      }
      return
    }

    await clock.wait(INDEXER_PAUSE)
    if (isCurrent()) await dispatch(reconcileTransfers(matched, { beat, network, isCurrent }, context))
  }
