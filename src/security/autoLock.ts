/** An iPhone locks the wallet when the user has been away for longer. */
export const AUTO_LOCK_AFTER_MS = 300_000

/** For an absence that nobody comes back from: the system runs this task when it sees fit, not more often. */
export const AUTO_LOCK_TASK = { name: 'AUTO_LOCK_TASK', intervalSeconds: 600 }
