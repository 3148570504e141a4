import { type RefObject, useLayoutEffect, useRef } from 'react'

/** What was drawn last, for functions that outlive their drawing. */
export function useLatest<T>(value: T): Readonly<RefObject<T>> {
  const latest = useRef(value)
  useLayoutEffect(() => {
    latest.current = value
  })
  return latest
}
