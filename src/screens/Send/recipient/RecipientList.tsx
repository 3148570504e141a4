import type { ReactNode } from 'react'
import { View } from 'react-native'
import { BaseAccordion } from '@/design/components/BaseAccordion'
import { BaseText } from '@/design/components/BaseText'

type Props<Entry> = { title: string; entries: Entry[]; renderEntry: (entry: Entry) => ReactNode }

/** The accordion opens to a number of rows, so all are of one height. */
const ROW_HEIGHT = 80

export function RecipientList<Entry extends { address: string }>({
  title,
  entries,
  renderEntry,
}: Props<Entry>) {
  if (entries.length === 0) return null
  return (
    <BaseAccordion
      defaultIsOpen
      extraData={entries.length}
      itemHeight={ROW_HEIGHT}
      headerComponent={
        <BaseText typographyFont="bodySemiBold" py={8}>{`${title} (${entries.length})`}</BaseText>
      }
      bodyComponent={entries.map(entry => (
        <View key={entry.address} style={{ height: ROW_HEIGHT, justifyContent: 'center' }}>
          {renderEntry(entry)}
        </View>
      ))}
    />
  )
}
