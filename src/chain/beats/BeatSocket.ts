import { z } from 'zod'
import { type Beat, ERROR_EVENTS } from '@/types'
import { debug, warn } from '@/utils/logger'
import { URIUtils } from '@/utils/URIUtils'

/** A node is asked to go on behind a beat that is no older than this. */
const RESUME_TIME = 600_000
const FIRST_PAUSE = 250
const LONGEST_PAUSE = 30_000
/** Blocks come every ten seconds: a socket that is silent for so long has lost its network. */
const LONGEST_SILENCE = 60_000
const OPENING_TIME = 10_000
const COUNTED_ERRORS = 4

const beatSchema: z.ZodType<Beat> = z.looseObject({
  number: z.number().int().nonnegative(),
  id: z.string().regex(/^0x[0-9a-f]{64}$/i),
  parentID: z.string(),
  timestamp: z.number(),
  gasLimit: z.number(),
  bloom: z.string(),
  k: z.number(),
  obsolete: z.boolean(),
})

export interface BeatSocketEvents {
  onBeat(beat: Beat, nodeUrl: string): void
  /** `isResumed`: the node tells of all blocks since the last one that was heard of. */
  onOpen(isResumed: boolean): void
  /** At the fifth error and every later one. */
  onPersistentError(): void
}

function readBeat(message: unknown): Beat | undefined {
  try {
    return beatSchema.parse(JSON.parse(String(message)))
  } catch (cause) {
    warn(ERROR_EVENTS.APP, 'Unreadable beat', cause)
    return undefined
  }
}

/** Keeps one socket to the node's stream of blocks open while it is told to. */
export class BeatSocket {
  private url?: string
  private socket?: WebSocket
  private timer?: ReturnType<typeof setTimeout>
  private last?: { id: string; time: number }
  private errors = 0
  private failures = 0

  constructor(private readonly events: BeatSocketEvents) {}

  /** Opens a socket to the node, or closes the one there is when told no address. */
  follow(url: string | undefined): void {
    if (url !== undefined && url !== this.url) {
      this.last = undefined
      this.url = url
    }
    this.disconnect()
    this.failures = 0
    if (url !== undefined) this.connect()
  }

  private disconnect(): void {
    clearTimeout(this.timer)
    const { socket } = this
    this.socket = undefined
    if (!socket) return
    // Closing a socket that is still connecting counts as an error, which is not the node's.
    socket.onopen = socket.onmessage = socket.onclose = socket.onerror = () => {}
    try {
      socket.close(1002, 'Unmounting component')
    } catch {
      // Browsers keep this code for themselves.
      socket.close()
    }
  }

  private connect(): void {
    const { url = '', last } = this
    debug(ERROR_EVENTS.APP, 'Opening websocket')
    const position = last && last.time + RESUME_TIME > Date.now() ? `?pos=${last.id}` : ''
    try {
      this.listen(new WebSocket(URIUtils.toNodeBeatWebsocketUrl(url) + position), position !== '')
    } catch {
      // A secure page may open no plain socket.
      this.countError()
      this.reconnect()
    }
  }

  private listen(socket: WebSocket, isResumed: boolean): void {
    this.socket = socket
    this.replaceAfter(OPENING_TIME, () => this.countError())
    socket.onopen = () => {
      this.replaceAfter(LONGEST_SILENCE)
      this.events.onOpen(isResumed)
    }
    socket.onmessage = ({ data }) => {
      const beat = readBeat(data)
      if (!beat) return
      this.failures = 0
      this.replaceAfter(LONGEST_SILENCE)
      this.last = { id: beat.id, time: Date.now() }
      this.events.onBeat(beat, this.url ?? '')
    }
    socket.onclose = event => {
      warn(ERROR_EVENTS.APP, 'Websocket closed', event)
      this.reconnect()
    }
    socket.onerror = () => this.countError()
  }

  private countError(): void {
    if (this.errors < COUNTED_ERRORS) {
      this.errors++
      return
    }
    warn(ERROR_EVENTS.SEND, 'Trouble connecting to useBeatWebsocket.')
    this.events.onPersistentError()
  }

  /** Gives the socket up unless something is heard of it before. */
  private replaceAfter(duration: number, onSilence?: () => void): void {
    clearTimeout(this.timer)
    this.timer = setTimeout(() => {
      onSilence?.()
      this.reconnect()
    }, duration)
  }

  /** At once after the first loss, then with growing pauses until a block comes. */
  private reconnect(): void {
    this.disconnect()
    const pause = this.failures === 0 ? 0 : Math.min(FIRST_PAUSE * 2 ** (this.failures - 1), LONGEST_PAUSE)
    this.failures++
    this.timer = setTimeout(() => this.connect(), pause)
  }
}
