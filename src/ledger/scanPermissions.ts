import type { Permission } from 'react-native'

const LOCATION: Permission[] = [
  'android.permission.ACCESS_FINE_LOCATION',
  // Newer versions may ignore a request for the exact location alone.
  'android.permission.ACCESS_COARSE_LOCATION',
]

/** What Android wants the user to allow before it finds devices nearby. */
export const scanPermissions = (apiLevel: number): Permission[] =>
  apiLevel > 30
    ? ['android.permission.BLUETOOTH_CONNECT', 'android.permission.BLUETOOTH_SCAN', ...LOCATION]
    : LOCATION.slice(0, 1)
