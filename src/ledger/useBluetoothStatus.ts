/*
 * Turns the adapter's last reported state into flags for a screen. Before the first report
 * isUpdating and isAuthorized are true, so a missing permission shows only once it is reported.
 */
import { useEffect, useState } from 'react'
import { type BluetoothState, subscribeToBluetooth } from '@/platform/bluetooth'

/** The phone's Bluetooth adapter; unknown until it has reported. */
export function useBluetoothStatus() {
  const [status, setStatus] = useState<BluetoothState>('Unknown')
  useEffect(() => subscribeToBluetooth(setStatus), [])
  return {
    status,
    isUnsupported: status === 'Unsupported',
    isAuthorized: status !== 'Unauthorized',
    isEnabled: status === 'PoweredOn',
    isUpdating: status === 'Resetting' || status === 'Unknown',
  }
}
