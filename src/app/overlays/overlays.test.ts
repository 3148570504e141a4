/*
 * Checks when a failure offers the reset and what text the crash reporter gets.
 */
import { expect, it } from 'vitest'
import { describeFailure } from './describeFailure'
import { offersReset } from './offersReset'

/**
 * Passed in as the current time, so the cases don't depend on the clock. At exactly three minutes
 * 11:57 isn't later than 11:57, hence false.
 */
const now = Date.parse('2024-05-01T12:00:00.000Z')

it.each([
  ['never', undefined, false],
  ['unreadable', 'yesterday', false],
  ['a minute ago', '2024-05-01T11:59:00.000Z', true],
  ['three minutes ago', '2024-05-01T11:57:00.000Z', false],
  ['in the future', '2024-05-01T12:00:01.000Z', false],
])('restarted %s: offers the reset is %s', (_, restartedAt, isOffered) => {
  expect(offersReset(restartedAt, now)).toBe(isOffered)
})

it('reports what failed and where, whatever was thrown', () => {
  const report = describeFailure('BOUNDARY', new TypeError('no list'), { componentStack: 'at Home' })
  for (const part of ['TypeError', 'no list', 'overlays.test', 'at Home']) expect(report).toContain(part)
  // JSON.stringify throws on a circular object, which leads to the plain joined text.
  const circle: Record<string, unknown> = {}
  circle.self = circle
  expect(describeFailure('BOUNDARY', 'text', circle)).toBe('BOUNDARY - text - [object Object]')
})
