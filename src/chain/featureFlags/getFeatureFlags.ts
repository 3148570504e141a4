import { z } from 'zod'
import { FEATURE_FLAGS_URL } from '@/constants/settings'
import { requestJson } from '../http'
import { queryClient } from '../queryClient'
import { completeFeatureFlags, type FeatureFlags } from './FeatureFlags'

export const featureFlagsQueryKey = ['Feature', 'Flags']

const TIMEOUT = 10_000

export async function getFeatureFlags({ signal }: { signal?: AbortSignal } = {}): Promise<FeatureFlags> {
  const record = z.record(z.string(), z.unknown())
  return completeFeatureFlags(await requestJson(FEATURE_FLAGS_URL, record, { signal, timeout: TIMEOUT }))
}

/** For code outside the component tree. Nothing while no flags have been fetched; never fetches. */
export function getCachedFeatureFlags(): FeatureFlags | undefined {
  const cached = queryClient.getQueryData(featureFlagsQueryKey)
  return cached === undefined ? undefined : completeFeatureFlags(cached)
}
