import { isRecord } from './migrations/tree'

const isStructure = (value: unknown) => Array.isArray(value) || isRecord(value)

/**
 * The stored value with the lists and records that the slice's reducers rely on: missing ones come from
 * the initial state. Nothing when it has another shape altogether.
 */
export function completeSlice(initial: unknown, stored: unknown): unknown {
  if (Array.isArray(initial)) return Array.isArray(stored) ? stored : undefined
  if (!isRecord(initial)) return stored
  if (!isRecord(stored)) return undefined
  let result = stored
  for (const [name, value] of Object.entries(initial)) {
    if (!isStructure(value)) continue
    const completed = completeSlice(value, stored[name] ?? value)
    if (completed === undefined) return undefined
    // A slice that lacks nothing keeps its identity, which tells that it needn't be written again.
    if (completed !== stored[name]) result = { ...result, [name]: completed }
  }
  return result
}
