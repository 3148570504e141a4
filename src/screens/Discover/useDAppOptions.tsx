/*
 * Ties a dApp's options sheet to the state saying which dApp it is for.
 */
import { useCallback, useState } from 'react'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import type { DiscoveryDApp } from '@/types'
import { DAppOptionsBottomSheet } from './DAppOptionsBottomSheet'

/** `optionsSheet` is an element: the screen places it once in its tree. */
export function useDAppOptions() {
  const { ref, onOpen, onClose } = useBottomSheetModal()
  const [selected, setSelected] = useState<DiscoveryDApp>()
  const openOptions = useCallback(
    (dapp: DiscoveryDApp) => {
      setSelected(dapp)
      onOpen()
    },
    [onOpen],
  )
  // The dApp is cleared in `onDismiss`, not when `onClose` is called, so both a button and a swipe
  // that dismiss the sheet end there.
  const optionsSheet = (
    <DAppOptionsBottomSheet
      ref={ref}
      selectedDApp={selected}
      onClose={onClose}
      onDismiss={() => setSelected(undefined)}
    />
  )
  return { openOptions, optionsSheet }
}
