import { useMemo } from 'react'
import { useAppSelector } from '@/store/hooks'
import { selectAccounts } from '@/store/selectors/accountSelectors'
import { useFeatureFlags } from '../featureFlags/FeatureFlagsProvider'
import { getClaimableUsernames } from './getClaimableUsernames'
import { usePrefetchAllQns } from './usePrefetchAllQns'

/** The user's accounts that can still claim a username, from the names that are loaded. */
export function useClaimableUsernames() {
  const { subdomainClaimFeature } = useFeatureFlags()
  const accounts = useAppSelector(selectAccounts)
  const { data } = usePrefetchAllQns()
  const unclaimedAddresses = useMemo(
    () => (subdomainClaimFeature.enabled ? getClaimableUsernames(data, accounts) : []),
    [subdomainClaimFeature.enabled, data, accounts],
  )
  return { unclaimedAddresses }
}
