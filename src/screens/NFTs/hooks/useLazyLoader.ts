import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { useInterval } from '@/design/hooks/useInterval'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'

const RETRY_INTERVAL = 30_000
const MOST_FAILURES = 11

interface Attempts {
  isLoading: boolean
  failures: number
  /** When the last one began. */
  tick: number
}

/**
 * Completes the records of a list while the screen is looked at. What failed is tried again at the next tick only,
 * however often the list changes meanwhile, and is given up until the screen is opened again.
 */
export function useLazyLoader<Item extends { id: string }>({
  payload,
  loader,
}: {
  payload: readonly Item[]
  loader: (item: Item) => Promise<void>
}): void {
  const attempts = useRef(new Map<string, Attempts>())
  const [tick, setTick] = useState(0)
  const isFocused = useIsFocused()
  useInterval({ callback: () => setTick(count => count + 1), delay: RETRY_INTERVAL, enabled: isFocused })

  useEffect(() => {
    if (!isFocused) return () => {}
    // Whatever is still under way goes on.
    return () => {
      for (const [id, { isLoading }] of attempts.current) if (!isLoading) attempts.current.delete(id)
    }
  }, [isFocused])

  useEffect(() => {
    if (!isFocused) return
    for (const item of payload) {
      const last = attempts.current.get(item.id)
      if (last && (last.isLoading || last.tick === tick || last.failures >= MOST_FAILURES)) continue
      const attempt = { isLoading: true, failures: last?.failures ?? 0, tick }
      attempts.current.set(item.id, attempt)
      loader(item).then(
        () => attempts.current.delete(item.id),
        cause => {
          warn(ERROR_EVENTS.NFT, 'lazyLoadMetadata', cause)
          attempt.isLoading = false
          attempt.failures++
        },
      )
    }
  }, [payload, tick, loader, isFocused])
}
