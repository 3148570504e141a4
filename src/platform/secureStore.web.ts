import { openSealedItems } from './browser/sealedItems'
import type { secureStore as deviceStore } from './secureStore'

// Keys of caches, which can be filled again.
const items = openSealedItems('secure-store', 'relaxed')

export const secureStore: typeof deviceStore = {
  get: async name => (await items.get(name)) ?? null,
  set: (name, value) => items.set(name, value),
  delete: name => items.delete(name),
}
