/*
 * Fetches the feature flags and hands them to the component tree through a context. Defaults apply
 * until the service answers, so readers get a complete set from the first render on.
 */
import { useQuery } from '@tanstack/react-query'
import { createContext, type ReactNode, useContext } from 'react'
import { completeFeatureFlags, defaultFeatureFlags, type FeatureFlags } from './FeatureFlags'
import { featureFlagsQueryKey, getFeatureFlags } from './getFeatureFlags'

/**
 * Undefined marks a missing provider, which lets the hook below throw instead of quietly serving
 * defaults.
 */
const FeatureFlagsContext = createContext<FeatureFlags | undefined>(undefined)

/** While the service has never answered. */
const RETRY_MS = 60_000

export function FeatureFlagsProvider({ children }: { children: ReactNode }) {
  const { data = defaultFeatureFlags } = useQuery({
    queryKey: featureFlagsQueryKey,
    queryFn: getFeatureFlags,
    staleTime: 0,
    placeholderData: defaultFeatureFlags,
    // `state.data` is the cached answer and leaves out the placeholder, so polling goes on until
    // the first real answer and then ends.
    refetchInterval: ({ state }) => (state.data ? false : RETRY_MS),
    // A record restored from the device may come from an earlier version with fewer flags.
    select: completeFeatureFlags,
  })
  return <FeatureFlagsContext.Provider value={data}>{children}</FeatureFlagsContext.Provider>
}

export function useFeatureFlags(): FeatureFlags {
  const flags = useContext(FeatureFlagsContext)
  if (!flags) throw new Error('useFeatureFlags Context must be used within a FeatureFlagsProvider')
  return flags
}
