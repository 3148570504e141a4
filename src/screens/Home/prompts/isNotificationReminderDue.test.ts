/*
 * Checks that reminders follow calendar months: 27 days from 1 February are too few, 28 reach 1
 * March, and a clock set back brings none.
 */
import { expect, it } from 'vitest'
import { isNotificationReminderDue } from './isNotificationReminderDue'

const seconds = (date: string) => new Date(`${date}T12:00:00`).getTime() / 1000

it.each([
  [null, '2026-03-01', true],
  ['2026-02-01', '2026-02-28', false],
  ['2026-02-01', '2026-03-01', true],
  ['2026-01-15', '2026-02-14', false],
  ['2026-06-01', '2026-01-01', false],
])('reminded on %s, on %s: %s', (last, now, isDue) => {
  expect(isNotificationReminderDue(last === null ? null : seconds(last), seconds(now))).toBe(isDue)
})
