/*
 * Wraps the form for a new delegation address in a bottom sheet and holds the text typed so far.
 * Leaving the form's add mode and closing the sheet both end in the same handleClose.
 */
import { useState } from 'react'
import { AddUrl } from '@/components/Fees/defaults/AddUrl'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import type { BottomSheetRef } from '@/design/hooks/useBottomSheetRef'

type Props = { ref: BottomSheetRef; handleClose: () => void }

export function AddUrlBottomSheet({ ref, handleClose }: Props) {
  const [url, setUrl] = useState('')
  return (
    <BaseBottomSheet ref={ref} dynamicHeight contentStyle={{ gap: 16 }}>
      <AddUrl
        newUrl={url}
        setNewUrl={setUrl}
        addUrlMode
        setAddUrlMode={handleClose}
        onCloseBottomSheet={handleClose}
      />
    </BaseBottomSheet>
  )
}
