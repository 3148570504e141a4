import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import { type KeyValueStore, openStore } from '@/platform/keyValueStore'
import { ERROR_EVENTS } from '@/types'
import { CryptoUtils } from '@/utils/CryptoUtils'
import { error } from '@/utils/logger'

/** The name under which an item is stored, which doesn't tell what the item is about. */
export const createKey = (itemKey: string): string =>
  bytesToHex(sha256(utf8ToBytes(itemKey.trim().toLowerCase()))).slice(0, 32)

/** A store of its own, in which every item is encrypted. */
export class SecurePersistedCache {
  readonly #store: KeyValueStore
  #encryptionKey: string | undefined

  constructor(id: string, encryptionKey: string) {
    this.#store = openStore(id)
    this.#encryptionKey = encryptionKey
  }

  #requireKey(): string {
    if (!this.#encryptionKey) throw new Error('Encryption key not set')
    return this.#encryptionKey
  }

  lock(): void {
    this.#encryptionKey = undefined
  }

  unlock(encryptionKey: string): void {
    this.#encryptionKey = encryptionKey
  }

  itemExists(itemKey: string): boolean {
    this.#requireKey()
    return Boolean(this.#store.getString(createKey(itemKey)))
  }

  /** Nothing when the item is absent, or can't be read any more. */
  getItem(itemKey: string): unknown {
    const encryptionKey = this.#requireKey()
    const text = this.#store.getString(createKey(itemKey))
    if (!text) return undefined
    try {
      return JSON.parse(CryptoUtils.decryptState(text, encryptionKey))
    } catch (cause) {
      // The message of a parsing error quotes the text.
      const kind = cause instanceof Error ? cause.name : 'Unknown error'
      error(ERROR_EVENTS.ENCRYPTION, `Error getting item ${itemKey} `, kind)
      return undefined
    }
  }

  setItem(itemKey: string, value: unknown): void {
    this.#store.set(createKey(itemKey), CryptoUtils.encryptState(value, this.#requireKey()))
  }

  removeItem(itemKey: string): void {
    this.#requireKey()
    this.#store.delete(createKey(itemKey))
  }

  /** Deletes every item and forgets the key. */
  reset(): void {
    this.#store.clearAll()
    this.lock()
  }
}
