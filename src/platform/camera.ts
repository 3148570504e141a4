import { Camera, type PermissionResponse } from 'expo-camera'

export interface CameraPermissionState {
  isGranted: boolean
  /** False once the user has refused for good: only the system settings help then. */
  canAskAgain: boolean
}

const toState = ({ granted, canAskAgain }: PermissionResponse): CameraPermissionState => ({
  isGranted: granted,
  canAskAgain,
})

export async function getCameraPermission(): Promise<CameraPermissionState> {
  return toState(await Camera.getCameraPermissionsAsync())
}

export async function requestCameraPermission(): Promise<CameraPermissionState> {
  return toState(await Camera.requestCameraPermissionsAsync())
}
