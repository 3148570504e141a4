import { openSealedItems } from './browser/sealedItems'
import type { secureStore as deviceStore } from './secureStore'

const items = openSealedItems('secure-store')

export const secureStore: typeof deviceStore = {
  get: async name => (await items.get(name)) ?? null,
  set: (name, value) => items.set(name, value),
  delete: name => items.delete(name),
}
