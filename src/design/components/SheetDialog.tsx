import { type PropsWithChildren, useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { InertView } from './InertView'
import { addSheet, useIsSheetLeaving, useTopSheet } from './openSheets'
import { SettlingCover } from './SettlingCover'

/** Around a sheet and its backdrop, for as long as they are on the screen. */
export function SheetDialog({ name, children }: PropsWithChildren<{ name: string }>) {
  const top = useTopSheet()
  const isLeaving = useIsSheetLeaving(name)
  useEffect(() => addSheet(name), [name])
  return (
    <InertView
      isInert={top !== undefined && top !== name}
      role="dialog"
      aria-modal
      pointerEvents="box-none"
      style={StyleSheet.absoluteFill}
    >
      {children}
      <SettlingCover isLeaving={isLeaving} />
    </InertView>
  )
}

/** Around everything that sheets cover. */
export function BeneathSheets({ children }: PropsWithChildren) {
  return (
    <InertView isInert={useTopSheet() !== undefined} style={{ flex: 1 }}>
      {children}
    </InertView>
  )
}
