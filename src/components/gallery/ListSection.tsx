/*
 * Shows a swipeable list, a long-press menu and two forms of fast actions, all reporting to one
 * line of text. Each handler writes to `said`, so the line tells which one ran last: opening the
 * third row gives 'Open Friend 3'. The bar and the sheet draw on the same action objects, the
 * sheet with two more. Nothing is really sent or deleted.
 */
import { FlashList } from '@shopify/flash-list'
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { Icon, type IconName } from '@/design/components/Icon'
import { Section } from '@/design/gallery/Section'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useTheme } from '@/design/theme/useTheme'
import type { FastAction } from '../FastActions/FastAction'
import { FastActionsBar } from '../FastActions/FastActionsBar'
import { FastActionsBottomSheet } from '../FastActions/FastActionsBottomSheet'
import { LongPressProvider } from '../SwipeableRow/LongPressProvider'
import { SwipeableRow } from '../SwipeableRow/SwipeableRow'
import type { SwipeHandle } from '../SwipeableRow/swipeHandles'

const menu = [{ title: 'Hide' }, { title: 'Report', subtitle: 'Tell us about it', destructive: true }]
/**
 * 'Friend 1' to 'Friend 60'. The name doubles as item key and test id, so it has to stay unique.
 */
const names = Array.from({ length: 60 }, (_, index) => `Friend ${index + 1}`)

export function ListSection() {
  const { colors } = useTheme()
  // One map handed to all rows; the ref keeps the same map across renders.
  const rows = useRef(new Map<string, SwipeHandle>())
  const [said, setSaid] = useState('Nothing yet')
  const sheet = useBottomSheetModal()
  // Builds one entry from a name and an icon. `disabled` sets both the flag and the icon's colour,
  // so the two can't disagree. It lives inside the component because it needs the theme's colours
  // and `setSaid`.
  const action = (name: string, icon: IconName, disabled = false): FastAction => ({
    name,
    icon: (
      <Icon name={icon} size={20} color={disabled ? colors.actionBottomSheet.disabledText : colors.text} />
    ),
    action: () => setSaid(name),
    disabled,
    testID: `fast-${name}`,
  })
  // 'Swap' is the disabled sample; the others take the default, `false`.
  const actions = [
    action('Send', 'icon-arrow-up'),
    action('Swap', 'icon-arrow-left-right', true),
    action('Receive', 'icon-arrow-down'),
  ]
  const more = [...actions, action('Buy', 'icon-plus'), action('Sell', 'icon-dollar-sign')]
  // The list sits in a view of fixed height: inside the gallery's scroll view it would otherwise
  // have no bounded height to scroll in.
  return (
    <Section title="Lists and actions">
      <BaseText testID="said">{said}</BaseText>
      <View style={{ height: 240 }}>
        <FlashList
          data={names}
          renderItem={({ item: name }) => (
            <SwipeableRow
              item={name}
              itemKey={name}
              testID={`row-${name}`}
              swipeableItemRefs={rows}
              xMargins={0}
              handleTrashIconPress={item => setSaid(`Delete ${item}`)}
              onPress={item => setSaid(`Open ${item}`)}
            >
              <BaseText p={20}>{name}</BaseText>
            </SwipeableRow>
          )}
        />
      </View>
      <LongPressProvider items={menu} action={index => setSaid(`Menu ${index}`)}>
        <BaseButton
          testID="long-press"
          title="Press long for a menu"
          action={() => setSaid('Pressed briefly')}
        />
      </LongPressProvider>
      <FastActionsBar actions={actions} />
      <BaseButton testID="open-actions" title="Actions" action={sheet.onOpen} />
      <FastActionsBottomSheet ref={sheet.ref} actions={more} closeBottomSheet={sheet.onClose} />
    </Section>
  )
}
