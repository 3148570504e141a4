/** Texts that survive a reload; in tests outside a browser they live in memory. */
export interface BrowserStorage {
  get(key: string): string | undefined
  set(key: string, value: string): void
  delete(key: string): void
  keys(): string[]
}

function inMemory(): BrowserStorage {
  const entries = new Map<string, string>()
  return {
    get: key => entries.get(key),
    set: (key, value) => {
      entries.set(key, value)
    },
    delete: key => {
      entries.delete(key)
    },
    keys: () => [...entries.keys()],
  }
}

function inPage(storage: Storage): BrowserStorage {
  return {
    get: key => storage.getItem(key) ?? undefined,
    set: (key, value) => storage.setItem(key, value),
    delete: key => storage.removeItem(key),
    keys: () => Object.keys(storage),
  }
}

export const browserStorage: BrowserStorage =
  typeof window !== 'undefined' && window.localStorage ? inPage(window.localStorage) : inMemory()

/** Holds the id that the push service knows this phone by. */
export const PUSH_USER_KEY = 'nembra.push-user'
