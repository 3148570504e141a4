/*
 * Names the type of ref that steers a sheet, and makes one that is null until a sheet fills it.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { type RefObject, useRef } from 'react'

export type BottomSheetRef = RefObject<BottomSheetModal | null>

export function useBottomSheetRef(): BottomSheetRef {
  return useRef<BottomSheetModal>(null)
}
