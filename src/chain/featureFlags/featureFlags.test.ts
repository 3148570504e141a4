/*
 * Checks that flags are completed over the defaults on both ways out, the fetch and the cache
 * read. It runs against a local network, whose settings and faults shape what the service answers.
 */
import { afterAll, expect, it, vi } from 'vitest'
import { queryClient } from '../queryClient'
import { completeFeatureFlags, defaultFeatureFlags } from './FeatureFlags'
import { featureFlagsQueryKey, getCachedFeatureFlags, getFeatureFlags } from './getFeatureFlags'

/**
 * Hoisting runs this before the static imports, so the app is connected before its modules load.
 */
const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
afterAll(() => localnet.stop())

it('fetches flags, completed over the defaults whatever the service leaves out', async () => {
  localnet.settings.patchFlags({ discoveryFeature: { showIronwellBanner: true }, forks: null })
  const flags = await getFeatureFlags()
  expect(flags.discoveryFeature).toEqual({
    ...defaultFeatureFlags.discoveryFeature,
    showIronwellBanner: true,
  })
  expect(flags.forks).toEqual(defaultFeatureFlags.forks)
  // The address is no web address and gives way to the default, while `enabled` beside it is still
  // taken: each field is judged alone.
  expect(completeFeatureFlags({ marketsProxyFeature: { enabled: false, url: 'javascript:x' } })).toEqual({
    ...defaultFeatureFlags,
    marketsProxyFeature: { ...defaultFeatureFlags.marketsProxyFeature, enabled: false },
  })
})

it('fails on an answer that is no record, and never shows an incomplete one from the cache', async () => {
  // An array is valid JSON, so it is the check for a record that must refuse it.
  localnet.faults.add({ match: 'feature-flags', body: '[]', status: 200 })
  await expect(getFeatureFlags()).rejects.toMatchObject({ name: 'HttpError', kind: 'malformed' })
  expect(getCachedFeatureFlags()).toBeUndefined()
  // Stands for an incomplete record in the cache, which must be completed when read.
  queryClient.setQueryData(featureFlagsQueryKey, { pushNotificationFeature: { enabled: true } })
  expect(getCachedFeatureFlags()).toEqual({
    ...defaultFeatureFlags,
    pushNotificationFeature: { enabled: true },
  })
})
