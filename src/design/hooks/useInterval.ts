import { useEffect, useRef } from 'react'

type Options = { callback: () => void; delay: number; enabled: boolean }

export function useInterval({ callback, delay, enabled }: Options) {
  // A callback made anew at each drawing must not restart the count.
  const latest = useRef(callback)
  useEffect(() => {
    latest.current = callback
  })
  useEffect(() => {
    if (!enabled) return
    const timer = setInterval(() => latest.current(), delay)
    return () => clearInterval(timer)
  }, [delay, enabled])
}
