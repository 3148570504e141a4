/*
 * Gives a screen the scanner sheet as an element, together with a function that opens it. Opening
 * asks for the camera permission first, and the sheet is opened only when that is granted.
 */
import { useCallback, useMemo } from 'react'
import { Keyboard } from 'react-native'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import type { ScanTarget } from '@/types'
import { ScanBottomSheet } from './ScanBottomSheet'
import { useCameraPermissions } from './useCameraPermissions'

type Options = {
  onScan: (text: string) => void
  /** Keep the list itself from drawing to drawing. */
  targets: readonly ScanTarget[]
}

/** `RenderCameraModal` is an element: the screen places it once in its tree. */
export function useCameraBottomSheet({ onScan, targets }: Options) {
  const { ref, onOpen, onClose } = useBottomSheetModal()
  const { checkPermissions } = useCameraPermissions({ onCanceled: onClose })

  // The element stays the same until one of these values changes; an `onScan` made anew on each
  // drawing would undo that.
  const RenderCameraModal = useMemo(
    () => <ScanBottomSheet ref={ref} target={targets} onScan={onScan} onClose={onClose} />,
    [ref, targets, onScan, onClose],
  )
  const handleOpenCamera = useCallback(async () => {
    // Done before the wait, so that the keyboard doesn't stay up behind the permission question.
    Keyboard.dismiss()
    if (await checkPermissions()) onOpen()
  }, [checkPermissions, onOpen])

  return { RenderCameraModal, handleOpenCamera }
}
