/*
 * Lists the networks by section in a bottom sheet and switches the app to the one that is pressed.
 * Networks and selection come from the store, `networkSections` groups them, and `choose` resets
 * what belongs to the old network before it stores the new one and closes the sheet. The height of
 * the sheet is state here because it decides whether the list may scroll.
 */
import { BottomSheetSectionList } from '@gorhom/bottom-sheet'
import { useMemo, useState } from 'react'
import { useSetSelectedAccount } from '@/components/hooks/useSetSelectedAccount'
import { NetworkBox } from '@/components/Pickers/NetworkBox'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseText } from '@/design/components/BaseText'
import type { BottomSheetRef } from '@/design/hooks/useBottomSheetRef'
import { useI18nContext } from '@/i18n'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectNetworks, selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { changeSelectedNetwork } from '@/store/slices/networkSlice'
import { clearNFTCache } from '@/store/slices/nftSlice'
import type { Network } from '@/types'
import { type NetworkSection, networkSections } from './networkSections'

type Props = { ref: BottomSheetRef; onClose: () => void }

/**
 * Lowest first: the code below takes the last entry for the full height.
 */
const snapPoints = ['50%', '90%']
/**
 * Defined outside the component, so that it stays the same component type between renders and the
 * separators aren't mounted anew each time.
 */
const Gap = () => <BaseSpacer height={8} />

export function SelectNetworkBottomSheet({ ref, onClose }: Props) {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const networks = useAppSelector(selectNetworks)
  const selected = useAppSelector(selectSelectedNetwork)
  const { onSetSelectedAccount } = useSetSelectedAccount()
  // Index into `snapPoints`, reported by the sheet. At 0 (50%) the list doesn't scroll; at 1
  // (90%), the last index, it does.
  const [snapIndex, setSnapIndex] = useState(0)
  // Grouped again only when the networks or the language change, not when the sheet moves between
  // its heights.
  const sections = useMemo(() => networkSections(networks, LL), [networks, LL])

  const choose = (network: Network) => {
    // Screens of the old network go first; the account stays.
    onSetSelectedAccount({})
    // Goes before the switch, so that the new network doesn't start with the NFTs cached for the
    // old one.
    dispatch(clearNFTCache())
    dispatch(changeSelectedNetwork(network))
    onClose()
  }
  return (
    <BaseBottomSheet ref={ref} snapPoints={snapPoints} onChange={setSnapIndex}>
      <BaseText typographyFont="subTitleBold" role="heading" pb={8}>
        {LL.BD_SELECT_NETWORK()}
      </BaseText>
      <BottomSheetSectionList
        sections={sections}
        keyExtractor={({ id }: Network) => id}
        scrollEnabled={snapIndex === snapPoints.length - 1}
        showsVerticalScrollIndicator={false}
        stickySectionHeadersEnabled={false}
        ItemSeparatorComponent={Gap}
        renderSectionHeader={({ section }: { section: NetworkSection }) => (
          <BaseText typographyFont="bodyMedium" py={12}>
            {section.title}
          </BaseText>
        )}
        renderItem={({ item }: { item: Network }) => (
          <NetworkBox
            network={item}
            isSelected={item.id === selected.id}
            onPress={choose}
            testID={`network-${item.name}`}
          />
        )}
      />
    </BaseBottomSheet>
  )
}
