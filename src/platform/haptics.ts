/*
 * Plays haptic feedback through expo-haptics. The level names double as keys of its enums, so they
 * must match those exactly.
 */
import { ImpactFeedbackStyle, impactAsync, NotificationFeedbackType, notificationAsync } from 'expo-haptics'

export type ImpactLevel = 'Light' | 'Medium' | 'Heavy'
export type NotificationLevel = 'Success' | 'Warning' | 'Error'

export function playImpact(level: ImpactLevel): Promise<void> {
  return impactAsync(ImpactFeedbackStyle[level])
}

export function playNotification(level: NotificationLevel): Promise<void> {
  return notificationAsync(NotificationFeedbackType[level])
}
