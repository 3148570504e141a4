/*
 * Checks the weekly backup question at its edges: never asked, just asked, a second short of a
 * week, exactly a week, and a clock set back.
 */
import { expect, it } from 'vitest'
import { isBackupRequestDue } from './isBackupRequestDue'

it('is due for a wallet that was never asked about, and a whole week after the last time', () => {
  const asked = 1_700_000_000
  const week = 604_800
  expect(isBackupRequestDue(undefined, asked)).toBe(true)
  expect([0, week - 1, week].map(later => isBackupRequestDue(asked, asked + later))).toEqual([
    false,
    false,
    true,
  ])
  // The phone's clock was set back.
  expect(isBackupRequestDue(asked, asked - 3 * week)).toBe(false)
})
