/*
 * Holds what the device last reported about its biometrics and tells subscribers when that
 * changes. onAppState decides whether a refresh is due; refresh runs the queries, compares the
 * result with the held record and emits only on a difference. A retry of the unlock calls refresh
 * directly.
 */
import { createEmitter } from '@/platform/emitter'
import { AppStateType, SecurityLevelType } from '@/types'
import { type BiometricRecord, NO_BIOMETRICS } from './biometricRecord'

export interface BiometricQueries {
  getDeviceEnrolledLevel(): Promise<SecurityLevelType>
  getDeviceHasHardware(): Promise<boolean>
  getIsDeviceEnrolled(): Promise<boolean>
  getBiometricTypeAvailable(): Promise<BiometricRecord['authTypeAvailable']>
}

/**
 * The queries run side by side, and one rejection fails the whole read, so a record never mixes
 * fresh answers with missing ones.
 */
async function readRecord(queries: BiometricQueries): Promise<BiometricRecord> {
  const [currentSecurityLevel, isHardwareAvailable, isDeviceEnrolled, authTypeAvailable] = await Promise.all([
    queries.getDeviceEnrolledLevel(),
    queries.getDeviceHasHardware(),
    queries.getIsDeviceEnrolled(),
    queries.getBiometricTypeAvailable(),
  ])
  // A device that is enrolled and has the hardware, but whose level is SECRET, gives false.
  const accessControl =
    isDeviceEnrolled && isHardwareAvailable && currentSecurityLevel === SecurityLevelType.BIOMETRIC
  return { currentSecurityLevel, authTypeAvailable, isDeviceEnrolled, isHardwareAvailable, accessControl }
}

const isSame = (a: BiometricRecord, b: BiometricRecord): boolean =>
  a.currentSecurityLevel === b.currentSecurityLevel &&
  a.authTypeAvailable === b.authTypeAvailable &&
  a.isDeviceEnrolled === b.isDeviceEnrolled &&
  a.isHardwareAvailable === b.isHardwareAvailable &&
  a.accessControl === b.accessControl

/** Keeps a record of the device's biometrics, which can only change while the user is elsewhere. */
export class BiometricsWatcher {
  readonly #queries: BiometricQueries
  readonly #changes = createEmitter<BiometricRecord>()
  #record: BiometricRecord | undefined
  #wasInBackground = false

  constructor(queries: BiometricQueries) {
    this.#queries = queries
  }

  getRecord = (): BiometricRecord | undefined => this.#record

  subscribe = (listener: (record: BiometricRecord) => void): (() => void) => this.#changes.subscribe(listener)

  /** An iPhone reports "inactive" between the background and the return. */
  onAppState = async (appState: AppStateType): Promise<void> => {
    if (appState === AppStateType.BACKGROUND) this.#wasInBackground = true
    if (appState !== AppStateType.ACTIVE) return
    // Without a record, the first ACTIVE reads one. Later, inactive then active is ignored, while
    // background, inactive, active refreshes once.
    if (this.#record && !this.#wasInBackground) return
    // Cleared before the await, so that a trip to the background during the refresh still counts
    // at the next ACTIVE.
    this.#wasInBackground = false
    await this.refresh()
  }

  /** A failed query leaves the held record; without one it counts as "no biometrics". */
  refresh = async (): Promise<void> => {
    // When the held record is the fallback, the comparison below finds no difference and nobody is
    // told.
    const record = await readRecord(this.#queries).catch(() => this.#record ?? NO_BIOMETRICS)
    if (this.#record && isSame(this.#record, record)) return
    this.#record = record
    this.#changes.emit(record)
  }
}
