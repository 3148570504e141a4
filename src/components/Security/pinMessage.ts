/*
 * Turns the error state of a PIN entry into a translation key and a status for the line under the
 * dots. Owners keep a `PinError` and go back to `NO_PIN_ERROR` to clear it.
 */
import { PinVerificationError } from '@/types'

export interface PinError {
  type?: PinVerificationError
  /** True while the error holds. */
  value: boolean
}

export const NO_PIN_ERROR: PinError = { type: undefined, value: false }

type PinMessage = {
  text: 'BD_USER_PASSWORD_CONFIRM' | 'BD_USER_PASSWORD_ERROR' | 'BD_USER_EDIT_PASSWORD_ERROR'
  status: 'neutral' | 'error'
}

const ERRORS: Record<PinVerificationError, PinMessage> = {
  [PinVerificationError.VALIDATE_PIN]: { text: 'BD_USER_PASSWORD_ERROR', status: 'error' },
  [PinVerificationError.EDIT_PIN]: { text: 'BD_USER_EDIT_PASSWORD_ERROR', status: 'error' },
}

/** The one line under the dots. */
export function choosePinMessage({ type, value }: PinError, isPINRetype = false): PinMessage | undefined {
  if (isPINRetype) return { text: 'BD_USER_PASSWORD_CONFIRM', status: 'neutral' }
  // Needs both the flag and a type; with either missing there is no message.
  return value && type ? ERRORS[type] : undefined
}
