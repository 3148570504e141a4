import { address } from '@/chainkit/address'
import { secp256k1 } from '@/chainkit/secp256k1'
import { AddressUtils } from '@/utils/AddressUtils'
import { LEDGER_ERROR_CODES } from './LEDGER_ERROR_CODES'
import { LedgerConfig } from './LedgerConfig'
import type { LedgerDevice, LedgerDeviceState } from './LedgerDevice'
import { type LedgerResult, ledgerErrorHandler, type TransportRunner } from './LedgerUtils'
import { Observable } from './Observable'
import { type Clock, Timers } from './Timers'

export interface LedgerJob {
  sign: (withTransport: TransportRunner, onAwaiting: () => void) => Promise<LedgerResult<Uint8Array>>
  /** What the signature must be of, and whose it must be. */
  hash: Uint8Array
  signer: string
  /** Transactions are signed only with every setting of the device's app on. */
  needsSettings?: boolean
  /** From the moment that the device is ready. */
  delay: number
}

export interface LedgerSigningState {
  signature?: Uint8Array
  isRejected: boolean
  hasFailed: boolean
  /** The device shows what it is to sign, and waits for its owner. */
  isAwaiting: boolean
  isRetrying: boolean
}

const RETRY_DELAY = 1000

/** After these the connection finds out by itself when the device is ready again. */
const passing = [
  LEDGER_ERROR_CODES.OFF_OR_LOCKED,
  LEDGER_ERROR_CODES.NO_QSK_APP,
  LEDGER_ERROR_CODES.CONNECTING,
]

/** Has one thing signed as soon as the device is ready. No two attempts are ever planned or under way. */
export class LedgerSigning extends Observable<LedgerSigningState> {
  private readonly timers: Timers<'attempt' | 'retry'>
  private wasReady = false
  private unsubscribe = () => {}
  /** Counts the attempts: what an earlier one still brings is dropped. */
  private current = 0

  constructor(
    readonly device: LedgerDevice,
    private readonly job: LedgerJob,
    clock: Clock = globalThis,
  ) {
    super({ isRejected: false, hasFailed: false, isAwaiting: false, isRetrying: false })
    this.timers = new Timers(clock)
  }

  start = (): void => {
    this.unsubscribe = this.device.subscribe(this.consider)
    this.device.start()
    this.consider()
  }

  stop = async (): Promise<void> => {
    this.unsubscribe()
    this.abandon()
    this.timers.cancelAll()
    this.change({ isRetrying: false })
    await this.device.disconnectLedger()
  }

  /** Asks the device again, once it is known to be ready. */
  retry = (): void => {
    if (this.timers.has('retry')) return
    this.change({ isRetrying: true })
    this.device.startPollingDeviceStatus()
    this.timers.plan('retry', RETRY_DELAY, () => {
      this.change({ isRejected: false, hasFailed: false, isRetrying: false })
      this.wasReady = false
      this.consider()
    })
  }

  private consider = (): void => {
    const isReady = this.isReady(this.device.getState())
    const isNews = isReady && !this.wasReady
    this.wasReady = isReady
    const { signature, isRejected } = this.getState()
    if (!isReady) {
      this.abandon()
      if (this.job.needsSettings && !signature) this.device.startPollingCorrectDeviceSettings()
    } else if (isNews && !isRejected && !signature) {
      this.device.stopPolling()
      this.change({ hasFailed: false })
      this.timers.plan('attempt', this.job.delay, () => void this.attempt())
    }
  }

  private isReady({ appOpen, appConfig }: LedgerDeviceState): boolean {
    return appOpen && (!this.job.needsSettings || appConfig === LedgerConfig.CLAUSE_AND_CONTRACT_ENABLED)
  }

  private abandon(): void {
    this.current += 1
    this.timers.cancel('attempt')
    this.change({ isAwaiting: false })
  }

  private async attempt(): Promise<void> {
    this.current += 1
    const own = this.current
    const isCurrent = () => own === this.current
    const result = await this.signAndCheck(() => {
      if (isCurrent()) this.change({ isAwaiting: true })
    })
    if (!isCurrent()) return
    if (result.success) this.change({ isAwaiting: false, signature: result.payload })
    else if (result.err === LEDGER_ERROR_CODES.USER_REJECTED) {
      this.change({ isAwaiting: false, isRejected: true })
    } else if (passing.includes(result.err)) {
      this.change({ isAwaiting: false })
      this.wasReady = false
      this.device.startPollingDeviceStatus()
    } else this.change({ isAwaiting: false, hasFailed: true })
  }

  private async signAndCheck(onAwaiting: () => void): Promise<LedgerResult<Uint8Array>> {
    try {
      const { hash, signer } = this.job
      const result = await this.job.sign(this.device.withTransport, onAwaiting)
      if (!result.success) return result
      const signedBy = address.fromPublicKey(secp256k1.recover(hash, result.payload))
      if (AddressUtils.compareAddresses(signedBy, signer)) return result
      throw new Error('Recovered address does not match')
    } catch (cause) {
      return { success: false, err: ledgerErrorHandler(cause) }
    }
  }
}
