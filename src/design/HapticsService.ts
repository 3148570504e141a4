import { type ImpactLevel, type NotificationLevel, playImpact, playNotification } from '@/platform/haptics'
import { isIOS } from '@/platform/os'

export type HapticsLevel = ImpactLevel | NotificationLevel

// Feedback that a device cannot play is no failure of what the user did.
const quietly = (played: Promise<void>) => played.catch(() => undefined)

/** Android phones feel outcomes only: taps there have the system's own feedback. */
export async function triggerImpact({ level }: { level: ImpactLevel }) {
  if (isIOS()) await quietly(playImpact(level))
}

export async function triggerNotification({ level }: { level: NotificationLevel }) {
  await quietly(playNotification(level))
}

export async function triggerHaptics({ haptics }: { haptics: HapticsLevel }) {
  if (!isIOS()) return
  switch (haptics) {
    case 'Success':
    case 'Warning':
    case 'Error':
      return triggerNotification({ level: haptics })
    case 'Light':
    case 'Medium':
    case 'Heavy':
      return triggerImpact({ level: haptics })
  }
}

export const HapticsService = { triggerHaptics, triggerImpact, triggerNotification }
