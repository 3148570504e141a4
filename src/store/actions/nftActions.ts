import type { NETWORK_TYPE } from '@/types'
import { HexUtils } from '@/utils/HexUtils'
import { getBlackListedAddresses } from '../selectors/nftSelectors'
import { reportCollection, toggleBlackListCollection } from '../slices/nftSlice'
import type { AppThunk } from '../types'

/** Once the chain has a report: the collection is marked and hidden, however the report was signed. */
export const hideReportedCollection =
  (collectionAddress: string, accountAddress: string, network: NETWORK_TYPE): AppThunk =>
  (dispatch, getState) => {
    const address = HexUtils.normalize(collectionAddress)
    dispatch(reportCollection({ network, collectionAddress: address, accountAddress }))
    // Of that account and network: the user may have gone to others while the chain was asked.
    if (!getBlackListedAddresses(getState(), network, accountAddress).includes(address)) {
      dispatch(toggleBlackListCollection({ network, collection: { address }, accountAddress }))
    }
  }
