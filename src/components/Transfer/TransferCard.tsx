/*
 * Shows a transfer as one card, with the sender above and the recipients below in a paged list,
 * one to a page. The measured width of the card sizes both the parties and the pager, which gives
 * back the page index for the dots. A single recipient can't be scrolled and has no dots; without
 * recipients the lower half is left out.
 */
import { memo, useState } from 'react'
import { FlatList } from 'react-native'
import { PaginatedDot } from '@/components/Pagination/PaginatedDot'
import { usePager } from '@/components/Pagination/usePager'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useScreen } from '@/platform/screen'
import { PartyCard } from './PartyCard'

type Props = {
  fromAddress: string
  /** Each address once. */
  toAddresses?: string[]
  /** Offers to save a party without a name as a contact. */
  onAddContactPress?: (address: string) => void
  /**
   * Goes to both sides, so that the sender and the recipients are shortened or shown whole alike.
   */
  hasWholeAddresses?: boolean
}

/**
 * Needed only for the first guess at the width, before the layout is measured: a screen of 390
 * gives 358.
 */
const SCREEN_MARGINS = 32
/**
 * The address itself is the key, so one that came twice would clash in the list.
 */
const keyOf = (address: string) => address

/**
 * The props are compared shallowly: a caller that makes a new array or handler at each render gets
 * the card drawn anew each time.
 */
export const TransferCard = memo(function TransferCard({
  fromAddress,
  toAddresses = [],
  onAddContactPress,
  hasWholeAddresses,
}: Props) {
  const { colors } = useTheme()
  const usualWidth = useScreen().width - SCREEN_MARGINS
  // One recipient fills the card, so that the list comes to rest on each.
  const [width, setWidth] = useState(usualWidth)
  // The list below is also keyed by the width: a new one mounts a fresh list instead of leaving
  // the old one at an offset that was counted in pages of another size.
  const { pageIdx, pager } = usePager(width)
  const hasSeveral = toAddresses.length > 1
  return (
    <BaseView
      bg={colors.card}
      borderRadius={12}
      overflow="hidden"
      testID="TransferCard"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <PartyCard
        provenance="FROM"
        address={fromAddress}
        width={width}
        onAddContactPress={onAddContactPress}
        isWhole={hasWholeAddresses}
      />
      {toAddresses[0] ? (
        <BaseView style={{ borderTopWidth: 1, borderTopColor: colors.cardDivider }}>
          <FlatList
            key={width}
            {...pager}
            data={toAddresses}
            keyExtractor={keyOf}
            scrollEnabled={hasSeveral}
            renderItem={({ item }) => (
              <PartyCard
                provenance="TO"
                address={item}
                width={width}
                onAddContactPress={onAddContactPress}
                isWhole={hasWholeAddresses}
              />
            )}
          />
          <BaseView
            flexDirection="row"
            gap={8}
            pointerEvents="none"
            style={{ position: 'absolute', right: 16, top: 12 }}
          >
            {hasSeveral ? (
              <PaginatedDot
                pageIdx={pageIdx}
                maxPage={toAddresses.length}
                activeDotColor={colors.text}
                inactiveDotColor={colors.textDisabled}
              />
            ) : null}
            <BaseIcon name="icon-arrow-down" size={16} color={colors.text} />
          </BaseView>
        </BaseView>
      ) : null}
    </BaseView>
  )
})
