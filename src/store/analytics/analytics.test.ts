/*
 * Checks that events reach the analytics client only after the start and with the user's consent,
 * and that a failing client doesn't disturb the caller.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { AnalyticsEvent } from '@/types'
import { createAppStore } from '../createAppStore'
import { setAnalyticsTrackingEnabled } from '../slices/userPreferencesSlice'
import { AnalyticsUtils } from './AnalyticsUtils'

/**
 * Hoisted because the mock factories below run before the ordinary code of the module.
 */
const client = vi.hoisted(() => ({ start: vi.fn(async () => {}), stop: vi.fn(), track: vi.fn() }))
vi.mock('@/platform/analytics', () => ({ createAnalyticsClient: () => client }))
// Without a token initialize() would return before it creates a client.
vi.mock('@/constants/settings', async importOriginal => ({
  ...(await importOriginal<object>()),
  MIXPANEL_TOKEN: 'token',
}))
beforeEach(() => {
  client.track.mockReset()
})

it('sends events once it is started and while the user allows it, and never fails its caller', () => {
  const { dispatch } = createAppStore()
  const send = () => dispatch(AnalyticsUtils.trackEvent(AnalyticsEvent.ONBOARDING_START, { a: 1 }))
  send()
  expect(client.track).not.toHaveBeenCalled()
  AnalyticsUtils.initialize()
  send()
  expect(client.track.mock.calls).toEqual([['ONBOARDING_START', { a: 1 }]])
  dispatch(setAnalyticsTrackingEnabled(false))
  send()
  expect(client.track).toHaveBeenCalledTimes(1)
  dispatch(setAnalyticsTrackingEnabled(true))
  client.track.mockImplementation(() => {
    throw new Error('refused')
  })
  // There is no expect: an error that escaped from trackEvent would fail the test.
  send()
})
