/*
 * Listens to the radio and turns its events into a list of devices without duplicates, published
 * as observable state. Each `scan` first ends the one before, so at most one subscription and one
 * planned retry exist. Stopping ends both but keeps the list, which lets `LedgerDevice` find its
 * device again after it has stopped the scan to connect.
 */
import type { LedgerEvent, LedgerRadio } from '@/platform/ledgerRadio.types'
import { isAndroid, isIOS } from '@/platform/os'
import { ERROR_EVENTS } from '@/types'
import { error, warn } from '@/utils/logger'
import { Observable } from './Observable'
import { type Clock, Timers } from './Timers'

export interface ScannedLedgerDevice {
  id: string
  isConnectable: boolean
  localName: string
  name: string
  rssi: number
  productName: string
}

/** Only iPhones tell whether a device takes connections. */
const readConnectable = (isConnectable: boolean | null | undefined): boolean =>
  isIOS() ? (isConnectable ?? false) : isAndroid()

const describe = ({ descriptor, deviceModel }: LedgerEvent): ScannedLedgerDevice => ({
  id: descriptor.id ?? '',
  isConnectable: readConnectable(descriptor.isConnectable),
  localName: descriptor.localName ?? '',
  name: descriptor.name ?? '',
  rssi: descriptor.rssi ?? 0,
  productName: deviceModel?.productName ?? '',
})

const RETRY_DELAY = 10_000

/** Lists the Ledgers around, in the order in which they were first seen. */
export class LedgerScanner extends Observable<{ availableDevices: readonly ScannedLedgerDevice[] }> {
  /** Called for every advertisement, also of a device that is listed. */
  onAddDevice: ((device: ScannedLedgerDevice) => void) | undefined

  private subscription: { unsubscribe: () => void } | undefined
  private readonly timers: Timers<'retry'>

  constructor(
    private readonly radio: LedgerRadio,
    clock: Clock = globalThis,
  ) {
    super({ availableDevices: [] })
    this.timers = new Timers(clock)
  }

  /** Starts anew. A scan that fails, such as with the location switched off, is tried again until the end. */
  scan = (): void => {
    this.stop()
    // Belongs to this one scan: whatever its subscription still delivers after being ended is
    // dropped.
    let isEnded = false
    const subscription = this.radio.listen({
      next: event => {
        if (!isEnded) this.add(event)
      },
      error: cause => {
        // Without this, a late error would plan a retry after `stop` and bring the scan back to
        // life.
        if (isEnded) return
        warn(ERROR_EVENTS.LEDGER, 'The scan for devices has failed', cause)
        // The retry goes through `scan`, which also unsubscribes from the failed attempt.
        this.timers.plan('retry', RETRY_DELAY, this.scan)
      },
      complete: () => {},
    })
    this.subscription = {
      unsubscribe: () => {
        isEnded = true
        subscription.unsubscribe()
      },
    }
  }

  stop = (): void => {
    this.timers.cancelAll()
    this.subscription?.unsubscribe()
    this.subscription = undefined
  }

  private add(event: LedgerEvent): void {
    // Other kinds of event are logged and change nothing.
    if (event.type !== 'add') {
      const message = '[useScanLedgerDevices] - ledger added a new event, please handle it!'
      error(ERROR_EVENTS.LEDGER, message, event.type)
      return
    }
    const device = describe(event)
    const { availableDevices } = this.getState()
    // Devices are told apart by id alone. A repeated advertisement leaves the state untouched, so
    // subscribers aren't called for it.
    if (!availableDevices.some(({ id }) => id === device.id)) {
      this.change({ availableDevices: [...availableDevices, device] })
    }
    this.onAddDevice?.(device)
  }
}
