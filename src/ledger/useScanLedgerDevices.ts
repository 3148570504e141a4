import { useEffect, useState, useSyncExternalStore } from 'react'
import { ledgerRadio } from '@/platform/ledgerRadio'
import { LedgerScanner, type ScannedLedgerDevice } from './LedgerScanner'

interface Options {
  onAddDevice?: (device: ScannedLedgerDevice) => void
  /** Starts the scan once it is true. */
  readyToScan?: boolean
}

/** Looks for devices until `unsubscribe`, or until the screen goes. */
export function useScanLedgerDevices({ onAddDevice, readyToScan = true }: Options) {
  const [scanner] = useState(() => new LedgerScanner(ledgerRadio))
  useEffect(() => {
    scanner.onAddDevice = onAddDevice
  }, [scanner, onAddDevice])
  useEffect(() => {
    if (readyToScan) scanner.scan()
  }, [scanner, readyToScan])
  useEffect(() => scanner.stop, [scanner])
  const { availableDevices } = useSyncExternalStore(scanner.subscribe, scanner.getState, scanner.getState)
  return { availableDevices, unsubscribe: scanner.stop }
}
