/*
 * Offers the three orders of the dApp list as radio buttons in a bottom sheet. The current order
 * comes in as `sortedBy` and a choice goes out through `onSortChange`, so the sheet keeps no
 * choice of its own. Nothing here opens or dismisses it: that is left to whoever holds `ref`.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseRadioGroup } from '@/design/components/BaseRadioGroup'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { actionSheetBackground } from '../actionSheetBackground'
import type { DAppsSort } from './sortAppHubDapps'

interface Props {
  sortedBy: DAppsSort
  onSortChange: (sort: DAppsSort) => void
  ref: Ref<BottomSheetModal>
}

export function SortDAppsBottomSheet({ sortedBy, onSortChange, ref }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  // Built on each render, so the labels follow the language in use. The ids are the keys by which
  // `sortAppHubDapps` finds its comparator, and `id` reaches `onSortChange` unchanged.
  const orders: { id: DAppsSort; label: string }[] = [
    { id: 'asc', label: LL.BTN_ALPHABETIC_ASC() },
    { id: 'desc', label: LL.BTN_ALPHABETIC_DESC() },
    { id: 'newest', label: LL.BTN_NEWEST() },
  ]
  return (
    <BaseBottomSheet ref={ref} dynamicHeight blurBackdrop backgroundStyle={actionSheetBackground(colors)}>
      <BaseView gap={16}>
        <BaseView flexDirection="row" gap={12}>
          <BaseIcon name="icon-sort-desc" size={18} color={colors.text} />
          <BaseText typographyFont="subSubTitleSemiBold">{LL.DISCOVER_SORT_BY()}</BaseText>
        </BaseView>
        <BaseRadioGroup
          isBottomSheet
          buttons={orders}
          selectedId={sortedBy}
          action={({ id }) => onSortChange(id)}
        />
      </BaseView>
    </BaseBottomSheet>
  )
}
