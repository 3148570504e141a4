import { useSyncExternalStore } from 'react'

type OpenSheet = { name: string; isLeaving: boolean }

/** The sheets on the screen, the topmost last. */
let openSheets: readonly OpenSheet[] = []
const listeners = new Set<() => void>()

function change(next: readonly OpenSheet[]) {
  openSheets = next
  for (const listener of listeners) listener()
}

/** Returns what takes the sheet from the list again. */
export function addSheet(name: string) {
  change([...openSheets, { name, isLeaving: false }])
  return () => change(openSheets.filter(sheet => sheet.name !== name))
}

export function setSheetLeaving(name: string) {
  change(openSheets.map(sheet => (sheet.name === name ? { name, isLeaving: true } : sheet)))
}

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export const useTopSheet = () => useSyncExternalStore(subscribe, () => openSheets.at(-1)?.name)

export const useIsSheetLeaving = (name: string) =>
  useSyncExternalStore(subscribe, () => openSheets.some(sheet => sheet.name === name && sheet.isLeaving))
