import { DelegationSlice } from '../slices/delegationSlice'
import type { AppThunk } from '../types'

interface NewDelegationUrl {
  url: string
  genesisId: string
  callbackIfAlreadyPresent: () => void
}

/** Apart from the slice, since a reducer must not show the notice that the callback shows. */
export const addDelegationUrl =
  ({ url, genesisId, callbackIfAlreadyPresent }: NewDelegationUrl): AppThunk =>
  (dispatch, getState) => {
    if (getState().delegation[genesisId]?.urls.includes(url)) callbackIfAlreadyPresent()
    else dispatch(DelegationSlice.actions.addDelegationUrl({ url, genesisId }))
  }
