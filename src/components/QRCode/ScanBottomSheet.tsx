/*
 * Opens the scanner in a sheet of full height, without handle, margins or bottom safe area, so
 * that the camera picture can fill it. Apart from `ref`, the props go to `Scanner` unchanged.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BackHandlerEvent } from '@/types'
import { Scanner, type ScannerProps } from './Scanner'

type Props = ScannerProps & { ref?: Ref<BottomSheetModal> }

const wholeScreen = ['100%']

export function ScanBottomSheet({ ref, ...scanner }: Props) {
  return (
    <BaseBottomSheet
      ref={ref}
      snapPoints={wholeScreen}
      handleComponent={null}
      noMargins
      bottomSafeArea={false}
      backHandlerEvent={BackHandlerEvent.BLOCK}
    >
      <Scanner {...scanner} />
    </BaseBottomSheet>
  )
}
