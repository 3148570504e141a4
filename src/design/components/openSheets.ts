import { useSyncExternalStore } from 'react'

/** The sheets on the screen, the topmost last. */
let openSheets: readonly string[] = []
const listeners = new Set<() => void>()

function change(next: readonly string[]) {
  openSheets = next
  for (const listener of listeners) listener()
}

/** Returns what takes the sheet from the list again. */
export function addSheet(id: string) {
  change([...openSheets, id])
  return () => change(openSheets.filter(other => other !== id))
}

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export const useTopSheet = () => useSyncExternalStore(subscribe, () => openSheets.at(-1))
