import type { VersionUpdateState } from '@/types'

const DAY = 24 * 60 * 60 * 1000
/** Whole days of quiet after each dismissal; after the last one the user is not asked again. */
const FIRST_PROMPT = 5
const SECOND_PROMPT = 10
const THIRD_PROMPT = 20
const intervals = [0, FIRST_PROMPT, SECOND_PROMPT, THIRD_PROMPT]

export function isPromptDue(
  { installedVersion, majorVersion, isUpToDate, updateRequest }: VersionUpdateState,
  now: number,
): boolean {
  if (!majorVersion || !installedVersion || isUpToDate) return false
  const { dismissCount, lastDismissedDate } = updateRequest
  if (dismissCount === 0) return true
  const interval = intervals[dismissCount]
  if (interval === undefined || lastDismissedDate === null) return false
  return Math.floor((now - lastDismissedDate) / DAY) >= interval
}
