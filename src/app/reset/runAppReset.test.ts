/*
 * Runs a reset whose preparations hang, throw and succeed in turn.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { runAppReset } from './runAppReset'

afterEach(() => {
  vi.useRealTimers()
})

it('erases the wallet whatever went wrong before, and tells what did', async () => {
  vi.useFakeTimers()
  const done: string[] = []
  const running = runAppReset({
    preparations: [
      () => new Promise(() => {}),
      () => {
        throw new Error('no cache')
      },
      () => done.push('cache'),
    ],
    resetApplication: async () => {
      done.push('wallet')
    },
    completions: [() => done.push('state')],
  })
  const outcome = expect(running).rejects.toThrow('A step of the reset took too long')
  // Reaches the limit of the hanging step. The expectation is attached before this, so the
  // rejection never goes unhandled.
  await vi.advanceTimersByTimeAsync(5000)
  await outcome
  expect(done).toEqual(['cache', 'wallet', 'state'])
})
