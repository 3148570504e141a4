/*
 * Checks how addresses, files and metadata written by strangers are turned into something the app
 * can show, and how the results are cached. Media and metadata are fetched from a local network
 * whose requests can be dropped, which shows whether a second answer came from the cache. The
 * cache tests use a plain map in place of the encrypted one, and fake timers, since `keepCached`
 * writes only after a delay.
 */
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest'
import type { NFTMediaType } from '@/types'
import { MediaUtils } from '@/utils/MediaUtils'
import { strangersUrl } from '@/utils/strangersUrl'
import { keepCached, readCached } from './boundedCache'
import { readMetadata } from './readMetadata'
import { resolveMedia } from './resolveMedia'
import { resolveMetadata } from './resolveMetadata'
import { readInlineMetadata } from './storageNetworks'

const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
afterAll(() => localnet.stop())

/** As the encrypted one: names count without their letter case. */
function createCache() {
  const items = new Map<string, unknown>()
  return {
    items,
    getItem: (name: string) => items.get(name.toLowerCase()),
    setItem: (name: string, value: unknown) => void items.set(name.toLowerCase(), value),
    removeItem: (name: string) => void items.delete(name.toLowerCase()),
  }
}

let cache = createCache()
// A new cache object also has no waiting items, since those are kept by cache.
beforeEach(() => {
  cache = createCache()
  localnet.faults.clear()
})

describe('an address from a stranger', () => {
  it.each([
    'javascript:alert(1)',
    'file:///etc/passwd',
    'intent://x#Intent;end',
    'http://localhost/x',
    'http://printer/x',
    'http://nas.local./x',
    'http://0x7f.1/x',
    'https://2130706433/',
    'http://192.168.0.1/reboot',
    'http://172.20.1.1/',
    'http://169.254.169.254/latest',
    'http://[::1]/',
    'http://[::ffff:10.0.0.1]/',
    `${localnet.url}/control`,
    'ipfs://../control',
    'nonsense',
  ])('is not loaded when it is %s', uri => {
    expect(strangersUrl(uri)).toBeUndefined()
  })

  it.each([
    'https://a.example/x.png',
    'http://172.32.1.1/',
    'https://fc.example/',
    'data:image/png;base64,AA',
  ])('is loaded when it is %s', uri => {
    expect(strangersUrl(uri)).toBe(uri)
  })
})

it('tells a file by its first bytes', () => {
  // One byte for each character, which holds because the characters used are all below 256.
  const bytes = (text: string) => Uint8Array.from(text, character => character.charCodeAt(0))
  const type = (text: string) => MediaUtils.resolveMimeTypeFromRawData(bytes(text))
  // Three bytes are not enough for a JPEG; the fourth settles it.
  expect(type('\xff\xd8\xff')).toBeNull()
  expect(type('\xff\xd8\xff\xe0')).toBe('image/jpeg')
  expect(type('BMnothing')).toBe('image/bmp')
  expect(type('RIFF\0\0\0\0WEBP')).toBe('image/webp')
  // Sound files begin with RIFF as well, so the four letters after the size decide.
  expect(type('RIFF\0\0\0\0WAVE')).toBeNull()
  expect(type('<?xml version="1.0"?><svg xmlns="">')).toBe('image/svg+xml')
  // After 97 spaces the tag ends at the 101st byte, too far in to be found.
  expect(type(`${' '.repeat(97)}<svg`)).toBeNull()
})

describe('media', () => {
  const gateway = `${localnet.url}/ipfs/mixed-media`

  it.each([
    ['ipfs://mixed-media/photo.jpg', 'image/jpeg'],
    ['ipfs://mixed-media/scripted.svg', 'image/svg+xml'],
    ['ar://Arweave-Picture', 'image/png'],
  ])('%s is downloaded once', async (uri, mime) => {
    const media = await resolveMedia(uri, cache)
    expect(media).toMatchObject({
      mime,
      mediaType: 'image',
      image: expect.stringContaining(`data:${mime};base64,`),
    })
    // Drops every request, so the equal answer that follows can't have been downloaded.
    localnet.faults.add({ match: '/', drop: true })
    expect(await resolveMedia(uri, cache)).toEqual(media)
  })

  it.each<[string, string, `${NFTMediaType}`]>([
    ['clip.webm', 'video/webm', 'video'],
    ['large.png', 'image/png', 'image'],
  ])('%s is left to the view, with its true type', async (file, mime, mediaType) => {
    const media = await resolveMedia(`ipfs://mixed-media/${file}`, cache)
    // The address of the gateway is handed on instead of a data URL, and the view loads the file
    // itself.
    expect(media).toEqual({ image: `${gateway}/${file}`, mime, mediaType })
    expect(cache.items.size).toBe(0)
  })

  it('of an address that must not be loaded is empty', async () => {
    expect(await resolveMedia('http://192.168.1.1/x.png')).toMatchObject({ image: '', mediaType: 'image' })
  })
})

describe('metadata', () => {
  // Keys count without their letter case, and numbers and booleans become text. A value of the
  // wrong kind is left out by itself: the entry 'Hat' goes, its neighbours stay, and the same
  // trait may occur twice. The date 9e99 lies beyond what a JavaScript `Date` can hold.
  it('keeps what has the right kind, whatever else a stranger wrote', () => {
    expect(
      readMetadata({
        NAME: 7,
        Description: ['x'],
        image: { url: 'x' },
        date: 9e99,
        rank: 3,
        rarity: null,
        external_url: 'javascript:alert(1)',
        attributes: [{ trait_type: 'Eyes', value: 1 }, 'Hat', { trait_type: 'Eyes', value: true }],
      }),
    ).toEqual({
      name: '7',
      rank: '3',
      attributes: [
        { trait_type: 'Eyes', value: '1' },
        { trait_type: 'Eyes', value: 'true' },
      ],
    })
    expect(readMetadata({ date: '2024-02-30x' })).toEqual({})
    // Digits in a text are taken as milliseconds.
    expect(readMetadata({ date: '1700000000000' })).toEqual({ date: 1_700_000_000_000 })
    // 20,000 characters. Uncut, the 500 attributes below would come to 20 million.
    const long = 'x\n'.repeat(10_000)
    const { attributes = [], name = '' } =
      readMetadata({ name: long, attributes: Array(500).fill({ trait_type: long, value: long }) }) ?? {}
    expect(name.length).toBeLessThan(100)
    expect(JSON.stringify(attributes).length).toBeLessThan(50_000)
    expect(readMetadata(['a list'])).toBeUndefined()
  })

  it('can lie in the address itself, in each of the ways that contracts write it', () => {
    // The umlaut shows whether base64 is read as UTF-8. The bare percent sign is no valid escape,
    // so the unencoded form would make `decodeURIComponent` throw.
    const document = { name: 'Tür 100%' }
    const text = JSON.stringify(document)
    for (const written of [
      `;base64,${Buffer.from(text).toString('base64')}`,
      `,${encodeURIComponent(text)}`,
      `,${text}`,
    ]) {
      expect(readInlineMetadata(`data:application/json${written}`)).toEqual(document)
    }
  })

  it('is read once from the storage networks, and not at all beyond 1 MiB', async () => {
    expect(await resolveMetadata('ar://arweave-metadata', cache)).toMatchObject({ name: 'Kept for ever' })
    // Too large a document gives undefined, like one that isn't there, and doesn't throw.
    expect(await resolveMetadata('ipfs://hostile/7.json', cache)).toBeUndefined()
    localnet.faults.add({ match: '/', drop: true })
    expect(await resolveMetadata('ar://arweave-metadata', cache)).toMatchObject({ name: 'Kept for ever' })
  })
})

it('a cache tells letter case apart, and drops its oldest items for new ones', () => {
  vi.useFakeTimers()
  // Ten letters make 12 characters of JSON with the quotes, counted twice: 24. Two items take 48
  // and fit, a third makes 72, so the oldest has to go.
  const room = 60
  keepCached(cache, 'ipfs://Qa', 'x'.repeat(10), room)
  keepCached(cache, 'ipfs://QA', 'y'.repeat(10), room)
  // Nothing is written yet: these answers come from what still waits.
  expect([readCached(cache, 'ipfs://Qa'), readCached(cache, 'ipfs://QA')]).toEqual([
    'xxxxxxxxxx',
    'yyyyyyyyyy',
  ])
  keepCached(cache, 'ipfs://QB', 'z'.repeat(10), room)
  // 92 characters of JSON count as 184, more than the whole room, so it is refused at once and
  // pushes nothing out.
  keepCached(cache, 'ipfs://QC', 'too large'.repeat(10), room)
  vi.runAllTimers()
  expect(['Qa', 'QA', 'QB', 'QC'].map(id => !!readCached(cache, `ipfs://${id}`))).toEqual([
    false,
    true,
    true,
    false,
  ])
  vi.useRealTimers()
})

it('a cache writes its list once for all that comes together, and nothing once it is locked', () => {
  vi.useFakeTimers()
  const setItem = vi.spyOn(cache, 'setItem')
  for (let i = 0; i < 50; i++) keepCached(cache, `ipfs://${i}`, i, 1000)
  vi.runAllTimers()
  // 50 items and one list.
  expect(setItem).toHaveBeenCalledTimes(51)
  keepCached(cache, 'ipfs://late', 1, 1000)
  // The list is read before anything is written, so a cache that throws here gets no write at all,
  // and the count below stays at 51.
  cache.getItem = () => {
    throw new Error('Encryption key not set')
  }
  vi.runAllTimers()
  expect(setItem).toHaveBeenCalledTimes(51)
  vi.useRealTimers()
})
