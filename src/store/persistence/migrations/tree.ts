/** The stored state as one version of the app left it: slice name to the slice's value. */
export type StoredTree = Record<string, unknown>

type Fields = Record<string, unknown>

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

export const isFilled = (value: unknown): value is Fields => isRecord(value) && Object.keys(value).length > 0

export const asList = (value: unknown): unknown[] => (Array.isArray(value) ? value : [])

/** Sets members of a slice; a slice that isn't there is not made. */
export function setMembers(tree: StoredTree, slice: string, members: Fields): StoredTree {
  const value = tree[slice]
  return isRecord(value) ? { ...tree, [slice]: { ...value, ...members } } : tree
}

/** The same, but an empty slice stays empty too. */
export const setMembersIfFilled = (tree: StoredTree, slice: string, members: Fields): StoredTree =>
  isFilled(tree[slice]) ? setMembers(tree, slice, members) : tree

export const mapValues = (record: Fields, change: (value: unknown) => unknown): Fields =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value)]))
