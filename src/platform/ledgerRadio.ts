/*
 * Passes the radio's calls on to Ledger's Bluetooth transport, once the global Buffer is in place.
 */
import './globalBuffer'
import BleTransport from '@ledgerhq/react-native-hw-transport-ble'
import type { LedgerRadio } from './ledgerRadio.types'

export const ledgerRadio: LedgerRadio = {
  listen: observer => BleTransport.listen(observer),
  open: id => BleTransport.open(id),
  disconnect: id => BleTransport.disconnectDevice(id),
}
