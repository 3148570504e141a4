/**
 * Keeps texts encrypted with AES-GCM in IndexedDB, or in a map where there is no IndexedDB. All
 * groups share one table and one key. An item lies under its group, a slash and its name, so it
 * can't collide with the key's own entry, which has no slash. The key is loaded or made when first
 * needed, and each item is stored as one byte array, the initialization vector in front.
 */
export interface SealedItems {
  get(name: string): Promise<string | undefined>
  set(name: string, value: string): Promise<void>
  delete(name: string): Promise<void>
}

interface Table {
  get(name: string): Promise<unknown>
  /** What must not be lost with the power is written out before the promise settles. */
  put(name: string, value: unknown, durability: IDBTransactionDurability): Promise<void>
  /** Stores the value unless there is one, and gives back the one that stands. */
  putOnce(name: string, value: unknown): Promise<unknown>
  delete(name: string): Promise<void>
}

const DATABASE = 'nembra-phone'
const TABLE = 'sealed'
const KEY_NAME = 'key'

function inMemory(): Table {
  const entries = new Map<string, unknown>()
  return {
    get: async name => entries.get(name),
    put: async (name, value) => {
      entries.set(name, value)
    },
    putOnce: async (name, value) => {
      if (!entries.has(name)) entries.set(name, value)
      return entries.get(name)
    },
    delete: async name => {
      entries.delete(name)
    },
  }
}

function inDatabase(): Table {
  // One opening serves all operations; if it fails, each of them rejects until the page is loaded
  // again.
  const opening = new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open(DATABASE, 1)
    request.onupgradeneeded = () => request.result.createObjectStore(TABLE)
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
  // Settles when the transaction completes, not when a request succeeds, so a write has been
  // committed by then. The work must issue its requests without awaiting anything else, because an
  // idle transaction commits by itself.
  async function run<T>(
    mode: IDBTransactionMode,
    work: (table: IDBObjectStore, done: (value: T) => void) => void,
    durability: IDBTransactionDurability = 'relaxed',
  ) {
    const database = await opening
    return new Promise<T | undefined>((resolve, reject) => {
      const transaction = database.transaction(TABLE, mode, { durability })
      let result: T | undefined
      work(transaction.objectStore(TABLE), value => {
        result = value
      })
      transaction.oncomplete = () => resolve(result)
      transaction.onabort = () => reject(transaction.error)
    })
  }
  const read = (table: IDBObjectStore, name: string, done: (value: unknown) => void) => {
    const request = table.get(name)
    request.onsuccess = () => done(request.result)
  }
  return {
    get: name => run<unknown>('readonly', (table, done) => read(table, name, done)),
    put: async (name, value, durability) => {
      await run('readwrite', table => table.put(value, name), durability)
    },
    // Reading and writing share one readwrite transaction, and those on the same store run one
    // after another, so no other tab can write in between.
    putOnce: (name, value) =>
      run<unknown>('readwrite', (table, done) =>
        read(table, name, held => {
          if (held === undefined) table.put(value, name)
          done(held ?? value)
        }),
      ),
    delete: async name => {
      await run('readwrite', table => table.delete(name))
    },
  }
}

const table = typeof indexedDB === 'undefined' ? inMemory() : inDatabase()
let sealingKey: Promise<CryptoKey> | undefined

async function loadKey(): Promise<CryptoKey> {
  const held = await table.get(KEY_NAME)
  if (held) return held as CryptoKey
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ])
  // Two tabs may start together: whichever key was stored first serves both.
  return (await table.putOnce(KEY_NAME, fresh)) as CryptoKey
}

function getKey(): Promise<CryptoKey> {
  // Callers at the same time share one promise. A failure clears it, so that the next call tries
  // again instead of meeting the old error.
  sealingKey ??= loadKey().catch(error => {
    sealingKey = undefined
    throw error
  })
  return sealingKey
}

/** Texts sealed under a key that the browser never hands out. */
export function openSealedItems(group: string, durability: IDBTransactionDurability = 'strict'): SealedItems {
  const path = (name: string) => `${group}/${name}`
  return {
    async get(name) {
      const sealed = await table.get(path(name))
      // A missing item reads as undefined, while one that can't be decrypted rejects.
      if (!(sealed instanceof Uint8Array)) return undefined
      const plain = await crypto.subtle.decrypt(
        { name: 'AES-GCM', iv: sealed.slice(0, 12) },
        await getKey(),
        sealed.slice(12),
      )
      return new TextDecoder().decode(plain)
    },
    async set(name, value) {
      // AES-GCM must not meet the same vector twice under one key, so each write draws a new one,
      // even for an unchanged text.
      const iv = crypto.getRandomValues(new Uint8Array(12))
      const body = await crypto.subtle.encrypt(
        { name: 'AES-GCM', iv },
        await getKey(),
        new TextEncoder().encode(value),
      )
      // The text "abc" takes 12 bytes of vector, 3 of ciphertext and 16 of authentication tag: 31
      // in all.
      const sealed = new Uint8Array(12 + body.byteLength)
      sealed.set(iv)
      sealed.set(new Uint8Array(body), 12)
      await table.put(path(name), sealed, durability)
    },
    async delete(name) {
      // A write is slow, and a first start deletes what was never there.
      if ((await table.get(path(name))) !== undefined) await table.delete(path(name))
    },
  }
}
