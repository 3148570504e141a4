import { useRef, useState } from 'react'
import { triggerNotification } from '@/design/HapticsService'
import { hideToast, showErrorToast } from '@/platform/toast'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'

/** Runs one check of a node at a time. It goes on when the user leaves, so its failure shows anywhere. */
export function useNodeSubmission(label: string) {
  const [isLoading, setIsLoading] = useState(false)
  const isRunning = useRef(false)

  /** Resolves to whether the node was accepted. */
  const submit = async (work: () => Promise<unknown>): Promise<boolean> => {
    if (isRunning.current) return false
    isRunning.current = true
    hideToast()
    setIsLoading(true)
    try {
      await work()
      void triggerNotification({ level: 'Success' })
      return true
    } catch (reason) {
      warn(ERROR_EVENTS.SETTINGS, label, reason)
      showErrorToast({ text1: String(reason) })
      return false
    } finally {
      isRunning.current = false
      setIsLoading(false)
    }
  }
  return { isLoading, submit }
}
