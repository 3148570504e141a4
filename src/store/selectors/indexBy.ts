/**
 * Finds the first item of a list by its key. The index of a list is built once: many components look into the
 * same long one at every change.
 */
export function indexBy<T extends object>(keyOf: (item: T) => string) {
  const indexes = new WeakMap<readonly T[], Map<string, T>>()
  return (list: readonly T[], key: string): T | undefined => {
    let index = indexes.get(list)
    if (!index) {
      index = new Map()
      for (const item of list) if (!index.has(keyOf(item))) index.set(keyOf(item), item)
      indexes.set(list, index)
    }
    return index.get(key)
  }
}
