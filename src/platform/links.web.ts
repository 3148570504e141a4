import { browserDevice } from './browser/device'
import { APP_SCHEME, withoutLogin } from './webAddress'

export async function openLink(url: string): Promise<void> {
  browserDevice.openedLinks.push(url)
  // The system gives the app's own links back to it.
  if (url.toLowerCase().startsWith(APP_SCHEME)) browserDevice.incomingLinks.emit(url)
  // Other schemes could run code inside this page.
  if (/^(https?|mailto):/i.test(url)) window.open(withoutLogin(url), '_blank', 'noopener,noreferrer')
}

export async function openAppSettings(): Promise<void> {
  browserDevice.openedLinks.push('app-settings:')
}

/** The page's own address is no link: a phone's link comes in the parameter "link". */
export async function getInitialLink(): Promise<string | null> {
  if (typeof window === 'undefined') return null
  return new URLSearchParams(window.location.search).get('link')
}

export function subscribeToLinks(listener: (url: string) => void): () => void {
  return browserDevice.incomingLinks.subscribe(listener)
}
