/*
 * Keeps two simulated Ledgers and gives phones and tests their ways to them. accept takes over
 * WebSocket upgrades: a scan socket gets repeated advertisements, and a link socket is handed to
 * the device named in its path. The control routes change a device, press its buttons or cut its
 * link, and answer with the state that results.
 */
import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { type WebSocket, WebSocketServer } from 'ws'
import { z } from 'zod'
import { HttpError, type Routes } from '../http/router'
import { parseBody } from '../http/schemas'
import { LEDGER_PHRASES } from './phrases'
import { type LedgerState, SimulatedLedger } from './SimulatedLedger'

const BETWEEN_ADVERTISEMENTS = 500
const SCAN = '/ledger/scan'
const LINK = /^\/ledger\/link\/([\w-]+)$/

/**
 * The satisfies clause makes the compiler demand exactly the fields of LedgerState, so a new
 * setting has to be added here too. At run time strictObject refuses unknown keys, which catches a
 * misspelt setting in a test.
 */
const stateSchema = z.strictObject({
  isInRange: z.boolean(),
  isConnectable: z.boolean(),
  localName: z.string(),
  isLocked: z.boolean(),
  app: z.enum(['oskane', 'none', 'other']),
  isContractDataOn: z.boolean(),
  isMultiClauseOn: z.boolean(),
  knowsMessages: z.boolean(),
} satisfies Record<keyof LedgerState, unknown>)

/** The Ledgers near the phone, and the air between them: sockets stand in for Bluetooth. */
export class Ledgers {
  readonly devices = [
    new SimulatedLedger('ledger-1', LEDGER_PHRASES[0], { isInRange: true, localName: 'Nano X 4F2A' }),
    new SimulatedLedger('ledger-2', LEDGER_PHRASES[1], { isInRange: false, localName: 'Nano X 91C0' }),
  ] as const

  /**
   * It has no port of its own: the HTTP server passes its upgrades to accept.
   */
  private readonly server = new WebSocketServer({ noServer: true })
  private readonly scans = new Set<WebSocket>()

  /** What a phone should leave at nothing once its Ledger screens are closed, and every device. */
  describe() {
    return { scans: this.scans.size, devices: this.devices.map(device => device.describe()) }
  }

  reset(): void {
    for (const device of this.devices) device.reset()
  }

  /** False for an address that is none of a Ledger. */
  accept(path: string, request: IncomingMessage, socket: Duplex, head: Buffer): boolean {
    const id = LINK.exec(path)?.[1]
    // The socket is still untouched here, so the caller may give it to another handler.
    if (path !== SCAN && !id) return false
    this.server.handleUpgrade(request, socket, head, connection => {
      // connect takes the link as it returns true. With an unknown id, or a device that refuses,
      // the socket opens and is then cut without 'ready', so a phone must wait for that word
      // before it sends.
      if (!id) this.advertise(connection)
      else if (!this.devices.some(device => device.id === id && device.connect(connection))) {
        connection.terminate()
      } else connection.send('ready')
    })
    return true
  }

  private advertise(socket: WebSocket): void {
    this.scans.add(socket)
    const send = () => {
      // The state is read anew each time, so a changed name or range shows in the next
      // advertisement, within 500 ms.
      for (const { id, state } of this.devices) {
        const { localName, isConnectable, isInRange } = state
        if (isInRange) socket.send(JSON.stringify({ id, localName, isConnectable, rssi: -50 }))
      }
    }
    // The interval fires only after its first 500 ms, so one round is sent at once.
    send()
    const timer = setInterval(send, BETWEEN_ADVERTISEMENTS)
    socket.on('error', () => socket.terminate())
    socket.on('close', () => {
      // Otherwise the timer would outlive the socket, and scans would still count a phone that has
      // left.
      clearInterval(timer)
      this.scans.delete(socket)
    })
  }

  stop(): void {
    for (const scan of this.scans) scan.terminate()
    for (const device of this.devices) device.drop()
  }

  routes(): Routes {
    const onDevice =
      (act: (device: SimulatedLedger, body: unknown) => unknown) =>
      ({ params, body }: { params: Record<string, string>; body: unknown }) => {
        const device = this.devices.find(({ id }) => id === params.id)
        if (!device) throw new HttpError(404, 'no such device')
        // A request without a body counts as an empty object, so the schemas with only optional
        // fields accept it.
        act(device, body ?? {})
        return device.describe()
      }
    return {
      'GET /control/ledgers': () => this.describe(),
      'POST /control/ledgers/:id': onDevice((device, body) =>
        device.change(parseBody(stateSchema.partial(), body)),
      ),
      'POST /control/ledgers/:id/press': onDevice((device, body) => {
        const { button } = parseBody(z.object({ button: z.enum(['approve', 'reject']) }), body)
        // press returns false when no question is open, so a test that presses too early hears of
        // it.
        if (!device.press(button)) throw new HttpError(409, 'the device asks nothing')
      }),
      'POST /control/ledgers/:id/drop': onDevice((device, body) => {
        // Without afterParts the link is cut at once. With 2, the first signing part is still
        // answered and the second cuts the link. Zero is refused, as drop would take it for no
        // number.
        device.drop(parseBody(z.object({ afterParts: z.number().int().min(1).optional() }), body).afterParts)
      }),
    }
  }
}
