/*
 * Polls a development push service and draws what it delivers as banners over the page. The
 * service knows the phone by an id kept in browser storage. Pressing a banner records its launch
 * URL on the phone, if it has one, and offers the tap to `taps` for the app.
 */
import { DEVELOPMENT_PUSH_URL } from '@/constants/settings'
import { keepLast } from '../keepLast'
import type { PushTap } from '../push'
import { randomUUID } from '../uuid'
import { browserStorage, PUSH_USER_KEY } from './storage'

interface Notification extends PushTap {
  title: string
  text: string
}

/** What the tray needs of the simulated phone, which loads it. */
interface Phone {
  notifications: string
  openedLinks: string[]
}

const FETCH_EVERY_MS = 1000
const STYLE = `
  position: fixed; top: 8px; left: 8px; right: 8px; z-index: 100000; padding: 12px 16px; border: 0;
  border-radius: 14px; text-align: left; font: 15px/1.4 system-ui, sans-serif; color: #111; background: #fff;
  box-shadow: 0 4px 24px rgb(0 0 0 / 40%); cursor: pointer`

/** They reach the app once it runs and is unlocked. */
export const taps = keepLast<PushTap>()

/**
 * The first call makes the id and stores it; later calls return the same one, so deliveries keep
 * finding this browser.
 */
export function getPushUser(): string {
  const known = browserStorage.get(PUSH_USER_KEY)
  if (known) return known
  const created = randomUUID()
  browserStorage.set(PUSH_USER_KEY, created)
  return created
}

/** As the system of a phone draws it, above every app. */
function show(phone: Phone, { title, text, launchURL, additionalData }: Notification): void {
  const banner = document.createElement('button')
  banner.dataset.testid = 'phone-notification'
  banner.style.cssText = STYLE
  const heading = document.createElement('strong')
  heading.textContent = title
  const line = document.createElement('div')
  line.textContent = text
  banner.append(heading, line)
  banner.onclick = () => {
    banner.remove()
    if (launchURL) phone.openedLinks.push(launchURL)
    taps.offer({ launchURL, additionalData })
  }
  document.body.append(banner)
}

async function fetchNotifications(phone: Phone): Promise<void> {
  const response = await fetch(`${DEVELOPMENT_PUSH_URL}/${getPushUser()}/deliveries`, { method: 'POST' })
  if (!response.ok) return
  const notifications: Notification[] = await response.json()
  // Checked after the fetch: what arrives without permission is dropped here, not kept for later.
  if (phone.notifications !== 'granted') return
  for (const notification of notifications) show(phone, notification)
}

let isReceiving = false

export function receiveNotifications(phone: Phone): void {
  // A second loop would poll twice as often, so later calls do nothing.
  if (isReceiving || typeof document === 'undefined') return
  isReceiving = true
  // The next round is timed only once the present one has ended, failed or not: rounds don't
  // overlap, and a failed request doesn't end the polling.
  const next = () => {
    fetchNotifications(phone)
      .catch(() => {})
      .finally(() => setTimeout(next, FETCH_EVERY_MS))
  }
  next()
}
