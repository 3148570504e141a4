import { createTaskQueue, type TaskQueue } from '@/security/taskQueue'

const queues = new Map<string, TaskQueue>()

/**
 * Saves and deletions of one wallet's backup, each after the end of the one before, whichever screen began it:
 * two at once would mix the salt of one backup with the phrase of another. What nobody waits for any more by
 * the time of its turn is not begun.
 */
export function changeInTurn<T>(
  rootAddress: string,
  waiting: AbortSignal,
  change: () => Promise<T>,
): Promise<T> {
  const key = rootAddress.toLowerCase()
  const queue = queues.get(key) ?? createTaskQueue()
  queues.set(key, queue)
  return queue(async () => {
    if (waiting.aborted) throw new Error('Nobody waits for this change any more')
    return change()
  })
}
