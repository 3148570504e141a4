import type { WebSocket } from 'ws'
import { type AppSettings, DeviceApp, isSigning, type Question, Refusal, STATUS } from './DeviceApp'

export interface LedgerState extends AppSettings {
  isInRange: boolean
  /** Phones of one kind list a device that takes no connection. */
  isConnectable: boolean
  localName: string
  isLocked: boolean
  /** Which app is open. */
  app: 'oskane' | 'none' | 'other'
}

const FRESH: Omit<LedgerState, 'isInRange' | 'localName'> = {
  isConnectable: true,
  isLocked: false,
  app: 'oskane',
  isContractDataOn: true,
  isMultiClauseOn: true,
  knowsMessages: true,
}

interface Pending {
  question: Question
  settle: (status: number) => void
}

/** A Ledger as a phone meets it: it advertises, takes one link, and answers when its owner presses. */
export class SimulatedLedger {
  readonly state: LedgerState
  /** How many signatures it gave. */
  signatures = 0
  /** How many links were ever opened. */
  connections = 0

  private readonly app: DeviceApp
  private readonly first: LedgerState
  private link: WebSocket | undefined
  private pending: Pending | undefined
  /** The link breaks when this many further parts of a payload have come. */
  private partsLeft: number | undefined

  constructor(
    readonly id: string,
    phrase: string,
    state: Pick<LedgerState, 'isInRange' | 'localName'>,
  ) {
    this.first = { ...FRESH, ...state }
    this.state = { ...this.first }
    this.app = new DeviceApp(phrase, this.state, this.ask)
  }

  describe() {
    const { id, state, signatures, connections, pending } = this
    return {
      id,
      ...state,
      signatures,
      connections,
      isLinked: !!this.link,
      question: pending?.question ?? null,
    }
  }

  change(state: Partial<LedgerState>): void {
    Object.assign(this.state, state)
    if (!this.state.isInRange) this.drop()
    if (this.state.isLocked) this.settle(STATUS.locked)
    if (this.state.app !== 'oskane') this.settle(this.closedApp())
  }

  /** Its owner answers what is on the screen. False when nothing is. */
  press(button: 'approve' | 'reject'): boolean {
    return this.settle(button === 'approve' ? STATUS.ok : STATUS.rejected)
  }

  /** Cuts the link: now, or when that many further parts of a payload have come. */
  drop(afterParts?: number): void {
    if (afterParts) this.partsLeft = afterParts
    else this.link?.terminate()
  }

  reset(): void {
    this.partsLeft = undefined
    this.change(this.first)
  }

  /** False when it is out of range, or somebody else holds its link. */
  connect(socket: WebSocket): boolean {
    if (!this.state.isInRange || !this.state.isConnectable || this.link) return false
    this.link = socket
    this.connections += 1
    socket.on('message', message => void this.answer(socket, message as Buffer))
    socket.on('error', () => socket.terminate())
    socket.on('close', () => {
      this.link = undefined
      this.settle(STATUS.rejected)
    })
    return true
  }

  private async answer(socket: WebSocket, apdu: Buffer): Promise<void> {
    if (isSigning(apdu) && this.partsLeft !== undefined) {
      this.partsLeft -= 1
      if (this.partsLeft <= 0) {
        this.partsLeft = undefined
        socket.terminate()
        return
      }
    }
    let status: number = STATUS.ok
    let data: Buffer = Buffer.alloc(0)
    try {
      if (this.state.isLocked) throw new Refusal(STATUS.locked)
      if (this.state.app !== 'oskane') throw new Refusal(this.closedApp())
      data = await this.app.run(apdu)
      if (isSigning(apdu) && data.length > 0) this.signatures += 1
    } catch (cause) {
      status = cause instanceof Refusal ? cause.status : STATUS.badData
    }
    const end = Buffer.alloc(2)
    end.writeUInt16BE(status)
    socket.send(Buffer.concat([data, end]))
  }

  private closedApp = () => (this.state.app === 'other' ? STATUS.otherApp : STATUS.noApp)

  private ask = (question: Question) =>
    new Promise<void>((resolve, reject) => {
      this.pending = {
        question,
        settle: status => (status === STATUS.ok ? resolve() : reject(new Refusal(status))),
      }
    })

  private settle(status: number): boolean {
    const { pending } = this
    this.pending = undefined
    pending?.settle(status)
    return !!pending
  }
}
