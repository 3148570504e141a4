/*
 * Checks when `BeatSocket` opens, resumes, backs off and stays closed. Most tests use actual
 * sockets to the local chain and note each address opened; the one on pauses puts in a fake class
 * with fake timers. Every test has its own `BeatSocket`, so no resume position or error count
 * carries over.
 */
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest'
import { WebSocket } from 'ws'
import { defaultMainNetwork } from '@/constants/networks'
import { BeatSocket } from './BeatSocket'

const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
const { main } = localnet.control
const [node = '', otherNode = ''] = defaultMainNetwork.urls

const opened: string[] = []
class WatchedSocket extends WebSocket {
  constructor(url: string) {
    super(url)
    // '/node/main/' has 11 characters, so what stays is the node's number and the path, as in
    // '1/subscriptions/beat2'.
    opened.push(url.slice(url.indexOf('/node/main/') + 11))
  }
}
vi.stubGlobal('WebSocket', WatchedSocket)

const events = { onBeat: vi.fn(), onOpen: vi.fn(), onPersistentError: vi.fn() }
let socket: BeatSocket
beforeEach(() => {
  opened.length = 0
  socket = new BeatSocket(events)
})
afterEach(() => {
  // Comes before the return to real timers, so that a pending fake timer is cleared by the clock
  // that made it.
  socket.follow(undefined)
  vi.clearAllMocks()
  vi.useRealTimers()
  main.reset()
})
afterAll(() => localnet.stop())

const beats = () => events.onBeat.mock.calls.map(([beat]) => beat.number)
const openings = (count: number) => vi.waitFor(() => expect(events.onOpen).toHaveBeenCalledTimes(count))
const beatsAre = (numbers: number[]) => vi.waitFor(() => expect(beats()).toEqual(numbers))

it('resumes after a lost socket without losing a block', async () => {
  socket.follow(node)
  await openings(1)
  const first = main.mine()
  await beatsAre([first])
  const { id } = localnet.chains.main.head
  main.dropSockets()
  // Mined while no socket is open: these two arrive only because the new socket names the last
  // block heard.
  main.mine(2)
  await beatsAre([first, first + 1, first + 2])
  expect(opened).toEqual(['1/subscriptions/beat2', `1/subscriptions/beat2?pos=${id}`])
  expect(events.onOpen.mock.calls).toEqual([[false], [true]])
})

it('asks for missed blocks only of the same node, and only for ten minutes', async () => {
  socket.follow(node)
  await openings(1)
  await beatsAre([main.mine()])
  const { id } = localnet.chains.main.head
  const now = vi.spyOn(Date, 'now')
  const reopenAfter = (age: number) => {
    now.mockReturnValue(time + age)
    socket.follow(undefined)
    socket.follow(node)
  }
  const time = Date.now()
  // The beat came a moment before `time`.
  reopenAfter(590_000)
  // The beat came no later than `time`, and the age check is strict, so at 600,000 ms the position
  // is already dropped.
  reopenAfter(600_000)
  socket.follow(otherNode)
  socket.follow(node)
  now.mockRestore()
  const plain = 'subscriptions/beat2'
  expect(opened.slice(1)).toEqual([`1/${plain}?pos=${id}`, `1/${plain}`, `2/${plain}`, `1/${plain}`])
})

it('backs off from a node that is down, and asks for another at the fifth error', () => {
  vi.useFakeTimers()
  const sockets: { onerror?(): void; onclose?(event?: unknown): void; close(): void }[] = []
  vi.stubGlobal(
    'WebSocket',
    class {
      constructor() {
        sockets.push(this)
      }
      close() {}
    },
  )
  socket.follow(node)
  const pauses = [0, 1, 2, 3].map(i => {
    sockets[i]?.onerror?.()
    sockets[i]?.onclose?.()
    const lost = Date.now()
    // Losing the socket cleared its opening timer, so the next timer is the reconnect, and the
    // faked clock moves by exactly its pause.
    vi.advanceTimersToNextTimer()
    expect(sockets).toHaveLength(i + 2)
    return Date.now() - lost
  })
  expect(pauses).toEqual([0, 250, 500, 1000])
  expect(events.onPersistentError).not.toHaveBeenCalled()
  // Four errors were counted in the loop; this fifth is the first to be reported.
  sockets[4]?.onerror?.()
  expect(events.onPersistentError).toHaveBeenCalledTimes(1)
  // One that never opens counts too.
  vi.advanceTimersByTime(10_000)
  expect(events.onPersistentError).toHaveBeenCalledTimes(2)
  vi.stubGlobal('WebSocket', WatchedSocket)
})

it('hears nothing more once it is closed', async () => {
  socket.follow(node)
  await openings(1)
  socket.follow(undefined)
  main.mine()
  // Leaves time for a stray beat or a reconnect to show up.
  await new Promise(resolve => setTimeout(resolve, 50))
  expect(beats()).toEqual([])
  expect(opened).toHaveLength(1)
})
