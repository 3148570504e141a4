import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import { z } from 'zod'
import type { SecurePersistedCache } from '@/store/caches/SecurePersistedCache'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'

export type Cache = Pick<SecurePersistedCache, 'getItem' | 'setItem' | 'removeItem'>

const LIST = 'stored items'
/** Encrypted text is written with two digits for each byte. */
const GROWTH = 2
const WRITE_DELAY = 5000

/** Names with their sizes, oldest first. */
const listSchema = z.array(z.tuple([z.string(), z.number()])).catch([])

/** The cache takes names that differ only in letter case for one: in these addresses it counts. */
const nameOf = (address: string) => bytesToHex(sha256(utf8ToBytes(address)))

interface Arrivals {
  items: Map<string, { value: unknown; size: number }>
  /** Characters that the whole cache may take. */
  room: number
}

/** What waits to be written, by its cache. */
const arrivals = new WeakMap<Cache, Arrivals>()

export function readCached(cache: Cache, address: string): unknown {
  const name = nameOf(address)
  return arrivals.get(cache)?.items.get(name)?.value ?? cache.getItem(name)
}

/**
 * Written together with what else comes within a few seconds: each writing has the whole list encrypted.
 * The oldest items make room. What can't be kept is asked for again: that fails nobody.
 */
export function keepCached(cache: Cache, address: string, value: unknown, room: number): void {
  const size = JSON.stringify(value).length * GROWTH
  if (size > room) return
  let waiting = arrivals.get(cache)
  if (!waiting) {
    waiting = { items: new Map(), room }
    arrivals.set(cache, waiting)
    setTimeout(() => write(cache), WRITE_DELAY)
  }
  waiting.items.set(nameOf(address), { value, size })
}

/** A cache that was locked or emptied meanwhile has no key any more, and refuses. */
function write(cache: Cache): void {
  const waiting = arrivals.get(cache)
  arrivals.delete(cache)
  if (!waiting) return
  const { items, room } = waiting
  try {
    const list = listSchema.parse(cache.getItem(LIST)).filter(([known]) => !items.has(known))
    const added = [...items].map(([name, { size }]): [string, number] => [name, size])
    const all = [...list, ...added]
    let taken = all.reduce((sum, [, size]) => sum + size, 0)
    while (taken > room) {
      const [oldest, size] = all.shift()!
      if (!items.delete(oldest)) cache.removeItem(oldest)
      taken -= size
    }
    // First, so that nothing is ever stored that the list doesn't know.
    cache.setItem(LIST, all)
    for (const [name, { value }] of items) cache.setItem(name, value)
  } catch (cause) {
    warn(ERROR_EVENTS.NFT, 'NFT data not kept', cause)
  }
}
