import { useCallback, useEffect, useRef } from 'react'
import { useBottomSheetModal } from './useBottomSheetModal'

/** The sheet can't take the opposite order before it has begun to follow one. */
const SETTLING_MS = 100

/**
 * A sheet that is open while there is something to tell. One that the user dismisses stays away until `reason`
 * is another. The result's `onDismiss` belongs to the sheet.
 */
export function useSheetWhile(reason: string | undefined) {
  const { ref, onOpen, onClose } = useBottomSheetModal()
  const phase = useRef<'closed' | 'open' | 'closing'>('closed')
  const isWanted = useRef(false)

  const follow = useCallback(() => {
    if (isWanted.current && phase.current === 'closed') {
      phase.current = 'open'
      onOpen()
    } else if (!isWanted.current && phase.current === 'open') {
      phase.current = 'closing'
      onClose()
    }
  }, [onOpen, onClose])

  useEffect(() => {
    const timer = setTimeout(() => {
      isWanted.current = reason !== undefined
      follow()
    }, SETTLING_MS)
    return () => clearTimeout(timer)
  }, [reason, follow])

  const onDismiss = useCallback(() => {
    const isByUser = phase.current === 'open'
    phase.current = 'closed'
    // What came up while it closed still has to be told.
    if (!isByUser) follow()
  }, [follow])
  return { ref, onDismiss }
}
