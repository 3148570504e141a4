import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen'

/** Keeps the system's launch screen until `hideSplash`. */
export async function keepSplash(): Promise<void> {
  await preventAutoHideAsync()
}

/** Does nothing once the launch screen is gone. */
export async function hideSplash({ fade }: { fade: boolean }): Promise<void> {
  setOptions({ fade, duration: fade ? 400 : 0 })
  await hideAsync()
}
