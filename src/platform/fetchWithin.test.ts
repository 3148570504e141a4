/*
 * Checks that fetchWithin settles by its limit or by the caller's signal, even when the request
 * stays silent.
 */
import { expect, test } from 'vitest'
import { FetchTimeout, fetchWithin } from './fetchWithin'

/**
 * Ignores its signal and never settles, so the rejection has to come from fetchWithin itself.
 */
const never = () => new Promise<never>(() => {})

test('a service that falls silent in the middle of its answer is given up in time', async () => {
  let aborted: AbortSignal | undefined
  const request = fetchWithin(20, async signal => {
    aborted = signal
    return never()
  })
  await expect(request).rejects.toBeInstanceOf(FetchTimeout)
  expect(aborted?.aborted).toBe(true)
})

test('whoever asked can end it, before and while it runs', async () => {
  const left = new AbortController()
  const running = fetchWithin(10_000, never, left.signal)
  left.abort()
  await expect(running).rejects.toThrow('Aborted')
  let wasAsked = false
  // The signal is already aborted here, so the exchange must not even begin.
  const late = fetchWithin(10_000, async () => (wasAsked = true), left.signal)
  await expect(late).rejects.toThrow('Aborted')
  expect(wasAsked).toBe(false)
})
