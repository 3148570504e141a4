/*
 * Builds devices, accounts and an in-memory key-value store for tests. The record builders turn a
 * few digits into full addresses, so an account belongs to a device when its root digits equal the
 * device's digits. Fields passed in override the defaults.
 */
import type { KeyValueStore } from '@/platform/keyValueStore'
import { type Account, DEVICE_TYPE, type Device, type WatchedAccount } from '@/types'

/** A well-formed address that ends in these digits. */
export const address = (digits: string): string => `0x${digits.padStart(40, '0')}`

/** The same address as another writer might spell it. */
export const shouted = (text: string): string => `0x${text.slice(2).toUpperCase()}`

export const device = (digits: string, fields: Partial<Device> = {}): Device => ({
  rootAddress: address(digits),
  alias: 'Wallet 1',
  type: DEVICE_TYPE.LOCAL_MNEMONIC,
  index: 0,
  position: 0,
  ...fields,
})

export const account = (digits: string, root: string, fields: Partial<Account> = {}): Account => ({
  address: address(digits),
  alias: 'Account 1',
  rootAddress: address(root),
  index: 0,
  visible: true,
  ...fields,
})

/**
 * It is its own root: address and rootAddress come from the same digits, and the index is -1
 * instead of a place in a wallet.
 */
export const watched = (digits: string): WatchedAccount => ({
  ...account(digits, digits, { index: -1 }),
  type: DEVICE_TYPE.LOCAL_WATCHED,
})

export interface Memory extends KeyValueStore {
  /**
   * The very Map behind the methods: writing to it directly gets past isFull.
   */
  entries: Map<string, string>
  /** While set, every write fails as on a full disk. */
  isFull: boolean
}

export function createMemory(): Memory {
  const entries = new Map<string, string>()
  const memory: Memory = {
    id: 'memory',
    entries,
    isFull: false,
    getString: key => entries.get(key),
    set: (key, value) => {
      // Read from the object at each write, so a test can switch it at any time. Deleting still
      // works while it is set.
      if (memory.isFull) throw new Error('No space left')
      entries.set(key, value)
    },
    delete: key => {
      entries.delete(key)
    },
    contains: key => entries.has(key),
    // A copy, so a caller may delete keys while looping over it.
    getAllKeys: () => [...entries.keys()],
    clearAll: () => entries.clear(),
  }
  return memory
}
