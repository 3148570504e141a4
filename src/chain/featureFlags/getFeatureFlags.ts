import { FEATURE_FLAGS_URL } from '@/constants/settings'
import { type AnswerSchema, requestJson } from '../http'
import { queryClient } from '../queryClient'
import { completeFeatureFlags, type FeatureFlags } from './FeatureFlags'

export const featureFlagsQueryKey = ['Feature', 'Flags']

const TIMEOUT = 10_000

/** Asked for at the start: the schema library would delay the first screen. */
const record: AnswerSchema<object> = {
  safeParse: body =>
    typeof body === 'object' && body !== null && !Array.isArray(body)
      ? { success: true, data: body }
      : { success: false, error: { issues: [{ path: [], message: 'expected a record' }] } },
}

export async function getFeatureFlags({ signal }: { signal?: AbortSignal } = {}): Promise<FeatureFlags> {
  return completeFeatureFlags(await requestJson(FEATURE_FLAGS_URL, record, { signal, timeout: TIMEOUT }))
}

let completed: { from: unknown; flags: FeatureFlags } | undefined

/** For code outside the component tree. Nothing while no flags have been fetched; never fetches. */
export function getCachedFeatureFlags(): FeatureFlags | undefined {
  const cached = queryClient.getQueryData(featureFlagsQueryKey)
  if (cached === undefined) return undefined
  // Each price on the screen asks at every drawing.
  if (completed?.from !== cached) completed = { from: cached, flags: completeFeatureFlags(cached) }
  return completed.flags
}
