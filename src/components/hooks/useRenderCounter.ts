import { useEffect, useRef } from 'react'
import { ERROR_EVENTS } from '@/types'
import { debug } from '@/utils/logger'

/** For development: put it into a component that seems to be drawn too often. */
export function useRenderCounter(name: string): void {
  const count = useRef(0)
  useEffect(() => {
    debug(ERROR_EVENTS.APP, `${name} has rendered : ${count.current} times.`)
    count.current += 1
  })
}
