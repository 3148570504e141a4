/*
 * Checks historyItems and dayTitle together, by flattening the rows into heading texts and entry
 * ids in the order of the list. The current time is passed in, so the results don't depend on when
 * the tests run.
 */
import { expect, it } from 'vitest'
import { i18n, loadLocale_sync } from '@/i18n'
import { type Activity, ActivityType } from '@/types'
import { dayTitle } from './dayTitle'
import { historyItems } from './historyItems'

loadLocale_sync('en')
const LL = i18n().en

/**
 * A time without a zone is read as local time, which is also how days are cut, so the tests hold
 * in any zone. The id defaults to the time.
 */
const at = (time: string, id = time): Activity => ({
  id,
  type: ActivityType.UNKNOWN_TX,
  from: '',
  timestamp: new Date(time).getTime(),
})

/** Headings with their year, and the ids below them. */
const shown = (activities: Activity[], now: string) =>
  historyItems(activities, new Date(now).getTime()).map(item =>
    item.kind === 'entry' ? item.activity.id : [item.year, dayTitle(item, LL)].filter(Boolean).join(': '),
  )

it('heads each day, and names a year where the list enters it', () => {
  const times = [
    '2026-05-20T10:00',
    '2026-05-19T23:59',
    '2026-05-19T00:00',
    '2026-03-03T12:00',
    '2025-05-05T12:00',
    '2025-05-02T12:00',
    '2024-06-01T12:00',
  ]
  // 23:59 and 00:00 of one date share a heading. 2025 is named at May 05 and not again at May 02.
  const [today, late, early, march, fifth, second, june] = times
  expect(
    shown(
      times.map(time => at(time)),
      '2026-05-20T11:00',
    ),
  ).toEqual([
    ...['Today', today, 'Yesterday', late, early, 'March 03', march],
    ...['2025: May 05', fifth, 'May 02', second, '2024: June 01', june],
  ])
})

// The Yesterday heading carries no year and doesn't count as having named it, so December 30 still
// does.
it('names the last year below Yesterday on the first of January', () => {
  const times = ['2025-12-31T08:00', '2025-12-30T08:00']
  expect(
    shown(
      times.map(time => at(time)),
      '2026-01-01T09:00',
    ),
  ).toEqual(['Yesterday', times[0], '2025: December 30', times[1]])
})

it('shows an entry once that two pages hold, and every record without an id', () => {
  const twice = at('2026-05-20T10:00', 'twice')
  // With an empty id the key is made of txId and timestamp. The timestamps are equal here, so only
  // txId keeps the two apart.
  const nameless = ['0x1', '0x2'].map(txId => ({ ...at('2026-05-20T09:00', ''), txId }))
  expect(shown([twice, twice, ...nameless], '2026-05-20T11:00')).toEqual(['Today', 'twice', '', ''])
})
