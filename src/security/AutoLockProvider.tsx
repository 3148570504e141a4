/*
 * Ties the application to the phone's app state and background tasks while it is mounted, and
 * draws its children unchanged. One effect feeds app states to an Absence, which raises and lowers
 * the loader; the other registers a background task that runs triggerAutoLock. That function comes
 * from the security context, so the component must sit below its provider.
 */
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
import { AUTO_LOCK_TASK } from './autoLock'

async function unregisterTask() {
  if (await isBackgroundTaskRegistered(AUTO_LOCK_TASK.name))
    await unregisterBackgroundTask(AUTO_LOCK_TASK.name)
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
    // The state at mount is passed in as well, so that a mount in the background need not wait for
    // the next change to count.
    absence.onAppState(getAppState())
    return unsubscribe
  }, [setIsAppLoading])

  useEffect(() => {
    const logFailure = (cause: unknown) => logError(ERROR_EVENTS.SECURITY, cause)
    defineBackgroundTask(AUTO_LOCK_TASK.name, triggerAutoLock)
    const registering = unregisterTask()
      .then(() => registerBackgroundTask(AUTO_LOCK_TASK.name, AUTO_LOCK_TASK.intervalSeconds))
      .catch(logFailure)
    return () => {
      // Failures of `registering` are caught already, so the removal follows it either way.
      // Removing sooner could let a registration still under way put the task back.
      registering.then(unregisterTask).catch(logFailure)
    }
  }, [triggerAutoLock])

  return children
}
