import { AccessibilityInfo, type HostInstance } from 'react-native'

let pressed: HostInstance | undefined

/** What was pressed last is where a screen reader goes on once what it opened has closed. */
export function rememberPress(target: unknown): void {
  pressed = (target as HostInstance | null | undefined) ?? undefined
}

/** Takes a screen reader to what has just opened. Returns what takes it back. */
export function moveFocusTo(opened: HostInstance): () => void {
  const opener = pressed
  AccessibilityInfo.sendAccessibilityEvent(opened, 'focus')
  return () => {
    if (opener) AccessibilityInfo.sendAccessibilityEvent(opener, 'focus')
  }
}
