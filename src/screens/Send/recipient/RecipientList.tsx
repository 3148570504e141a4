import type { ReactNode } from 'react'
import { View } from 'react-native'
import { BaseAccordion } from '@/design/components/BaseAccordion'
import { BaseText } from '@/design/components/BaseText'

/** What is on view of the screen's body, in its own measure. */
export interface ViewedPart {
  top: number
  bottom: number
}

type Props<Entry> = {
  title: string
  entries: readonly Entry[]
  renderEntry: (entry: Entry) => ReactNode
  viewed: ViewedPart
  /** Where the list begins, in the same measure. */
  top?: number
  onHeight?: (height: number) => void
}

/** The accordion opens to a number of rows, so all are of one height. */
const ROW_HEIGHT = 80
/** Rows drawn beyond each end of what is on view: a quick finger is ahead of the drawing. */
const SPARE_ROWS = 8

export function RecipientList<Entry extends { address: string }>({
  title,
  entries,
  renderEntry,
  viewed,
  top = 0,
  onHeight,
}: Props<Entry>) {
  if (entries.length === 0) return null
  const first = Math.max(0, Math.floor((viewed.top - top) / ROW_HEIGHT) - SPARE_ROWS)
  const end = Math.max(0, Math.ceil((viewed.bottom - top) / ROW_HEIGHT) + SPARE_ROWS)
  return (
    <View onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height)}>
      <BaseAccordion
        defaultIsOpen
        extraData={entries.length}
        itemHeight={ROW_HEIGHT}
        headerComponent={
          <BaseText typographyFont="bodySemiBold" py={8}>{`${title} (${entries.length})`}</BaseText>
        }
        bodyComponent={
          <View style={{ paddingTop: Math.min(first, entries.length) * ROW_HEIGHT }}>
            {entries.slice(first, end).map(entry => (
              <View key={entry.address} style={{ height: ROW_HEIGHT, justifyContent: 'center' }}>
                {renderEntry(entry)}
              </View>
            ))}
          </View>
        }
      />
    </View>
  )
}
