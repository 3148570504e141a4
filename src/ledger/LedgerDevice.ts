import type { LedgerRadio, Transport } from '@/platform/ledgerRadio.types'
import { ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import { LEDGER_ERROR_CODES } from './LEDGER_ERROR_CODES'
import { LedgerConfig, missingSettings } from './LedgerConfig'
import { LedgerScanner } from './LedgerScanner'
import { type TransportRunner, verifyTransport } from './LedgerUtils'
import { Observable } from './Observable'
import type { LedgerAddress } from './QSKLedgerApp'
import { type Clock, Timers } from './Timers'

export interface LedgerDeviceState {
  /** The last check found the chain's app open. */
  appOpen: boolean
  /** See `LedgerConfig`. */
  appConfig: string
  isConnecting: boolean
  rootAccount?: LedgerAddress
  errorCode?: LEDGER_ERROR_CODES
}

const FIRST_SCAN_DELAY = 5000
const REOPEN_DELAY = 3000
const CHECK_INTERVAL = 5000

const DISCONNECTED = {
  appOpen: false,
  appConfig: LedgerConfig.UNKNOWN,
  rootAccount: undefined,
}

/**
 * Finds one device, holds the link to it, and looks at its app until that is ready. Whoever starts it ends it with
 * `disconnectLedger`; nothing goes on afterwards.
 */
export class LedgerDevice extends Observable<LedgerDeviceState> {
  private readonly scanner: LedgerScanner
  private readonly timers: Timers<'scan' | 'reopen' | 'check'>
  private link: Transport | undefined
  private isOpening = false
  private isEnded = true
  /** The connection whose app is being looked at. */
  private checked: Transport | undefined
  /** What has to be polled for: that the app answers, and that it is set for transactions. */
  private readonly polled = { status: false, settings: false }
  private queue: Promise<unknown> = Promise.resolve()

  constructor(
    private readonly deviceId: string,
    private readonly radio: LedgerRadio,
    clock: Clock = globalThis,
  ) {
    super({ ...DISCONNECTED, isConnecting: false })
    this.scanner = new LedgerScanner(radio, clock)
    this.scanner.subscribe(this.findAndConnect)
    this.timers = new Timers(clock)
  }

  start = (): void => {
    this.isEnded = false
    this.findAndConnect()
  }

  /** What the last scan lacked is there: nobody should wait for the next one. */
  lookAgain = (): void => {
    const isPlanned = this.timers.has('scan')
    if (!this.isEnded && !this.link && !this.isOpening && !isPlanned) this.scanner.scan()
  }

  /** Whole operations wait for each other: the device takes one command at a time. */
  withTransport: TransportRunner = async operation => {
    const { link } = this
    if (!link) throw LEDGER_ERROR_CODES.CONNECTING
    const turn = this.queue.then(() => operation(link))
    this.queue = turn.catch(() => {})
    return turn
  }

  startPollingDeviceStatus = (): void => this.poll('status')

  /** Goes on until contract data and multi-clause are on. */
  startPollingCorrectDeviceSettings = (): void => this.poll('settings')

  stopPolling = (): void => {
    this.polled.status = false
    this.polled.settings = false
    this.timers.cancel('check')
  }

  disconnectLedger = async (): Promise<void> => {
    if (this.isEnded) return
    this.isEnded = true
    this.stopPolling()
    this.timers.cancelAll()
    this.scanner.stop()
    const isHeld = this.link || this.isOpening
    this.link?.off('disconnect', this.onDisconnect)
    this.link = undefined
    this.change({ ...DISCONNECTED, isConnecting: false, errorCode: undefined })
    if (isHeld) await this.close()
  }

  private async close(): Promise<void> {
    try {
      await this.radio.disconnect(this.deviceId)
    } catch (cause) {
      error(ERROR_EVENTS.LEDGER, '[useLedgerDevice] - disconnectLedger error: ', cause)
    }
  }

  private findAndConnect = (): void => {
    if (this.isEnded || this.link || this.isOpening) return
    const device = this.scanner.getState().availableDevices.find(({ id }) => id === this.deviceId)
    if (device?.isConnectable) void this.connect()
    else if (!device) this.timers.plan('scan', FIRST_SCAN_DELAY, this.scanner.scan)
  }

  private async connect(): Promise<void> {
    this.isOpening = true
    this.change({ isConnecting: true })
    // A scan would cut the connection.
    this.timers.cancel('scan')
    this.scanner.stop()
    let link: Transport | undefined
    try {
      link = await this.radio.open(this.deviceId)
    } catch {
      // Tried again below, without end.
    }
    this.isOpening = false
    if (this.isEnded) {
      if (link) await this.close()
      return
    }
    this.change({ isConnecting: false })
    if (link) this.hold(link)
    else {
      this.change({ errorCode: LEDGER_ERROR_CODES.CONNECTING })
      this.timers.plan('reopen', REOPEN_DELAY, this.findAndConnect)
    }
  }

  private hold(link: Transport): void {
    this.link = link
    this.queue = Promise.resolve()
    link.on('disconnect', this.onDisconnect)
    this.polled.status = true
    void this.check()
  }

  private onDisconnect = (): void => {
    this.link?.off('disconnect', this.onDisconnect)
    this.link = undefined
    this.change({ ...DISCONNECTED, errorCode: LEDGER_ERROR_CODES.CONNECTING })
    this.findAndConnect()
  }

  private poll(what: 'status' | 'settings'): void {
    // A second start must not bring the next check forward: each answer can lead to one.
    if (this.isEnded || this.polled[what]) return
    this.polled[what] = true
    void this.check()
  }

  private check = async (): Promise<void> => {
    const { link, polled } = this
    if (!link || this.checked === link) return
    this.checked = link
    this.timers.cancel('check')
    const result = await verifyTransport(this.withTransport)
    if (this.checked === link) this.checked = undefined
    // Nobody waits for it any more, or it speaks of a connection that has gone.
    if (this.link !== link || !(polled.status || polled.settings)) return

    if (result.success) {
      const { appConfig, rootAccount } = result.payload
      polled.status = false
      if (appConfig === LedgerConfig.CLAUSE_AND_CONTRACT_ENABLED) polled.settings = false
      this.change({ appOpen: true, appConfig, rootAccount, errorCode: missingSettings(appConfig) })
    } else {
      polled.status = true
      this.change({ appOpen: false, errorCode: result.err })
    }
    if (polled.status || polled.settings) this.timers.plan('check', CHECK_INTERVAL, this.check)
  }
}
