import { LogLevel, type NotificationClickEvent, OneSignal } from 'react-native-onesignal'
import { keepLast } from './keepLast'

/** A notification that the user tapped. What it carries comes from outside. */
export interface PushTap {
  launchURL?: string
  additionalData?: unknown
}

/** The push service. Nothing but `initialize` may be called before that has succeeded. */
export interface PushService {
  initialize(appId: string): void
  getOptedIn(): Promise<boolean>
  optIn(): void
  optOut(): void
  getPermission(): Promise<boolean>
  /** Leads to the system's settings where the system doesn't ask any more. */
  requestPermission(): Promise<boolean>
  /** As the calls before this one have left them. */
  getTags(): Promise<Record<string, string>>
  addTag(key: string, value: string): void
  removeTags(keys: string[]): void
  /** For one follower. The last tap that came while there was none is followed at once. */
  followTaps(follow: (tap: PushTap) => void): () => void
  onPermissionChange(listener: (isGranted: boolean) => void): () => void
  onOptedInChange(listener: (optedIn: boolean) => void): () => void
}

OneSignal.Debug.setLogLevel(__DEV__ ? LogLevel.Debug : LogLevel.None)

const taps = keepLast<PushTap>()
const { User, Notifications } = OneSignal

export const push: PushService = {
  initialize(appId) {
    if (!appId) throw new Error('This build has no app id for push notifications')
    OneSignal.initialize(appId)
    // For good: the library drops a tap that nobody listens to, as while the wallet is locked.
    Notifications.addEventListener('click', ({ notification }: NotificationClickEvent) =>
      taps.offer({ launchURL: notification.launchURL, additionalData: notification.additionalData }),
    )
  },
  getOptedIn: () => User.pushSubscription.getOptedInAsync(),
  optIn: () => User.pushSubscription.optIn(),
  optOut: () => User.pushSubscription.optOut(),
  getPermission: () => Notifications.getPermissionAsync(),
  requestPermission: () => Notifications.requestPermission(true),
  getTags: () => User.getTags(),
  addTag: (key, value) => User.addTag(key, value),
  removeTags: keys => User.removeTags(keys),
  followTaps: taps.follow,
  onPermissionChange(listener) {
    Notifications.addEventListener('permissionChange', listener)
    return () => Notifications.removeEventListener('permissionChange', listener)
  },
  onOptedInChange(listener) {
    const onChange: Parameters<typeof User.pushSubscription.addEventListener>[1] = ({
      previous,
      current,
    }) => {
      if (previous.optedIn !== current.optedIn) listener(current.optedIn)
    }
    User.pushSubscription.addEventListener('change', onChange)
    return () => User.pushSubscription.removeEventListener('change', onChange)
  },
}
