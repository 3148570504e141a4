/*
 * Plays the part of Bluetooth for Ledgers through WebSockets to a simulator. Scanning and
 * connecting depend on the shared state of browserDevice, and open connections are kept in links
 * by device id. Closing a socket fails the command under way, emits "disconnect" and so removes
 * the link. Starting a scan or losing Bluetooth closes them all.
 */
import './globalBuffer'
import Transport from '@ledgerhq/hw-transport'
import { LEDGER_SIMULATOR_URL } from '@/constants/settings'
import { browserDevice } from './browser/device'
import type { LedgerObserver, LedgerRadio } from './ledgerRadio.types'
import { isAndroid } from './os'

const links = new Map<string, SocketTransport>()

const failure = (name: string, message: string) => Object.assign(new Error(message), { name })

/** Carries the commands to a simulated Ledger over a socket, as Bluetooth does on a phone. */
class SocketTransport extends Transport {
  /**
   * They settle the latest command. Calling them after it has been answered changes nothing, as a
   * promise settles once.
   */
  #give: ((answer: Buffer) => void) | undefined
  #fail: ((cause: Error) => void) | undefined

  constructor(private readonly socket: WebSocket) {
    super()
    socket.onmessage = ({ data }) => this.#give?.(Buffer.from(data as ArrayBuffer))
    socket.onclose = () => {
      this.#fail?.(failure('DisconnectedDeviceDuringOperation', 'The device has disconnected'))
      this.emit('disconnect')
    }
  }

  override exchange = (apdu: Buffer): Promise<Buffer> =>
    this.exchangeAtomicImpl(
      () =>
        new Promise((resolve, reject) => {
          this.#give = resolve
          this.#fail = reject
          if (this.socket.readyState === WebSocket.OPEN) this.socket.send(new Uint8Array(apdu))
          else reject(failure('DisconnectedDevice', 'The device is not connected'))
        }),
    )

  override async close() {
    this.socket.close()
  }
}

function connect(id: string): Promise<SocketTransport> {
  return new Promise((resolve, reject) => {
    const socket = new WebSocket(`${LEDGER_SIMULATOR_URL}/link/${id}`)
    socket.binaryType = 'arraybuffer'
    // Counts until the first message; after that the transport's own handler takes its place.
    socket.onclose = () => reject(failure('BleError', 'The device could not be reached'))
    // The first message means the device is ready. Its content is dropped, and the transport takes
    // over the socket's handlers.
    socket.onmessage = () => {
      const transport = new SocketTransport(socket)
      links.set(id, transport)
      transport.on('disconnect', () => links.delete(id))
      resolve(transport)
    }
  })
}

const disconnectAll = () => {
  for (const transport of links.values()) void transport.close()
}

/** Fails like the scan of a phone that lacks something for it. */
function scan(observer: LedgerObserver): () => void {
  const isRefused = isAndroid() && (!browserDevice.isLocationOn || browserDevice.nearbyDevices !== 'granted')
  const socket = isRefused ? undefined : new WebSocket(`${LEDGER_SIMULATOR_URL}/scan`)
  const fail = () => observer.error(failure('BleError', 'The scan has failed'))
  if (!socket) {
    // Fails a moment later, so that the caller holds the means to unsubscribe before the error
    // arrives.
    const timer = setTimeout(fail)
    return () => clearTimeout(timer)
  }
  socket.onclose = fail
  socket.onmessage = ({ data }) =>
    observer.next({
      type: 'add',
      descriptor: JSON.parse(String(data)),
      deviceModel: { productName: 'Ledger Nano X' },
    })
  return () => {
    // Handlers go first, or closing on purpose would be reported as a failed scan.
    socket.onclose = null
    socket.onmessage = null
    socket.close()
  }
}

export const ledgerRadio: LedgerRadio = {
  listen(observer) {
    let stop: (() => void) | undefined
    // Like a phone's, the scan begins once Bluetooth is on, and fails when it goes off.
    const unsubscribe = browserDevice.bluetoothChanges.subscribe(state => {
      // A repeated "PoweredOn" keeps the running scan instead of starting a second.
      if (state === 'PoweredOn') stop ??= begin()
      else if (stop) {
        end()
        observer.error(failure('BleError', 'Bluetooth is off'))
      }
    })
    const begin = () => {
      disconnectAll()
      return scan(observer)
    }
    const end = () => {
      unsubscribe()
      stop?.()
    }
    // The subscription tells of changes, so Bluetooth that is already on has to be looked up.
    if (browserDevice.bluetooth === 'PoweredOn') stop = begin()
    return { unsubscribe: end }
  },

  async open(id) {
    if (browserDevice.bluetooth !== 'PoweredOn') throw failure('BluetoothRequired', 'Bluetooth is off')
    // An open link is reused, so a second open yields the same transport.
    return links.get(id) ?? connect(id)
  },

  async disconnect(id) {
    await links.get(id)?.close()
  },
}

browserDevice.bluetoothChanges.subscribe(state => {
  if (state !== 'PoweredOn') disconnectAll()
})
