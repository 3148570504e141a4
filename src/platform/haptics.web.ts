/*
 * Records haptic feedback on the simulated phone instead of playing it; both kinds go into one
 * list in order.
 */
import { browserDevice } from './browser/device'
import type { ImpactLevel, NotificationLevel } from './haptics'

export type { ImpactLevel, NotificationLevel }

export async function playImpact(level: ImpactLevel): Promise<void> {
  browserDevice.haptics.push(level)
}

export async function playNotification(level: NotificationLevel): Promise<void> {
  browserDevice.haptics.push(level)
}
