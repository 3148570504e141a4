import { createEmitter } from './emitter'
import { playNotification } from './haptics'

export enum ToastType {
  Success = 'success',
  Error = 'error',
  Warning = 'warning',
  Info = 'info',
}

export interface ToastOptions {
  text1?: string
  text2?: string
  /** The text of the link line; without `onPress` it is shown but can't be pressed. */
  textLink?: string
  onPress?: () => void
  /** Milliseconds. */
  visibilityTime?: number
  testID?: string
  addresses?: { sender: string; recipient?: string }
}

export type ToastRequest = { type: ToastType; options: ToastOptions } | 'hide'

const DEFAULT_VISIBILITY_TIME = 4000
const requests = createEmitter<ToastRequest>()
let latest = 0

/** Removes the toast that it was given for, and no other that has come since. */
export type HideThisToast = () => void

/** For the one toast host. */
export const subscribeToToasts = requests.subscribe

function show(type: ToastType, options: ToastOptions): HideThisToast {
  const shown = ++latest
  requests.emit({
    type,
    options: { ...options, visibilityTime: options.visibilityTime ?? DEFAULT_VISIBILITY_TIME },
  })
  return () => {
    if (shown === latest) hideToast()
  }
}

export function showSuccessToast(options: ToastOptions): HideThisToast {
  return show(ToastType.Success, options)
}

export function showErrorToast(options: ToastOptions): HideThisToast {
  // A phone that can't play it shows the toast all the same.
  playNotification('Error').catch(() => {})
  return show(ToastType.Error, options)
}

export function showWarningToast(options: ToastOptions): HideThisToast {
  return show(ToastType.Warning, options)
}

export function showInfoToast(options: ToastOptions): HideThisToast {
  return show(ToastType.Info, options)
}

export function hideToast(): void {
  requests.emit('hide')
}
