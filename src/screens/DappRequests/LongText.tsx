/*
 * Draws a text that was cut into parts as a virtualized list, one `AskedText` for each part. The
 * list's ref and its scroll offsets go to `reading`, which the caller owns, so the caller can
 * follow how far the user has read.
 */
import { useBottomSheetScrollableCreator } from '@gorhom/bottom-sheet'
import { FlashList } from '@shopify/flash-list'
import type { ReactElement } from 'react'
import { BaseView } from '@/design/components/BaseView'
import { AskedText } from './AskedText'
import type { useReadFirst } from './useReadFirst'

type Props = {
  parts: readonly string[]
  /**
   * Comes from the caller's `useReadFirst`, because the button that depends on the reading lies
   * outside this list.
   */
  reading: ReturnType<typeof useReadFirst<string>>
  /** Scrolls with the text. */
  header?: ReactElement
}

/** A text of any length inside a sheet: only what is on view is drawn. */
export function LongText({ parts, reading, header }: Props) {
  // Ties the list's scrolling to the sheet's gestures. The hook reads the sheet's context, so this
  // component has to be rendered inside a bottom sheet.
  const renderScrollComponent = useBottomSheetScrollableCreator()
  return (
    <FlashList
      ref={reading.list}
      testID="certificate-content"
      data={parts}
      ListHeaderComponent={header && <BaseView pb={16}>{header}</BaseView>}
      renderItem={({ item }) => <AskedText part={item} />}
      renderScrollComponent={renderScrollComponent}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => reading.onScroll(nativeEvent.contentOffset.y)}
    />
  )
}
