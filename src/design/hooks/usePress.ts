import { useCallback, useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'
import { runThenHaptics } from '@/design/components/press'
import type { HapticsLevel } from '@/design/HapticsService'
import { rememberPress } from '@/platform/readerFocus'
import { useLatest } from './useLatest'

/** A handler that never ends must not leave its button dead. */
const LONGEST_WORK_MS = 10_000

/** What a button does when it is pressed: while the promise that its handler gave is open, nothing. */
export function usePress(action?: () => unknown, haptics?: HapticsLevel) {
  const latest = useLatest({ action, haptics })
  const busyUntil = useRef(0)
  return useCallback(
    (event?: GestureResponderEvent) => {
      rememberPress(event?.currentTarget)
      if (Date.now() < busyUntil.current) return
      const press = latest.current
      runThenHaptics(press.action && (() => follow(press.action?.())), press.haptics)

      function follow(work: unknown) {
        if (!(work instanceof Promise)) return
        const until = Date.now() + LONGEST_WORK_MS
        busyUntil.current = until
        void work.finally(() => {
          if (busyUntil.current === until) busyUntil.current = 0
        })
      }
    },
    [latest],
  )
}
