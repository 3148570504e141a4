import { AppStateType } from '@/types'
import type { BluetoothState } from '../bluetooth'
import { createEmitter, type Emitter } from '../emitter'
import { browserStorage, PUSH_USER_KEY } from './storage'

/** How the simulated phone answers its biometric prompt; "ask" draws one. */
export type BiometricAnswer = 'ask' | 'accept' | 'cancel' | 'too-many-attempts' | 'unavailable'
/** How the user of the simulated phone answers when asked to allow notifications; "ask" draws the question. */
export type NotificationsAnswer = 'ask' | 'allow' | 'refuse'
export type NotificationPermission = 'undetermined' | 'granted' | 'denied'
export type CameraPermission = 'granted' | 'undetermined' | 'denied' | 'blocked'

/** What a phone keeps across restarts of an app. */
interface PhoneSettings {
  platform: 'ios' | 'android'
  /** The enrolled biometric, if any. */
  biometric: 'none' | 'face' | 'fingerprint'
  hasPasscode: boolean
  biometricAnswer: BiometricAnswer
  camera: CameraPermission
  /** Android's permissions to find devices nearby. */
  nearbyDevices: CameraPermission
  notifications: NotificationPermission
  notificationsAnswer: NotificationsAnswer
  /** Of iCloud or Google; empty while nobody is signed in. */
  cloudAccount: string
  isJailBroken: boolean
}

export interface RecordedEvent {
  name: string
  properties?: Record<string, unknown>
}

const SETTINGS_KEY = 'nembra.phone'

function firstPlatform(): 'ios' | 'android' {
  const inAddress =
    typeof window === 'undefined' ? null : new URLSearchParams(window.location?.search).get('phone')
  const wanted = inAddress ?? process.env.EXPO_PUBLIC_BROWSER_PLATFORM
  return wanted === 'ios' ? 'ios' : 'android'
}

function readSettings(): PhoneSettings {
  const fresh: PhoneSettings = {
    platform: firstPlatform(),
    biometric: 'none',
    hasPasscode: true,
    biometricAnswer: typeof document === 'undefined' ? 'accept' : 'ask',
    camera: 'undetermined',
    nearbyDevices: 'undetermined',
    notifications: 'undetermined',
    notificationsAnswer: 'ask',
    cloudAccount: '',
    isJailBroken: false,
  }
  try {
    const stored = JSON.parse(browserStorage.get(SETTINGS_KEY) ?? '{}')
    const named = typeof window !== 'undefined' && /[?&]phone=/.test(window.location?.search ?? '')
    return { ...fresh, ...stored, ...(named && { platform: fresh.platform }) }
  } catch {
    return fresh
  }
}

/**
 * The phone that the browser build pretends to run on. Tests and curious people drive it through
 * `window.nembraDevice`; no device build contains it.
 */
export class BrowserDevice {
  #settings = readSettings()
  #isOnline = startsOnline()
  #appState: AppStateType = AppStateType.ACTIVE
  #bluetooth: BluetoothState = 'PoweredOn'

  readonly appStateChanges: Emitter<AppStateType> = createEmitter()
  readonly reachabilityChanges: Emitter<boolean> = createEmitter()
  readonly incomingLinks: Emitter<string> = createEmitter()
  readonly bluetoothChanges: Emitter<BluetoothState> = createEmitter()
  readonly notificationPermissionChanges: Emitter<boolean> = createEmitter()
  readonly seenCodes: Emitter<string> = createEmitter()
  readonly #backListeners: (() => boolean)[] = []
  readonly backgroundTasks = new Map<string, () => void | Promise<void>>()
  readonly registeredTasks = new Set<string>()

  /** What the app did to the phone, oldest first. */
  haptics: string[] = []
  openedLinks: string[] = []
  analyticsEvents: RecordedEvent[] = []
  crashReports: { message: string; tags: Record<string, string | undefined> }[] = []
  clipboard = ''
  requestedPermissions: string[][] = []
  isSystemPictureAllowed = true
  isLocationOn = true
  /** When the system asks to turn it on. */
  locationAnswer: 'accept' | 'refuse' = 'accept'
  biometricPrompts = 0
  restarts = 0

  get platform() {
    return this.#settings.platform
  }
  set platform(platform: PhoneSettings['platform']) {
    this.#change({ platform })
  }
  get biometric() {
    return this.#settings.biometric
  }
  set biometric(biometric: PhoneSettings['biometric']) {
    this.#change({ biometric })
  }
  get biometricAnswer() {
    return this.#settings.biometricAnswer
  }
  set biometricAnswer(biometricAnswer: BiometricAnswer) {
    this.#change({ biometricAnswer })
  }
  get hasPasscode() {
    return this.#settings.hasPasscode
  }
  set hasPasscode(hasPasscode: boolean) {
    this.#change({ hasPasscode })
  }
  get camera() {
    return this.#settings.camera
  }
  set camera(camera: CameraPermission) {
    this.#change({ camera })
  }

  get nearbyDevices() {
    return this.#settings.nearbyDevices
  }
  set nearbyDevices(nearbyDevices: CameraPermission) {
    this.#change({ nearbyDevices })
  }

  get notifications() {
    return this.#settings.notifications
  }
  set notifications(notifications: NotificationPermission) {
    if (notifications === this.notifications) return
    this.#change({ notifications })
    this.notificationPermissionChanges.emit(notifications === 'granted')
  }
  get notificationsAnswer() {
    return this.#settings.notificationsAnswer
  }
  set notificationsAnswer(notificationsAnswer: NotificationsAnswer) {
    this.#change({ notificationsAnswer })
  }

  get bluetooth() {
    return this.#bluetooth
  }
  set bluetooth(state: BluetoothState) {
    if (state === this.#bluetooth) return
    this.#bluetooth = state
    this.bluetoothChanges.emit(state)
  }

  get cloudAccount() {
    return this.#settings.cloudAccount
  }
  set cloudAccount(cloudAccount: string) {
    this.#change({ cloudAccount })
  }

  get isJailBroken() {
    return this.#settings.isJailBroken
  }
  set isJailBroken(isJailBroken: boolean) {
    this.#change({ isJailBroken })
  }

  get isOnline() {
    return this.#isOnline
  }
  set isOnline(isOnline: boolean) {
    if (isOnline === this.#isOnline) return
    this.#isOnline = isOnline
    this.reachabilityChanges.emit(isOnline)
  }

  get appState() {
    return this.#appState
  }

  /** The user leaves the app; an iPhone passes through "inactive". */
  leave() {
    if (this.#appState === AppStateType.BACKGROUND) return
    if (this.platform === 'ios') this.#enter(AppStateType.INACTIVE)
    this.#enter(AppStateType.BACKGROUND)
  }

  /** The user comes back to the app. */
  comeBack() {
    if (this.#appState === AppStateType.ACTIVE) return
    if (this.platform === 'ios') this.#enter(AppStateType.INACTIVE)
    this.#enter(AppStateType.ACTIVE)
  }

  /** A system sheet covers the app for a moment. */
  cover() {
    this.#enter(AppStateType.INACTIVE)
  }

  /** Whoever listens last is asked first, until one has dealt with the press. */
  listenToBackButton(listener: () => boolean): () => void {
    this.#backListeners.push(listener)
    return () => {
      const index = this.#backListeners.lastIndexOf(listener)
      if (index >= 0) this.#backListeners.splice(index, 1)
    }
  }

  pressBack(): boolean {
    return [...this.#backListeners].reverse().some(listener => listener())
  }

  openLink(url: string) {
    this.incomingLinks.emit(url)
  }

  /** Holds a QR code with this text before the open camera. */
  showCode(text: string) {
    this.seenCodes.emit(text)
  }

  /** The system runs a registered background task. */
  async runBackgroundTask(name: string) {
    if (this.registeredTasks.has(name)) await this.backgroundTasks.get(name)?.()
  }

  #enter(state: AppStateType) {
    if (state === this.#appState) return
    this.#appState = state
    this.appStateChanges.emit(state)
  }

  #change(change: Partial<PhoneSettings>) {
    this.#settings = { ...this.#settings, ...change }
    browserStorage.set(SETTINGS_KEY, JSON.stringify(this.#settings))
  }
}

/** Browsers call a machine without an outside network offline, though this page came from it. */
function startsOnline(): boolean {
  if (typeof window === 'undefined' || typeof navigator === 'undefined') return true
  return navigator.onLine !== false || /^(localhost|127\.|\[::1\])/.test(window.location?.hostname ?? '')
}

export const browserDevice = new BrowserDevice()

declare global {
  interface Window {
    nembraDevice?: BrowserDevice
  }
}

if (typeof window !== 'undefined' && typeof document !== 'undefined') {
  window.nembraDevice = browserDevice
  // A phone receives notifications for an app that doesn't run, or is locked.
  if (browserStorage.get(PUSH_USER_KEY)) {
    import('./notificationTray').then(
      ({ receiveNotifications }) => receiveNotifications(browserDevice),
      () => {},
    )
  }
  window.addEventListener('online', () => {
    browserDevice.isOnline = true
  })
  window.addEventListener('offline', () => {
    browserDevice.isOnline = false
  })
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'hidden') browserDevice.leave()
    else browserDevice.comeBack()
  })
}
