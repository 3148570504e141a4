import type { HostInstance } from 'react-native'

/** The browser knows itself what has the focus. */
export function rememberPress(_target: unknown): void {}

export function moveFocusTo(opened: HostInstance): () => void {
  const element = opened as unknown as HTMLElement
  const opener = document.activeElement
  // A field within may have taken it already.
  if (!element.contains(opener)) {
    element.tabIndex = -1
    element.style.outline = 'none'
    element.focus({ preventScroll: true })
  }
  return () => {
    // Only then can what lies beneath be reached again.
    requestAnimationFrame(() => {
      const isFree = !document.activeElement || document.activeElement === document.body
      if (isFree && opener instanceof HTMLElement) opener.focus({ preventScroll: true })
    })
  }
}
