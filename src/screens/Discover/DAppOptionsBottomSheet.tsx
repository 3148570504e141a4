/*
 * Offers what can be done with one dApp in a bottom sheet: open it, see it at the DAO if it has an
 * id there, and add it to the favourites or remove it. The rows are built anew in each render from
 * the dApp and its bookmark state. Those that lead to another page call `onClose` before they
 * navigate; the favourite row doesn't, so its label and icon can change while the sheet is up.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { useBrowserTab } from '@/components/DApps/useBrowserTab'
import { useDappBookmarking } from '@/components/DApps/useDappBookmarking'
import { BottomSheetAction } from '@/components/FastActions/BottomSheetAction'
import type { FastAction } from '@/components/FastActions/FastAction'
import { MOSSBAY_DAO_GOVERNANCE_URL } from '@/constants/settings'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseView } from '@/design/components/BaseView'
import type { IconName } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { DiscoveryDApp } from '@/types'
import { actionSheetBackground } from './actionSheetBackground'
import { useDAppActions } from './useDAppActions'

interface Props {
  /**
   * May be undefined, as the sheet is drawn before a dApp is chosen. It then has two rows, and the
   * one for opening does nothing.
   */
  selectedDApp?: DiscoveryDApp
  /** Called before another page opens. */
  onClose: () => void
  onDismiss?: () => void
  ref: Ref<BottomSheetModal>
}

export function DAppOptionsBottomSheet({ selectedDApp, onClose, onDismiss, ref }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { onDAppPress } = useDAppActions()
  const { navigateWithTab } = useBrowserTab()
  const { isBookMarked, toggleBookmark } = useDappBookmarking(selectedDApp?.href, selectedDApp?.name)

  // Drops what the action returns, such as a promise, since a row waits for nothing. The `testID`
  // is also the key in the list below, so no two rows of one render may share it.
  const row = (testID: string, name: string, icon: IconName, action: () => unknown): FastAction => ({
    testID,
    name,
    icon: <BaseIcon name={icon} size={16} color={colors.actionBottomSheet.icon} />,
    action: () => void action(),
  })
  const daoId = selectedDApp?.mossbayDaoId
  const rows = [
    row('dapp-open', LL.BTN_OPEN_DAPP(), 'icon-arrow-link', () => {
      if (!selectedDApp) return
      onClose()
      return onDAppPress(selectedDApp)
    }),
    ...(daoId
      ? [
          row('dapp-on-dao', LL.BTN_SEE_ON_MZD(), 'icon-arrow-link', () => {
            onClose()
            // Encoded so that the id stays a single segment of the path: `a/b` becomes `a%2Fb`
            // instead of adding a level.
            const url = `${MOSSBAY_DAO_GOVERNANCE_URL}/apps/${encodeURIComponent(daoId)}`
            navigateWithTab({ url, title: selectedDApp.name })
          }),
        ]
      : []),
    isBookMarked
      ? row('dapp-favourite', LL.BTN_REMOVE_FROM_FAVORITES(), 'icon-star-on', toggleBookmark)
      : row('dapp-favourite', LL.BTN_ADD_TO_FAVORITES(), 'icon-star', toggleBookmark),
  ]
  return (
    <BaseBottomSheet
      ref={ref}
      dynamicHeight
      onDismiss={onDismiss}
      backgroundStyle={actionSheetBackground(colors)}
    >
      <BaseView gap={14}>
        {rows.map(action => (
          <BottomSheetAction key={action.testID} {...action} />
        ))}
      </BaseView>
    </BaseBottomSheet>
  )
}
