/*
 * Checks that items written through one cache instance can be read through a second, that
 * simultaneous first requests share one key, and that a key that can't be read costs the items but
 * not the cache. The tests share one id and also look at the raw store under it, so each depends
 * on the cleanup after the one before.
 */
import { afterEach, describe, expect, it, vi } from 'vitest'
import { openStore } from '@/platform/keyValueStore'
import { secureStore } from '@/platform/secureStore'
import { ThemeEnum } from '@/types'
import { initEncryption, openCache } from './openCache'
import { readThemeMode, storeThemeMode } from './themeMode'

const ID = 'cache'

afterEach(async () => {
  vi.restoreAllMocks()
  // Items and key go together: a key left behind would be found and used again by the next test.
  openStore(ID).clearAll()
  await secureStore.delete(ID)
})

describe('an encrypted cache', () => {
  it('finds its items after a restart, under names and texts that tell nothing', async () => {
    const cache = await openCache(ID)
    cache.setItem(' IPFS://Cats/1', { name: 'Tom' })
    // Trimming and lower-casing come before hashing, so both spellings lead to one stored name.
    expect((await openCache(ID)).getItem('ipfs://cats/1 ')).toEqual({ name: 'Tom' })
    const store = openStore(ID)
    const [name] = store.getAllKeys()
    expect(name).toMatch(/^[0-9a-f]{32}$/)
    expect(store.getString(name)).toMatch(/^[0-9a-f]+$/)
    expect(cache.getItem('absent')).toBeUndefined()
  })

  it('gets one key, however many ask for the first', async () => {
    const [one, other] = await Promise.all([initEncryption(ID), initEncryption(ID)])
    // 64 random bytes, written as two hex digits each.
    expect(one).toMatch(/^[0-9a-f]{128}$/)
    expect(other).toBe(one)
  })

  it('starts empty under a new key when its own can’t be read or stored', async () => {
    const cache = await openCache(ID)
    cache.setItem('a', 1)
    vi.spyOn(secureStore, 'get').mockRejectedValue(new Error('keychain'))
    vi.spyOn(secureStore, 'set').mockRejectedValue(new Error('keychain'))
    const next = await openCache(ID)
    // `findOrMakeKey` clears the store before it tries to store the new key, so the rejected `set`
    // can't keep the old item alive.
    expect(openStore(ID).getAllKeys()).toEqual([])
    next.setItem('a', 2)
    expect(next.getItem('a')).toBe(2)
    // The first instance still holds the old key: decrypting what `next` stored fails, and
    // `getItem` turns that into undefined.
    expect(cache.getItem('a')).toBeUndefined()
  })

  it('answers nobody after a reset, until it is opened again', async () => {
    const cache = await openCache(ID)
    cache.setItem('a', 1)
    cache.reset()
    expect(() => cache.getItem('a')).toThrow('Encryption key not set')
    // `reset` leaves the key in the secure store, so this finds the same one again, while the
    // items are gone.
    cache.unlock(await initEncryption(ID))
    expect(cache.itemExists('a')).toBe(false)
  })
})

it('the theme is the system’s until another is chosen', async () => {
  const cache = await openCache(ID)
  cache.setItem('Nembra_Theme_Mode_key', 'purple')
  expect(readThemeMode(cache)).toBe(ThemeEnum.SYSTEM)
  storeThemeMode(cache, ThemeEnum.DARK)
  expect(readThemeMode(await openCache(ID))).toBe(ThemeEnum.DARK)
})
