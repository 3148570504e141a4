import { useSyncExternalStore } from 'react'
import { createEmitter } from '@/platform/emitter'

type OpenSheet = { name: string; isLeaving: boolean }

/** The sheets on the screen, the topmost last. */
let openSheets: readonly OpenSheet[] = []
const changes = createEmitter<void>()

function change(next: readonly OpenSheet[]) {
  openSheets = next
  changes.emit()
}

/** Returns what takes the sheet from the list again. */
export function addSheet(name: string) {
  change([...openSheets, { name, isLeaving: false }])
  return () => change(openSheets.filter(sheet => sheet.name !== name))
}

export function setSheetLeaving(name: string) {
  change(openSheets.map(sheet => (sheet.name === name ? { name, isLeaving: true } : sheet)))
}

export const useTopSheet = () => useSyncExternalStore(changes.subscribe, () => openSheets.at(-1)?.name)

export const useIsSheetLeaving = (name: string) =>
  useSyncExternalStore(changes.subscribe, () =>
    openSheets.some(sheet => sheet.name === name && sheet.isLeaving),
  )
