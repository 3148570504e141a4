/*
 * Keeps focus and taps on the topmost sheet. A sheet puts its name on the shared list of open
 * sheets when it mounts; from that list, the sheets under another one and the content beneath them
 * all learn that they must be inert. Covers catch stray taps while a sheet arrives, leaves or has
 * just gone.
 */
import { type PropsWithChildren, useEffect, useRef } from 'react'
import { StyleSheet, type View } from 'react-native'
import { moveFocusTo } from '@/platform/readerFocus'
import { InertView } from './InertView'
import { addSheet, useHasSheetJustLeft, useIsSheetLeaving, useTopSheet } from './openSheets'
import { SettlingCover, TapCover } from './SettlingCover'

/** Around a sheet and its backdrop, for as long as they are on the screen. */
export function SheetDialog({ name, children }: PropsWithChildren<{ name: string }>) {
  // Undefined while no sheet is registered, as on the first render of a first sheet, whose effect
  // has not run yet. Without the check for that, the sheet would start out inert.
  const top = useTopSheet()
  const isLeaving = useIsSheetLeaving(name)
  const hasOtherJustLeft = useHasSheetJustLeft()
  const dialog = useRef<View>(null)
  // The returned function is the cleanup, so a changed name takes the old entry off the list
  // before adding the new one. Removal goes by name, so sheets open at the same time need
  // different names.
  useEffect(() => addSheet(name), [name])
  useEffect(() => (dialog.current ? moveFocusTo(dialog.current) : undefined), [])
  return (
    <InertView
      ref={dialog}
      isInert={top !== undefined && top !== name}
      role="dialog"
      aria-modal
      pointerEvents="box-none"
      style={StyleSheet.absoluteFill}
    >
      {children}
      <SettlingCover isLeaving={isLeaving || hasOtherJustLeft} />
    </InertView>
  )
}

function DoubleTapCover() {
  return useHasSheetJustLeft() ? <TapCover /> : null
}

/** Around everything that sheets cover. */
export function BeneathSheets({ children }: PropsWithChildren) {
  return (
    <InertView isInert={useTopSheet() !== undefined} style={{ flex: 1 }}>
      {children}
      <DoubleTapCover />
    </InertView>
  )
}
