/*
 * Plays the haptic triggers on the browser device, which both tests share: each test sets its own
 * platform, then compares the levels recorded there.
 */
import { beforeEach, expect, test } from 'vitest'
import { browserDevice } from '@/platform/browser/device'
import { type HapticsLevel, triggerHaptics, triggerImpact, triggerNotification } from './HapticsService'

const levels: HapticsLevel[] = ['Light', 'Medium', 'Heavy', 'Success', 'Warning', 'Error']

// Setting the length empties the shared array itself; otherwise the Android test would start with
// the six levels from the iPhone test.
beforeEach(() => {
  browserDevice.haptics.length = 0
})

test('an iPhone plays every level', async () => {
  browserDevice.platform = 'ios'
  for (const haptics of levels) await triggerHaptics({ haptics })
  expect(browserDevice.haptics).toEqual(levels)
})

test('an Android phone plays outcomes only, and only where they are asked for by name', async () => {
  browserDevice.platform = 'android'
  for (const haptics of levels) await triggerHaptics({ haptics })
  await triggerImpact({ level: 'Heavy' })
  expect(browserDevice.haptics).toEqual([])
  await triggerNotification({ level: 'Error' })
  expect(browserDevice.haptics).toEqual(['Error'])
})
