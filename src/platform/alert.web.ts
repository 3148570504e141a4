/*
 * Shows an alert as a dialog in the page, or does nothing where there is no document, as outside a
 * browser.
 */
import type { AlertButton } from './alert'
import { showDialog } from './browser/dialog'

export type { AlertButton }

export function showAlert(title: string, message: string, buttons: AlertButton[]): void {
  if (typeof document === 'undefined') return
  showDialog({
    testId: 'phone-alert',
    title,
    message,
    buttons: buttons.map(({ text, onPress }) => ({ text, testId: `phone-alert-${text}`, onPress })),
  })
}
