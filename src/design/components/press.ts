import { type HapticsLevel, triggerHaptics } from '@/design/HapticsService'

/** What the finger did comes first; the feedback never delays or breaks it. */
export function runThenHaptics(action?: () => void, haptics?: HapticsLevel) {
  if (!action) return
  action()
  if (haptics) void triggerHaptics({ haptics })
}

const COMFORTABLE_TARGET = 44
const MAX_SLOP = 8

/** Touch margin that brings a small control near a comfortable size without reaching into its neighbours. */
export const touchMargin = (size: number) =>
  Math.min(MAX_SLOP, Math.max(0, Math.round((COMFORTABLE_TARGET - size) / 2)))
