import { type PropsWithChildren, useEffect, useId } from 'react'
import { StyleSheet } from 'react-native'
import { InertView } from './InertView'
import { addSheet, useTopSheet } from './openSheets'

/** Around a sheet and its backdrop, for as long as they are on the screen. */
export function SheetDialog({ children }: PropsWithChildren) {
  const id = useId()
  const top = useTopSheet()
  useEffect(() => addSheet(id), [id])
  return (
    <InertView
      isInert={top !== undefined && top !== id}
      role="dialog"
      aria-modal
      pointerEvents="box-none"
      style={StyleSheet.absoluteFill}
    >
      {children}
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
