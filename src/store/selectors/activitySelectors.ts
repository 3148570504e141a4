/*
 * Narrows the stored activities step by step: all of them, then those of the selected account on
 * the selected network, then its transactions, then the pending ones. Each step takes the selector
 * before it as its input, so a changed filter carries through to the later ones.
 * `createListSelector` keeps a list's identity while its items stay the same, which spares the
 * later steps a new run.
 */
import { createSelector } from '@reduxjs/toolkit'
import { ActivityStatus } from '@/types'
import { ActivityUtils } from '@/utils/ActivityUtils'
import { AddressUtils } from '@/utils/AddressUtils'
import type { RootState } from '../types'
import { selectSelectedAccount } from './accountSelectors'
import { createListSelector } from './createListSelector'
import { selectSelectedNetwork } from './networkSelectors'

export const selectActivitiesState = (state: RootState) => state.activities

export const selectAllActivities = (state: RootState) => state.activities.activities

/** What the selected account did on the selected network. */
export const selectAllActivitiesByAccountAddressAndNetwork = createListSelector(
  [
    selectAllActivities,
    (state: RootState) => selectSelectedAccount(state).address,
    (state: RootState) => selectSelectedNetwork(state).genesis.id,
  ],
  (activities, address, genesisId) =>
    activities.filter(
      activity => activity.genesisId === genesisId && AddressUtils.compareAddresses(activity.from, address),
    ),
)

/**
 * Searches the activities of all accounts and networks, not just the selected ones. The id is
 * lowercased in the input selector, so `0xAB` and `0xab` share one cached result; it may be the
 * activity's own id or its transaction id.
 */
export const selectActivity = createSelector(
  [selectAllActivities, (_state: RootState, id: string | undefined) => id?.toLowerCase()],
  (activities, id) =>
    // Records of early versions can lack an id.
    id
      ? activities.find(activity => activity.id?.toLowerCase() === id || activity.txId?.toLowerCase() === id)
      : undefined,
)

export const selectCurrentTransactionActivities = createListSelector(
  [selectAllActivitiesByAccountAddressAndNetwork],
  activities => activities.filter(ActivityUtils.isTransactionActivity),
)

/** Sent, but not yet settled by a receipt. */
export const selectActivitiesWithoutFinality = createListSelector(
  [selectCurrentTransactionActivities],
  activities => activities.filter(({ status }) => status === ActivityStatus.PENDING),
)
