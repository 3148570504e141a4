/*
 * Shows either the list of stored sponsor URLs or the form for a new one, in one sheet. The mode
 * and the typed text live here and go to the views as props; dismissal resets both. Both views
 * choose a URL through the same setter and then ask to close.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { type Ref, useState } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { useAppSelector } from '@/store/hooks'
import { selectDelegationUrls } from '@/store/selectors/delegationSelectors'
import { DelegationType } from '@/types'
import { AddUrl } from './AddUrl'
import { UrlList } from './UrlList'

type Props = {
  selectedDelegationOption: DelegationType
  selectedDelegationUrl?: string
  setSelectedDelegationUrl: (url: string) => void
  setNoDelegation: () => void
  onClose: () => void
  ref?: Ref<BottomSheetModal>
}

export function SelectUrlBottomSheet({
  selectedDelegationOption,
  selectedDelegationUrl,
  setSelectedDelegationUrl,
  setNoDelegation,
  onClose,
  ref,
}: Props) {
  const urls = useAppSelector(selectDelegationUrls)
  const [addUrlMode, setAddUrlMode] = useState(false)
  const [newUrl, setNewUrl] = useState('')
  // With no stored URL the form is shown even when addUrlMode is false; there is then no list to
  // return to, and the form leaves out its cancel button.
  const isAdding = addUrlMode || urls.length === 0

  const startAfresh = () => {
    setAddUrlMode(false)
    setNewUrl('')
    // The URL option without a URL would leave no payer, so the delegation is dropped; a URL
    // chosen earlier is kept.
    if (selectedDelegationOption === DelegationType.URL && !selectedDelegationUrl) setNoDelegation()
  }
  const shared = { setAddUrlMode, setSelectedDelegationUrl, onCloseBottomSheet: onClose }
  return (
    <BaseBottomSheet
      ref={ref}
      snapPoints={['40%']}
      // The form scrolls: with large letters it is higher than the list's share of the screen.
      dynamicHeight={isAdding}
      onDismiss={startAfresh}
      contentStyle={{ gap: 16 }}
    >
      {isAdding ? (
        <AddUrl {...shared} {...{ addUrlMode, newUrl, setNewUrl }} />
      ) : (
        <UrlList {...shared} urls={urls} selectedDelegationUrl={selectedDelegationUrl} />
      )}
    </BaseBottomSheet>
  )
}
