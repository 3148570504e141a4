/*
 * Lays out filter chips in a row that scrolls sideways. It holds no selection: the parent sets
 * `isSelected` and answers `onPress`, and `key` must be unique in `filters`.
 */
import { ScrollView } from 'react-native'
import { BaseChip } from '@/design/components/BaseChip'

export type Filter = { key: string; title: string; isSelected: boolean; onPress: () => void }

export const TopFilters = ({ filters }: { filters: Filter[] }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    contentContainerStyle={{ gap: 8, paddingHorizontal: 16 }}
  >
    {filters.map(({ key, title, isSelected, onPress }) => (
      <BaseChip key={key} label={title} active={isSelected} onPress={onPress} />
    ))}
  </ScrollView>
)
