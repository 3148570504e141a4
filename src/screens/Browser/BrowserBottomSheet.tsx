/*
 * Builds the browser's menu: a list of rows made from the page on view, the current tab and the
 * bookmarks, then drawn in one pass. Rows that make no sense at the moment are left out and not
 * disabled. Opening a new tab and closing the current one both end by leaving the browser screen,
 * while the other rows leave the page where it is.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useNavigation } from '@react-navigation/native'
import type { Ref } from 'react'
import { useDappBookmarking } from '@/components/DApps/useDappBookmarking'
import { BottomSheetAction } from '@/components/FastActions/BottomSheetAction'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseView } from '@/design/components/BaseView'
import type { IconName } from '@/design/components/Icon'
import { useCopyClipboard } from '@/design/hooks/useCopyClipboard'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { shareLink } from '@/platform/share'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectCurrentTabId } from '@/store/selectors/discoverySelectors'
import { closeTab } from '@/store/slices/discoverySlice'
import { ERROR_EVENTS } from '@/types'
import { debug } from '@/utils/logger'
import { useInAppBrowser } from './InAppBrowserProvider'
import { useOpenSearch } from './useOpenSearch'

/**
 * One row of the menu. The action may return anything, a promise included, because the row
 * discards the result; an action that can fail has to handle that itself.
 */
interface Item {
  icon: IconName
  name: string
  testID: string
  action: () => unknown
}

export function BrowserBottomSheet({ ref, onClose }: { ref: Ref<BottomSheetModal>; onClose: () => void }) {
  const { LL } = useI18nContext()
  const { actionBottomSheet } = useTheme().colors
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const currentTabId = useAppSelector(selectCurrentTabId)
  const { navigationState, isDapp } = useInAppBrowser()
  // There is no navigation state until the first page is known, so the address falls back to an
  // empty string and the title stays undefined.
  const { url = '', title } = navigationState ?? {}
  const { isBookMarked, toggleBookmark } = useDappBookmarking(url)
  const { onCopyToClipboard } = useCopyClipboard()
  // Can be undefined where there is no search to open. The new tab row is then left out, and leave
  // skips the call.
  const openSearch = useOpenSearch()

  /** The page gives way to the search, or to where the browser was opened. */
  const leave = () => {
    // Closes the sheet before the screen under it goes away. Closing a tab takes this path too,
    // which is why openSearch is called optionally here although the new tab row needs it.
    onClose()
    openSearch?.()
    navigation.goBack()
  }
  const newTab: Item = {
    icon: 'icon-plus',
    name: LL.BROWSER_NEW_TAB(),
    testID: 'browser-new-tab',
    action: leave,
  }
  // Built on each render but listed only for a known dApp. Icon and name both follow isBookMarked,
  // so the row turns into its opposite after a press.
  const favourite: Item = {
    icon: isBookMarked ? 'icon-star-on' : 'icon-star',
    name: isBookMarked ? LL.BROWSER_REMOVE_FAVORITE_DAPPS() : LL.BROWSER_ADD_FAVORITE_DAPPS(),
    testID: 'browser-toggle-favourite',
    action: toggleBookmark,
  }
  // The order here is the order on screen. A conditional row spreads an empty array when it is
  // absent, so no gaps have to be filtered out, and each testID doubles as the React key and must
  // be unique.
  const items: Item[] = [
    ...(openSearch ? [newTab] : []),
    {
      icon: 'icon-copy',
      name: LL.BROWSER_COPY_LINK(),
      testID: 'browser-copy-link',
      action: () => onCopyToClipboard(url, LL.BROWSER_COPY_LINK_SUCCESS()),
    },
    {
      icon: 'icon-share-2',
      name: LL.BROWSER_SHARE(),
      testID: 'browser-share',
      // With || an empty title gives way to the address as well as a missing one. The rejection is
      // caught here because the row drops the promise, which would otherwise leave it unhandled.
      action: () =>
        shareLink(title || url, url).catch(cause => debug(ERROR_EVENTS.DAPP, 'Nothing shared', cause)),
    },
    ...(isDapp ? [favourite] : []),
    {
      icon: 'icon-x',
      name: LL.BROWSER_CLOSE_TAB(),
      testID: 'browser-close-tab',
      action: () => {
        // Without a current tab nothing happens, and the sheet stays open.
        if (!currentTabId) return
        // The id was read at render, so the tab on view is the one removed, before leave takes the
        // user away from it.
        dispatch(closeTab(currentTabId))
        leave()
      },
    },
  ]
  return (
    <BaseBottomSheet ref={ref} dynamicHeight blurBackdrop>
      <BaseView gap={8}>
        {items.map(({ icon, action, ...item }) => (
          <BottomSheetAction
            key={item.testID}
            {...item}
            icon={<BaseIcon name={icon} size={16} color={actionBottomSheet.icon} />}
            action={() => void action()}
          />
        ))}
      </BaseView>
    </BaseBottomSheet>
  )
}
