export type TaskQueue = <T>(task: () => Promise<T>) => Promise<T>

/** Runs tasks one after another, in the order they came; a failure concerns its own caller only. */
export function createTaskQueue(): TaskQueue {
  let last: Promise<unknown> = Promise.resolve()
  return task => {
    const next = last.then(task, task)
    last = next.catch(() => {})
    return next
  }
}
