import { useEffect, useRef } from 'react'

/** The value given at the previous drawing; nothing at the first. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const held = useRef<Value>(undefined)
  useEffect(() => {
    held.current = value
  })
  return held.current
}
