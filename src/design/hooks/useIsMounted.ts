import { type RefObject, useEffect, useRef } from 'react'

/** For work that outlasts its screen: whether anybody still waits for what comes of it. */
export function useIsMounted(): Readonly<RefObject<boolean>> {
  const isMounted = useRef(false)
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
    }
  }, [])
  return isMounted
}
