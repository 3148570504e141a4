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
import { Absence } from './Absence'
import { useApplicationSecurity } from './ApplicationSecurityContext'

const TASK_NAME = 'AUTO_LOCK_TASK'
const TASK_INTERVAL_SECONDS = 600

async function unregisterTask() {
  if (await isBackgroundTaskRegistered(TASK_NAME)) await unregisterBackgroundTask(TASK_NAME)
}

/**
 * For iOS: covers an application that is left in the background, and lets the system lock it there.
 * `setIsAppLoading` raises and lowers the loader overlay; it must keep its identity.
 */
export function AutoLockProvider({
  children,
  setIsAppLoading,
}: {
  children: ReactNode
  setIsAppLoading: (isLoading: boolean) => void
}) {
  const { triggerAutoLock } = useApplicationSecurity()

  useEffect(() => {
    const absence = new Absence({
      onLeave: () => setIsAppLoading(true),
      onReturn: () => setIsAppLoading(false),
    })
    const unsubscribe = subscribeToAppState(absence.onAppState)
    absence.onAppState(getAppState())
    return unsubscribe
  }, [setIsAppLoading])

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
