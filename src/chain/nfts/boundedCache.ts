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

/** Names with their sizes, oldest first. */
const listSchema = z.array(z.tuple([z.string(), z.number()])).catch([])

/** The cache takes names that differ only in letter case for one: in these addresses it counts. */
const nameOf = (address: string) => bytesToHex(sha256(utf8ToBytes(address)))

export const readCached = (cache: Cache, address: string): unknown => cache.getItem(nameOf(address))

/** The oldest items make room. What can't be kept is asked for again: that fails nobody. */
export function keepCached(cache: Cache, address: string, value: unknown, room: number): void {
  const name = nameOf(address)
  const size = JSON.stringify(value).length * GROWTH
  if (size > room) return
  try {
    const list = listSchema.parse(cache.getItem(LIST)).filter(([known]) => known !== name)
    let taken = list.reduce((sum, [, itemSize]) => sum + itemSize, size)
    while (taken > room) {
      const [oldest, itemSize] = list.shift()!
      cache.removeItem(oldest)
      taken -= itemSize
    }
    // First, so that nothing is ever stored that the list doesn't know.
    cache.setItem(LIST, [...list, [name, size]])
    cache.setItem(name, value)
  } catch (cause) {
    warn(ERROR_EVENTS.NFT, 'NFT data not kept', cause)
  }
}
