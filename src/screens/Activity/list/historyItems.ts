import type { Activity } from '@/types'

export interface DayItem {
  kind: 'today' | 'yesterday' | 'day'
  key: string
  /** When the day begins here. */
  start: number
  /** Set where the list enters an earlier year. */
  year?: number
}
export interface EntryItem {
  kind: 'entry'
  key: string
  activity: Activity
}
export type HistoryItem = DayItem | EntryItem

interface Day extends DayItem {
  end: number
  entries: Map<string, EntryItem>
}

export function startOfDay(timestamp: number, daysLater = 0): number {
  const date = new Date(timestamp)
  // Not a fixed number of hours: a day can have 23 or 25.
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + daysLater).getTime()
}

/** The rows of a history, newest first, each day under its heading. Any time of today will do for `now`. */
export function historyItems(activities: readonly Activity[], now: number): HistoryItem[] {
  const today = startOfDay(now)
  const yesterday = startOfDay(now, -1)
  const namedYears = new Set([new Date(now).getFullYear()])
  const days = new Map<number, Day>()
  let day: Day | undefined

  const openDay = (start: number): Day => {
    const kind = start === today ? 'today' : start === yesterday ? 'yesterday' : 'day'
    const year = new Date(start).getFullYear()
    const isNewYear = kind === 'day' && !namedYears.has(year)
    if (isNewYear) namedYears.add(year)
    const opened: Day = {
      kind,
      key: `day-${start}`,
      start,
      end: startOfDay(start, 1),
      entries: new Map(),
      ...(isNewYear ? { year } : {}),
    }
    days.set(start, opened)
    return opened
  }

  for (const activity of activities) {
    const { timestamp } = activity
    if (!day || timestamp < day.start || timestamp >= day.end) {
      const start = startOfDay(timestamp)
      day = days.get(start) ?? openDay(start)
    }
    // Records of early versions can lack an id.
    const key = activity.id || `${activity.txId}-${timestamp}`
    // Pages overlap when an event arrives between two requests.
    if (!day.entries.has(key)) day.entries.set(key, { kind: 'entry', key, activity })
  }
  return [...days.values()].flatMap(({ end: _, entries, ...heading }) => [heading, ...entries.values()])
}
