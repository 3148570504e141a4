/*
 * Shows the heading of the favourites with a short row of them below. With no bookmarks only the
 * heading is left: both the "see all" button and the row are dropped. Presses go to the parent
 * through `onActionLabelPress` and `onDAppPress`.
 */
import { memo } from 'react'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { Icon } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { DiscoveryDApp } from '@/types'
import { DAppsRow } from '../DAppsRow'

interface Props {
  bookmarkedDApps: readonly DiscoveryDApp[]
  onActionLabelPress: () => void
  onDAppPress: (dapp: DiscoveryDApp) => unknown
}

/**
 * Bounds the row, not the bookmarks: of 20 the first 15 are drawn and the other five are reached
 * through "see all", while 4 are drawn in full.
 */
const MOST_SHOWN = 15

/**
 * `memo` compares props by identity, so it spares a redraw only while the parent passes the same
 * array and the same functions.
 */
export const Favourites = memo(function Favourites({
  bookmarkedDApps,
  onActionLabelPress,
  onDAppPress,
}: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const isEmpty = bookmarkedDApps.length === 0
  return (
    <BaseView gap={16}>
      <BaseView flexDirection="row" justifyContent="space-between" px={16}>
        <BaseText typographyFont="subSubTitleSemiBold" role="heading">
          {LL.DISCOVER_TAB_FAVOURITES()}
        </BaseText>
        {isEmpty ? null : (
          <BaseTouchable
            action={onActionLabelPress}
            hitSlop={12}
            style={{ flexDirection: 'row', alignItems: 'center', gap: 4 }}
            testID="see-all-favourites"
          >
            <BaseText typographyFont="bodyMedium">{LL.DISCOVER_SEE_ALL_BOOKMARKS()}</BaseText>
            <Icon name="icon-chevron-right" size={16} color={colors.text} />
          </BaseTouchable>
        )}
      </BaseView>
      {isEmpty ? null : (
        <DAppsRow
          dapps={bookmarkedDApps.slice(0, MOST_SHOWN)}
          onDAppPress={onDAppPress}
          testID="favourite-dapps"
        />
      )}
    </BaseView>
  )
})
