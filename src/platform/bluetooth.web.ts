/*
 * Stands in for Bluetooth with the simulated phone's state; opening the settings only records the
 * link.
 */
import type { BluetoothState } from './bluetooth'
import { browserDevice } from './browser/device'
import { isIOS } from './os'

export type { BluetoothState }

export function subscribeToBluetooth(listener: (state: BluetoothState) => void): () => void {
  // The emitter fires on changes only, so the present state goes first.
  listener(browserDevice.bluetooth)
  return browserDevice.bluetoothChanges.subscribe(listener)
}

export async function openBluetoothSettings(): Promise<void> {
  browserDevice.openedLinks.push(isIOS() ? 'App-Prefs:Bluetooth' : 'android.settings.BLUETOOTH_SETTINGS')
}
