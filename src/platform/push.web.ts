/*
 * Plays the push service for the browser by talking over HTTP to a development server, under the
 * user that `getPushUser` names. Reads and writes of tags and of the subscription pass through one
 * queue in `ask`, so a read sees earlier writes. The opt-in choice is also kept in browser storage
 * as a fallback for reads, while permission lives on `browserDevice` and taps come from the
 * notification tray.
 */
import { DEVELOPMENT_PUSH_URL } from '@/constants/settings'
import { browserDevice } from './browser/device'
import { showDialog } from './browser/dialog'
import { getPushUser, receiveNotifications, taps } from './browser/notificationTray'
import { browserStorage } from './browser/storage'
import { createEmitter } from './emitter'
import type { PushService, PushTap } from './push'

export type { PushService, PushTap }

const OPTED_IN_KEY = 'nembra.push-opted-in'
const TIMEOUT_MS = 5000
const optedInChanges = createEmitter<boolean>()
let last: Promise<unknown> = Promise.resolve()

/** One after the other, so that an answer shows what was written before. */
function ask<T>(method: string, path: string, body?: unknown): Promise<T> {
  // `last` never rejects, so a success handler is enough to start the next request whatever became
  // of the one before.
  const request = last.then(async () => {
    const response = await fetch(`${DEVELOPMENT_PUSH_URL}/${getPushUser()}/${path}`, {
      method,
      signal: AbortSignal.timeout(TIMEOUT_MS),
      ...(body ? { headers: { 'content-type': 'application/json' }, body: JSON.stringify(body) } : {}),
    })
    if (!response.ok) throw new Error(`The push service answered ${response.status}`)
    return response.json()
  })
  // The caller gets the failure through `request`; the queue goes on from a copy that swallows it.
  // Without that, one failed request would make every later one fail unsent.
  last = request.catch(() => {})
  return request
}

/** What is written is lost while the service is down: the next read tells. */
const write = (method: string, path: string, body: unknown, onDone?: () => void) =>
  void ask(method, path, body).then(onDone, () => {})

const keepOptedIn = (optedIn: boolean) => browserStorage.set(OPTED_IN_KEY, String(optedIn))

function subscribe(optedIn: boolean): void {
  // Kept before the request goes out, so the choice outlasts a failed write. Listeners are told
  // only once the service has accepted it.
  keepOptedIn(optedIn)
  write('PUT', 'subscription', { optedIn }, () => optedInChanges.emit(optedIn))
}

/** A phone knows its own choice without the service. */
async function getOptedIn(): Promise<boolean> {
  try {
    const { optedIn } = await ask<{ optedIn: boolean }>('GET', 'subscription')
    keepOptedIn(optedIn)
  } catch (cause) {
    // Fails only when no choice was ever kept. The stored text 'false' counts as one, since a
    // non-empty string is truthy.
    if (!browserStorage.get(OPTED_IN_KEY)) throw cause
  }
  return browserStorage.get(OPTED_IN_KEY) === 'true'
}

function askForPermission(): Promise<boolean> {
  return new Promise(resolve => {
    const isFirst = browserDevice.notifications === 'undetermined'
    showDialog({
      testId: 'phone-notifications',
      title: isFirst ? 'Allow notifications?' : 'Notifications are off in the settings of the phone',
      buttons: [
        {
          text: isFirst ? 'Allow' : 'Turn them on there',
          testId: 'phone-notifications-allow',
          onPress: () => resolve(true),
        },
        { text: 'No', testId: 'phone-notifications-refuse', onPress: () => resolve(false) },
      ],
      // A promise keeps its first result, so a dismissal that follows a pressed button changes
      // nothing.
      onDismiss: () => resolve(false),
    })
  })
}

/** The local network stands in for the service: it needs no app id. */
export const push: PushService = {
  initialize: () => receiveNotifications(browserDevice),
  getOptedIn,
  optIn: () => subscribe(true),
  optOut: () => subscribe(false),
  getPermission: async () => browserDevice.notifications === 'granted',
  async requestPermission() {
    if (browserDevice.notifications === 'granted') return true
    const answer = browserDevice.notificationsAnswer
    // Only 'ask' opens the dialog; of the preset answers, anything but 'allow' refuses.
    const isAllowed = answer === 'ask' ? await askForPermission() : answer === 'allow'
    browserDevice.notifications = isAllowed ? 'granted' : 'denied'
    return isAllowed
  },
  getTags: () => ask('GET', 'tags'),
  addTag: (key, value) => write('POST', 'tags', { [key]: value }),
  // Removal is a write of empty values: `['a', 'b']` is sent as `{ a: '', b: '' }`.
  removeTags: keys => write('POST', 'tags', Object.fromEntries(keys.map(key => [key, '']))),
  followTaps: taps.follow,
  onPermissionChange: browserDevice.notificationPermissionChanges.subscribe,
  onOptedInChange: optedInChanges.subscribe,
}
