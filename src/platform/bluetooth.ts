import { Linking } from 'react-native'
import { BleManager } from 'react-native-ble-plx'
import { isIOS } from './os'

export type BluetoothState =
  'Unknown' | 'Resetting' | 'Unsupported' | 'Unauthorized' | 'PoweredOff' | 'PoweredOn'

/** Tells the present state at once, then every change. */
export function subscribeToBluetooth(listener: (state: BluetoothState) => void): () => void {
  // There is one manager for everybody, the connections to Ledgers included: it must never be destroyed.
  const subscription = new BleManager().onStateChange(listener, true)
  return () => subscription.remove()
}

export async function openBluetoothSettings(): Promise<void> {
  if (isIOS()) await Linking.openURL('App-Prefs:Bluetooth')
  else await Linking.sendIntent('android.settings.BLUETOOTH_SETTINGS')
}
