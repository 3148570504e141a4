import { selectNetworkById } from '@/store/selectors/networkSelectors'
import { setLiveNodeUrl, updateNodeError } from '@/store/slices/networkSlice'
import type { AppThunk } from '@/store/types'
import { ERROR_EVENTS } from '@/types'
import { ConnectionUtils } from '@/utils/ConnectionUtils'
import { warn } from '@/utils/logger'

/** Moves the selected network to the first of its nodes that answers. */
export const handleChangeNode = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const id = getState().networks.selectedNetwork
  for (const url of selectNetworkById(getState(), id)?.urls ?? []) {
    try {
      await ConnectionUtils.verifyWebSocketConnection(url)
    } catch (cause) {
      warn(ERROR_EVENTS.SETTINGS, `Failed to connect to ${url}`, cause)
      continue
    }
    warn(ERROR_EVENTS.SETTINGS, `Changing to URL${url}`)
    dispatch(setLiveNodeUrl({ id, url }))
    return
  }
  // The user may have gone to another network meanwhile, which this says nothing about.
  if (getState().networks.selectedNetwork === id) dispatch(updateNodeError(true))
}
