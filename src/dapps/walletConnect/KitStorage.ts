import type { SecurePersistedCache } from '@/store/caches/SecurePersistedCache'

/** Where the kit keeps its keys and sessions. */
export class KitStorage {
  private isClosed = false

  constructor(private readonly opening: Promise<SecurePersistedCache>) {}

  /** Whatever the kit still writes afterwards is dropped. */
  close(): void {
    this.isClosed = true
  }

  // The caller names the type that it once stored.
  getItem = async <T>(key: string): Promise<T | undefined> =>
    (await this.use())?.getItem(key) as T | undefined

  setItem = async (key: string, value: unknown): Promise<void> => (await this.use())?.setItem(key, value)

  removeItem = async (key: string): Promise<void> => (await this.use())?.removeItem(key)

  // The names of what is stored can't be read back, and the kit never asks for them.
  getKeys = async (): Promise<string[]> => []
  getEntries = async <T>(): Promise<[string, T][]> => []

  private async use(): Promise<SecurePersistedCache | undefined> {
    const cache = await this.opening
    return this.isClosed ? undefined : cache
  }
}
