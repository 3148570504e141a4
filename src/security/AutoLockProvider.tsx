import { type ReactNode, useEffect } from 'react'
import { getAppState, subscribeToAppState } from '@/platform/appState'
import {
  defineBackgroundTask,
  isBackgroundTaskRegistered,
  registerBackgroundTask,
  unregisterBackgroundTask,
} from '@/platform/backgroundTasks'
import { ERROR_EVENTS } from '@/types'
import { error as logError } from '@/utils/logger'
import { useApplicationSecurity } from './ApplicationSecurityContext'
import { AutoLock } from './AutoLock'

const TASK_NAME = 'AUTO_LOCK_TASK'
const TASK_INTERVAL_SECONDS = 600

async function unregisterTask() {
  if (await isBackgroundTaskRegistered(TASK_NAME)) await unregisterBackgroundTask(TASK_NAME)
}

/**
 * Locks a wallet that was left in the background, for iOS. `setIsAppLoading` raises and lowers the loader
 * overlay; it must keep its identity.
 */
export function AutoLockProvider({
  children,
  setIsAppLoading,
}: {
  children: ReactNode
  setIsAppLoading: (isLoading: boolean) => void
}) {
  const { lockApplication, triggerAutoLock } = useApplicationSecurity()

  useEffect(() => {
    const autoLock = new AutoLock({ now: Date.now, lock: lockApplication, cover: setIsAppLoading })
    const unsubscribe = subscribeToAppState(autoLock.onAppState)
    autoLock.onAppState(getAppState())
    return unsubscribe
  }, [lockApplication, setIsAppLoading])

  useEffect(() => {
    const logFailure = (cause: unknown) => logError(ERROR_EVENTS.SECURITY, cause)
    defineBackgroundTask(TASK_NAME, triggerAutoLock)
    const registering = unregisterTask()
      .then(() => registerBackgroundTask(TASK_NAME, TASK_INTERVAL_SECONDS))
      .catch(logFailure)
    return () => {
      registering.then(unregisterTask).catch(logFailure)
    }
  }, [triggerAutoLock])

  return children
}
