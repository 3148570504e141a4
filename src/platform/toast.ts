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

/** For the one toast host. */
export const subscribeToToasts = requests.subscribe

function show(type: ToastType, options: ToastOptions): void {
  requests.emit({
    type,
    options: { ...options, visibilityTime: options.visibilityTime ?? DEFAULT_VISIBILITY_TIME },
  })
}

export function showSuccessToast(options: ToastOptions): void {
  show(ToastType.Success, options)
}

export function showErrorToast(options: ToastOptions): void {
  // A phone that can't play it shows the toast all the same.
  playNotification('Error').catch(() => {})
  show(ToastType.Error, options)
}

export function showWarningToast(options: ToastOptions): void {
  show(ToastType.Warning, options)
}

export function showInfoToast(options: ToastOptions): void {
  show(ToastType.Info, options)
}

export function hideToast(): void {
  requests.emit('hide')
}
