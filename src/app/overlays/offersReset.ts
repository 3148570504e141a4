const THREE_MINUTES = 3 * 60 * 1000

/** A failure soon after a restart: another restart won't help. */
export function offersReset(restartedAt: string | undefined, now: number): boolean {
  const time = restartedAt === undefined ? Number.NaN : Date.parse(restartedAt)
  return time > now - THREE_MINUTES && time < now
}
