import { Linking } from 'react-native'
import { isWebAddress, withoutLogin } from './webAddress'

export async function openLink(url: string): Promise<void> {
  // Links of other apps may need their user name.
  await Linking.openURL(isWebAddress(url) ? withoutLogin(url) : url)
}

/** This app's own page in the system settings. */
export function openAppSettings(): Promise<void> {
  return Linking.openSettings()
}

/** The link that started the app, if one did. */
export function getInitialLink(): Promise<string | null> {
  return Linking.getInitialURL()
}

/** Links that arrive while the app runs. */
export function subscribeToLinks(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
  return () => subscription.remove()
}
