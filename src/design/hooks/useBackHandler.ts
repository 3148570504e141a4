import { useEffect, useMemo } from 'react'
import { BackHandlerEvent } from '@/types'
import { listenToBackButton } from './backButton'
import { holdOne } from './holdOne'

type Options = {
  /** The caller adds the listener itself (an open sheet); else a blocking one lives as long as the caller. */
  onDemand?: boolean
}

export function useBackHandler(event: BackHandlerEvent, { onDemand = false }: Options = {}) {
  const held = useMemo(
    () => holdOne(() => listenToBackButton(() => event === BackHandlerEvent.BLOCK)),
    [event],
  )
  useEffect(() => {
    if (!onDemand && event === BackHandlerEvent.BLOCK) held.start()
    return held.stop
  }, [onDemand, event, held])

  return { addBackHandlerListener: held.start, removeBackHandlerListener: held.stop }
}
