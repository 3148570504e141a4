import { createMMKV } from 'react-native-mmkv'

/** A small store with names, read and written at once. A write that fails throws. */
export interface KeyValueStore {
  id: string
  getString(key: string): string | undefined
  set(key: string, value: string): void
  delete(key: string): void
  contains(key: string): boolean
  getAllKeys(): string[]
  clearAll(): void
}

export const DEFAULT_STORE_ID = 'mmkv.default'

/** Every call with the same id reaches the same entries. */
export function openStore(id: string = DEFAULT_STORE_ID): KeyValueStore {
  const store = createMMKV({ id })
  return {
    id,
    getString: key => store.getString(key),
    set: (key, value) => store.set(key, value),
    delete: key => {
      store.remove(key)
    },
    contains: key => store.contains(key),
    getAllKeys: () => store.getAllKeys(),
    clearAll: () => store.clearAll(),
  }
}
