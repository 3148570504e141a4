import { createMMKV, type MMKV } from 'react-native-mmkv'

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
  // Opened at the first use: an iPhone may load the program before its owner has unlocked it for the
  // first time, and a store opened then looks empty for as long as the program runs.
  let opened: MMKV | undefined
  const open = () => {
    opened ??= createMMKV({ id })
    return opened
  }
  return {
    id,
    getString: key => open().getString(key),
    set: (key, value) => open().set(key, value),
    delete: key => {
      open().remove(key)
    },
    contains: key => open().contains(key),
    getAllKeys: () => open().getAllKeys(),
    clearAll: () => open().clearAll(),
  }
}
