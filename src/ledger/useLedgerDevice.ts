import { useEffect, useState, useSyncExternalStore } from 'react'
import { ledgerRadio } from '@/platform/ledgerRadio'
import { LedgerDevice } from './LedgerDevice'

/** Holds the connection to a device for as long as the screen is there. */
export function useLedgerDevice({ deviceId }: { deviceId: string }) {
  const [device] = useState(() => new LedgerDevice(deviceId, ledgerRadio))
  useEffect(() => {
    device.start()
    return () => void device.disconnectLedger()
  }, [device])
  const state = useSyncExternalStore(device.subscribe, device.getState, device.getState)
  return { ...state, disconnectLedger: device.disconnectLedger }
}
