/*
 * Answers for the camera permission from the simulated phone's setting.
 */
import { browserDevice, type CameraPermission } from './browser/device'
import type { CameraPermissionState } from './camera'

export type { CameraPermissionState }

/**
 * After "denied" the app may ask again, after "blocked" not.
 */
const toState = (permission: CameraPermission): CameraPermissionState => ({
  isGranted: permission === 'granted',
  canAskAgain: permission !== 'blocked',
})

export async function getCameraPermission(): Promise<CameraPermissionState> {
  return toState(browserDevice.camera)
}

/** The browser itself asks when the camera opens. */
export async function requestCameraPermission(): Promise<CameraPermissionState> {
  // Only "undetermined" turns into a grant; "denied" and "blocked" come back unchanged.
  if (browserDevice.camera === 'undetermined') browserDevice.camera = 'granted'
  return toState(browserDevice.camera)
}
