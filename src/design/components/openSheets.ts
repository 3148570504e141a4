import { useSyncExternalStore } from 'react'
import { createEmitter } from '@/platform/emitter'

type OpenSheet = { name: string; leavingSince?: number }

/** Shorter than that no sheet needs to sink, but where less motion is wanted it is gone at once. */
const DOUBLE_TAP_MS = 300

/** The sheets on the screen, the topmost last. */
let openSheets: readonly OpenSheet[] = []
const changes = createEmitter<void>()

function change(next: readonly OpenSheet[]) {
  openSheets = next
  changes.emit()
}

let justLeft = 0

/** The second half of a double tap was meant for the sheet that closed at the first. */
function awaitSecondTap(since = Date.now()) {
  const rest = since + DOUBLE_TAP_MS - Date.now()
  if (rest <= 0) return
  justLeft += 1
  setTimeout(
    () => {
      justLeft -= 1
      changes.emit()
    },
    Math.min(rest, DOUBLE_TAP_MS),
  )
}

/** Returns what takes the sheet from the list again. */
export function addSheet(name: string) {
  change([...openSheets, { name }])
  return () => {
    awaitSecondTap(openSheets.find(sheet => sheet.name === name)?.leavingSince)
    change(openSheets.filter(sheet => sheet.name !== name))
  }
}

export function setSheetLeaving(name: string) {
  change(openSheets.map(sheet => (sheet.name === name ? { name, leavingSince: Date.now() } : sheet)))
}

/** Whether what lies beneath a closed sheet still has to let taps go by. */
export const useHasSheetJustLeft = () => useSyncExternalStore(changes.subscribe, () => justLeft > 0)

export const useTopSheet = () => useSyncExternalStore(changes.subscribe, () => openSheets.at(-1)?.name)

export const useIsSheetLeaving = (name: string) =>
  useSyncExternalStore(changes.subscribe, () =>
    openSheets.some(sheet => sheet.name === name && sheet.leavingSince !== undefined),
  )
