import { enableNetworkProviderAsync, hasServicesEnabledAsync } from 'expo-location'

/** Whether the phone's location services are on. Needs no permission. */
export const areLocationServicesOn = (): Promise<boolean> => hasServicesEnabledAsync()

/** Android only: asks the user to turn them on. Fails when they refuse, and when the system can't ask. */
export const turnLocationServicesOn = (): Promise<void> => enableNetworkProviderAsync()
