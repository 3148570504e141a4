/*
 * Checks both ways a load can fail: one retried until it succeeds, the other passed on as the very
 * same error.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { loadUntilThere } from './loadUntilThere'

afterEach(() => vi.useRealTimers())

it('asks again for a part that could not be fetched, and tells of one that fails in itself', async () => {
  vi.useFakeTimers()
  const unfetched = Object.assign(new Error('Loading module /wallet.js failed.'), {
    name: 'AsyncRequireError',
  })
  const load = vi.fn().mockRejectedValueOnce(unfetched).mockResolvedValueOnce('wallet')
  const loading = loadUntilThere(load)
  // Runs the retry delay of 2000 ms on fake timers, so the second call follows without real
  // waiting.
  await vi.runAllTimersAsync()
  expect(await loading).toBe('wallet')

  const broken = new TypeError('undefined is not a function')
  await expect(loadUntilThere(() => Promise.reject(broken))).rejects.toBe(broken)
})
