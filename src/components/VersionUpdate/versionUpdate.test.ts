/*
 * Checks when the update prompt is due and which manifests are accepted. The time is passed to
 * `isPromptDue` as a fixed number, so the ends of the intervals can be tested to the millisecond
 * without a fake clock.
 */
import { expect, it } from 'vitest'
import type { VersionUpdateState } from '@/types'
import { isPromptDue } from './isPromptDue'
import { readManifest } from './releaseManifest'

const DAY = 24 * 60 * 60 * 1000
const now = 1_700_000_000_000

// One millisecond less than 5 days rounds down to 4 and is too early. A fourth dismissal has no
// interval, however long ago it was.
it.each([
  // dismissals, time since the last one, due
  [0, null, true],
  [1, 5 * DAY - 1, false],
  [1, 5 * DAY, true],
  [2, 10 * DAY - 1, false],
  [2, 10 * DAY, true],
  [3, 19 * DAY, false],
  [3, 20 * DAY, true],
  [4, 400 * DAY, false],
  [1, null, false],
])('after %i dismissals, the last %s ms ago, the prompt is due: %s', (dismissCount, ago, isDue) => {
  const status: VersionUpdateState = {
    installedVersion: '1.2.0',
    majorVersion: '1.3.0',
    latestVersion: '1.4.0',
    isUpToDate: false,
    lastManifestCheck: null,
    updateRequest: { dismissCount, lastDismissedDate: ago === null ? null : now - ago },
  }
  expect(isPromptDue(status, now)).toBe(isDue)
  expect(isPromptDue({ ...status, isUpToDate: true }, now)).toBe(false)
  expect(isPromptDue({ ...status, majorVersion: '' }, now)).toBe(false)
})

it('takes no manifest without two versions for one', () => {
  // The additional key is dropped and not refused, as zod objects do by default.
  expect(readManifest({ major: '1.2.0', latest: '1.10', notes: '' })).toEqual({
    major: '1.2.0',
    latest: '1.10',
  })
  for (const manifest of [
    undefined,
    null,
    '1.2.0',
    {},
    { major: '1.2.0' },
    { major: 'soon', latest: '1.3' },
  ]) {
    expect(readManifest(manifest)).toBeNull()
  }
})
