/*
 * Keeps the named stores in one shared browser storage, told apart by a prefix on each key.
 */
import { browserStorage } from './browser/storage'
import type { KeyValueStore } from './keyValueStore'

export type { KeyValueStore }

export const DEFAULT_STORE_ID = 'mmkv.default'

/** Every call with the same id reaches the same entries. */
export function openStore(id: string = DEFAULT_STORE_ID): KeyValueStore {
  // Store "a" keeps key "b" as "a\b"; the separator keeps store "a" from matching the keys of
  // store "ab".
  const prefix = `${id}\\`
  const getAllKeys = () =>
    browserStorage
      .keys()
      .filter(key => key.startsWith(prefix))
      .map(key => key.slice(prefix.length))
  return {
    id,
    getString: key => browserStorage.get(prefix + key),
    set: (key, value) => browserStorage.set(prefix + key, value),
    delete: key => browserStorage.delete(prefix + key),
    // An entry holding an empty text still counts.
    contains: key => browserStorage.get(prefix + key) !== undefined,
    getAllKeys,
    clearAll: () => {
      for (const key of getAllKeys()) browserStorage.delete(prefix + key)
    },
  }
}
