/*
 * Runs the loading of strangers' pictures against a localnet, then PictureStore alone with a
 * loader made by hand. The tables pair an address with the exact address drawn, or expect a
 * failure; the blob and the own addresses follow. The store test runs on fake timers and settles
 * each load itself through finish, so its steps only hold in the order they stand in.
 */
import { afterAll, describe, expect, it, vi } from 'vitest'
import { isOwnPicture } from '@/utils/ownPicture'
import { loadPicture } from './loadPicture'
import { PictureStore } from './PictureStore'

/**
 * vi.hoisted runs before the imports are evaluated, so localnet is connected before loadPicture
 * and what it imports first run.
 */
const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
afterAll(() => localnet.stop())

const DOT = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='
const XMLNS = 'xmlns="http://www.w3.org/2000/svg"'

/**
 * The tag is left open here: rest has to close it, with '/>' or with '>' and a later '</svg>'.
 */
const drawing = (rest: string) =>
  `data:image/svg+xml;base64,${btoa(`<svg ${XMLNS} xmlns:xlink="http://www.w3.org/1999/xlink"${rest}`)}`

/** A PNG of nothing but its size. */
function hugePhoto() {
  const bytes = Buffer.from(DOT, 'base64')
  // A PNG starts with 8 bytes of signature, then 4 of length and 4 of chunk type, so its width
  // lies at 16 and its height at 20.
  bytes.writeUInt32BE(60_000, 16)
  bytes.writeUInt32BE(60_000, 20)
  return bytes.toString('base64')
}

describe('a picture of a stranger', () => {
  it.each([
    [`data:image/png;base64,${DOT}`, `data:image/png;base64,${DOT}`],
    // The bytes count, not what is said of them.
    [`data:image/svg+xml;base64,${DOT}`, `data:image/png;base64,${DOT}`],
    [`data:image/svg+xml;utf8,<svg ${XMLNS}/>`, drawing('/>')],
    [`data:,%3Csvg ${XMLNS}/%3E`, drawing('/>')],
    // A bare percent sign beside encoded letters.
    [
      `data:image/svg+xml,<svg ${XMLNS}><rect width='100%' fill='%23ff0000'/><text>5%%</text></svg>`,
      drawing('><rect width="100%" fill="#ff0000"/><text>5%%</text></svg>'),
    ],
  ])('is drawn from %s', async (address, drawn) => {
    expect(await loadPicture(address)).toBe(drawn)
  })

  it.each([
    'data:text/html,<b>no picture</b>',
    `data:image/png;base64,${hugePhoto()}`,
    // A photo to some readers, a drawing to others.
    `data:image/png;base64,${btoa(`${atob(DOT)}<svg ${XMLNS}></svg>`)}`,
    'http://192.168.1.1/logo.png',
    `${localnet.url}/control`,
  ])('is not drawn from %s', async address => {
    await expect(loadPicture(address)).rejects.toThrow()
  })

  it('is drawn from the bytes that were judged', async () => {
    const uri = await loadPicture('ipfs://mixed-media/scripted.svg')
    expect(uri).toMatch(/^blob:/)
    // Comes after the load, so the blob has to answer without the network.
    localnet.faults.add({ match: '/', drop: true })
    expect((await fetch(uri)).headers.get('content-type')).toBe('image/svg+xml')
    localnet.faults.clear()
  })
})

it('the wallet’s own services are told by their whole address', () => {
  expect(isOwnPicture(`${localnet.url}/app-hub/imgs/a.png`)).toBe(true)
  expect(isOwnPicture(`${localnet.url}/app-hub/../control`)).toBe(false)
  expect(isOwnPicture(`${localnet.url}/ipfs/a.png`)).toBe(false)
})

it('one download serves all views, ends with the last of them, and leaves nothing in memory', async () => {
  vi.useFakeTimers()
  const loads: AbortSignal[] = []
  const released: string[] = []
  let finish = (_uri: string) => {}
  const store = new PictureStore(
    (_, signal) => {
      loads.push(signal)
      return new Promise(resolve => {
        finish = resolve
      })
    },
    uri => void released.push(uri),
  )
  const views = [store.hold('a'), store.hold('a')]
  views[0]?.giveBack()
  // The same hold given back twice counts once: users goes from 2 to 1, and the load runs on.
  views[0]?.giveBack()
  expect(loads.map(({ aborted }) => aborted)).toEqual([false])
  views[1]?.giveBack()
  expect(loads[0]?.aborted).toBe(true)
  finish('late')
  // Advancing by 0 lets the store's callback run. The entry is gone by then, so the uri goes
  // straight to release.
  await vi.advanceTimersByTimeAsync(0)
  expect(released).toEqual(['late'])

  const view = store.hold('a')
  finish('blob')
  await view.loading
  view.giveBack()
  // Coming back stops the timer and leaving starts it anew, without a third load.
  store.hold('a').giveBack()
  expect(loads.length).toBe(2)
  expect(store.peek('a')).toBe('blob')
  await vi.advanceTimersByTimeAsync(60_000)
  expect([store.peek('a'), released]).toEqual([undefined, ['late', 'blob']])
  vi.useRealTimers()
})
