import { useCallback, useEffect, useRef } from 'react'
import { BackHandlerEvent } from '@/types'
import { listenToBackButton } from './backButton'

type Options = {
  /** The caller adds the listener itself (an open sheet); else a blocking one lives as long as the caller. */
  onDemand?: boolean
}

export function useBackHandler(event: BackHandlerEvent, { onDemand = false }: Options = {}) {
  const remove = useRef<(() => void) | undefined>(undefined)

  const removeBackHandlerListener = useCallback(() => {
    remove.current?.()
    remove.current = undefined
  }, [])

  const addBackHandlerListener = useCallback(() => {
    removeBackHandlerListener()
    remove.current = listenToBackButton(() => event === BackHandlerEvent.BLOCK)
  }, [event, removeBackHandlerListener])

  useEffect(() => {
    if (!onDemand && event === BackHandlerEvent.BLOCK) addBackHandlerListener()
    return removeBackHandlerListener
  }, [onDemand, event, addBackHandlerListener, removeBackHandlerListener])

  return { addBackHandlerListener, removeBackHandlerListener }
}
