import { type HapticsLevel, triggerHaptics } from '@/design/HapticsService'

/** What the finger did comes first; the feedback never delays or breaks it. */
export function runThenHaptics(action?: () => void, haptics?: HapticsLevel) {
  if (!action) return
  action()
  if (haptics) void triggerHaptics({ haptics })
}

const COMFORTABLE_TARGET = 44
const ROOM_BESIDE = 8

/** Touch margins that make a small control comfortable to hit, without reaching into those beside it. */
export function touchMargin(height: number, width = height) {
  const missing = (size: number) => Math.max(0, Math.ceil((COMFORTABLE_TARGET - size) / 2))
  const [vertical, horizontal] = [missing(height), Math.min(ROOM_BESIDE, missing(width))]
  return { top: vertical, bottom: vertical, left: horizontal, right: horizontal }
}
