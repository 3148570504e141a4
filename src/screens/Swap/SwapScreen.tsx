/*
 * Lists the dApps that offer swaps and opens the pressed one in a browser tab. The hook that
 * fetches the featured dApps is asked only whether it is busy; the entries themselves are read
 * from the store, together with the bookmarks that decide their order. A press opens the tab and
 * reports it, and is counted in the store a little later. The header button opens a sheet for
 * switching the account.
 */
import { useMemo } from 'react'
import { useFetchFeaturedDApps } from '@/chain/dapps/useFetchFeaturedDApps'
import { useBrowserTab } from '@/components/DApps/useBrowserTab'
import { ChangeAccountButtonPill } from '@/components/HeaderButtons/ChangeAccountButtonPill'
import { Layout } from '@/components/Layout/Layout'
import { ListEmptyResults } from '@/components/Notices/ListEmptyResults'
import { SwitchAccountBottomSheet } from '@/components/Pickers/SwitchAccountBottomSheet'
import { DAppUtils } from '@/dapps/DAppUtils'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectBookmarkedDapps, selectSwapFeaturedDapps } from '@/store/selectors/discoverySelectors'
import { addNavigationToDApp } from '@/store/slices/discoverySlice'
import { AnalyticsEvent, type DiscoveryDApp } from '@/types'
import { ListSkeleton } from './ListSkeleton'
import { orderSwapDapps } from './orderSwapDapps'
import { SwapDAppCard } from './SwapDAppCard'

/** Counting at once would reorder the list under the finger. */
const COUNT_AFTER_MS = 1000

/** The wallet swaps nothing itself: a dApp does, and asks for its transactions. */
export function SwapScreen() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const track = useAnalyticTracking()
  const { navigateWithTab } = useBrowserTab()
  const { isFetching } = useFetchFeaturedDApps()
  const swapping = useAppSelector(selectSwapFeaturedDapps)
  const bookmarked = useAppSelector(selectBookmarkedDapps)
  // Sorted again only when either list changes. With A, B and C on offer and B bookmarked, the
  // order is B, A, C.
  const dapps = useMemo(() => orderSwapDapps(swapping, bookmarked), [swapping, bookmarked])
  const { ref, onOpen, onClose } = useBottomSheetModal()

  const onDAppPress = ({ href, name }: DiscoveryDApp) => {
    // The tab is opened first, so neither tracking nor counting holds it up.
    navigateWithTab({ url: href, title: name })
    // The query is cut off before reporting, since it can carry details of the user's visit.
    track(AnalyticsEvent.SWAPP_USER_OPENED_DAPP, { url: DAppUtils.withoutQuery(href) })
    // The timer is not tied to the screen, so the visit is counted even if the user has left the
    // page by then.
    setTimeout(() => dispatch(addNavigationToDApp({ href, isCustom: false })), COUNT_AFTER_MS)
  }
  // Built on each render but shown only when nothing is being fetched, so the notice about an
  // empty list does not flash up during the first load. The address serves as key and must be
  // unique among the dApps.
  const list =
    dapps.length > 0 ? (
      dapps.map(dapp => <SwapDAppCard key={dapp.href} dapp={dapp} onDAppPress={onDAppPress} />)
    ) : (
      <ListEmptyResults subtitle={LL.SWAP_EMPTY_LIST()} icon="icon-search" />
    )
  return (
    <>
      <Layout
        safeAreaTestID="SwapScreen"
        title={LL.SWAP_TITLE()}
        headerRightElement={<ChangeAccountButtonPill action={onOpen} testID="SwapScreen_accounts" />}
        body={
          <BaseView gap={12} pb={24}>
            <BaseText typographyFont="body">{LL.SWAP_DESCRIPTION()}</BaseText>
            <BaseText typographyFont="bodySemiBold" pt={12}>
              {LL.SWAP_DAPP_NUMBER({ total: dapps.length })}
            </BaseText>
            {isFetching ? <ListSkeleton /> : list}
          </BaseView>
        }
      />
      <SwitchAccountBottomSheet ref={ref} onClose={onClose} />
    </>
  )
}
