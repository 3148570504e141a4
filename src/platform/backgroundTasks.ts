import { BackgroundTaskResult, registerTaskAsync, unregisterTaskAsync } from 'expo-background-task'
import { defineTask, isTaskRegisteredAsync } from 'expo-task-manager'

/** Replaces an earlier task of that name. A task that throws reports a failed run. */
export function defineBackgroundTask(name: string, run: () => void | Promise<void>): void {
  defineTask(name, async () => {
    try {
      await run()
      return BackgroundTaskResult.Success
    } catch {
      return BackgroundTaskResult.Failed
    }
  })
}

export function isBackgroundTaskRegistered(name: string): Promise<boolean> {
  return isTaskRegisteredAsync(name)
}

/** The system picks the moments, at least this far apart; the registration survives termination and reboot. */
export function registerBackgroundTask(name: string, minimumIntervalSeconds: number): Promise<void> {
  return registerTaskAsync(name, { minimumInterval: Math.ceil(minimumIntervalSeconds / 60) })
}

export function unregisterBackgroundTask(name: string): Promise<void> {
  return unregisterTaskAsync(name)
}
