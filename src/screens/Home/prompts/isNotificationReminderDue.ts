import dayjs from 'dayjs'

/** Times in whole seconds; a calendar month lies between two reminders. */
export const isNotificationReminderDue = (last: number | null, now: number): boolean =>
  last === null || dayjs.unix(now).diff(dayjs.unix(last), 'month') >= 1
