/*
 * Runs one request until it succeeds. The returned function ends the retries, but not a request
 * that is already running.
 */
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'

const FIRST_PAUSE = 2000
const LONGEST_PAUSE = 60_000

/** Asks again after each failure, with growing pauses. Gives what ends it. */
export function askUntilAnswered(ask: () => Promise<unknown>): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined
  let isWanted = true
  const attempt = async (pause: number) => {
    try {
      await ask()
    } catch (cause) {
      warn(ERROR_EVENTS.TOKENS, 'Balances not refreshed', cause)
      // A stop during `ask` finds no timer to clear, hence the check. Pauses: 2, 4, 8, 16, 32,
      // then 60 seconds.
      if (isWanted) timer = setTimeout(attempt, pause, Math.min(pause * 2, LONGEST_PAUSE))
    }
  }
  void attempt(FIRST_PAUSE)
  return () => {
    isWanted = false
    clearTimeout(timer)
  }
}
