import { useCallback, useEffect, useRef } from 'react'
import { type HideThisToast, showWarningToast } from '@/platform/toast'

/** Warns of what was entered. The notice goes with the next entry, and with the screen. */
export function useEntryNotice(show = showWarningToast) {
  const hide = useRef<HideThisToast>(undefined)
  const withdraw = useCallback(() => hide.current?.(), [])
  useEffect(() => withdraw, [withdraw])
  const warn = useCallback(
    (text1: string) => {
      hide.current = show({ text1 })
    },
    [show],
  )
  return { warn, withdraw }
}
