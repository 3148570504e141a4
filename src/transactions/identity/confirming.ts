import { useEffect, useSyncExternalStore } from 'react'
import { createEmitter } from '@/platform/emitter'

let count = 0
const changes = createEmitter<void>()

function change(by: 1 | -1): void {
  count += by
  changes.emit()
}

/** Says that the user is confirming something, or that it is going out: nothing may move beneath. */
export function useConfirming(isConfirming: boolean): void {
  useEffect(() => {
    if (!isConfirming) return
    change(1)
    return () => change(-1)
  }, [isConfirming])
}

const isOn = () => count > 0

/** Whether that is so on any screen, also on one that another tab hides. */
export const useIsConfirming = (): boolean => useSyncExternalStore(changes.subscribe, isOn, isOn)
