/*
 * Every order goes through one ref. An opening can be put off by a timer, which closing, a newer
 * delay or unmounting cancels.
 */
import { useCallback, useEffect, useRef } from 'react'
import { type BottomSheetRef, useBottomSheetRef } from './useBottomSheetRef'

/** Opens and closes one sheet, its own or that of the reference given. */
export function useBottomSheetModal({ externalRef }: { externalRef?: BottomSheetRef } = {}) {
  // Made even when a reference is given, since hooks must run in the same order at each drawing.
  const ownRef = useBottomSheetRef()
  const ref = externalRef ?? ownRef
  const delayed = useRef<ReturnType<typeof setTimeout>>(undefined)

  const onOpen = useCallback(() => ref.current?.present(), [ref])
  const onClose = useCallback(() => {
    // Otherwise a sheet told to open in 300 ms and closed after 100 would still come up at 300.
    clearTimeout(delayed.current)
    ref.current?.dismiss()
  }, [ref])
  const openWithDelay = useCallback(
    (ms: number) => {
      clearTimeout(delayed.current)
      delayed.current = setTimeout(onOpen, ms)
    },
    [onOpen],
  )
  useEffect(() => () => clearTimeout(delayed.current), [])

  return { ref, onOpen, onClose, openWithDelay }
}
