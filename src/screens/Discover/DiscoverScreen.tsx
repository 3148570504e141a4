/*
 * Builds the Discover page from a fixed header and the ecosystem list, which is given all other
 * sections as its header. The screen itself starts the fetch of the featured dApps and passes on
 * only whether it is still loading. The sections get their data through the store, the feature
 * flags and their own hooks, so nothing has to be handed down to them. The first visit is also
 * reported here, guarded by a flag in the store.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useMemo } from 'react'
import { View } from 'react-native'
import { useFetchFeaturedDApps } from '@/chain/dapps/useFetchFeaturedDApps'
import { useFeatureFlags } from '@/chain/featureFlags/FeatureFlagsProvider'
import { Layout } from '@/components/Layout/Layout'
import { Routes } from '@/constants/routes'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectBookmarkedDapps, selectHasUserOpenedDiscovery } from '@/store/selectors/discoverySelectors'
import { setDiscoverySectionOpened } from '@/store/slices/discoverySlice'
import { AnalyticsEvent } from '@/types'
import { IronwellStakingBanner } from './banners/IronwellStakingBanner'
import { MossbayDAOCarousel } from './banners/MossbayDAOCarousel'
import { NewDapps, PopularTrendingDApps } from './DAppsSection'
import { Ecosystem } from './ecosystem/Ecosystem'
import { Favourites } from './favourites/Favourites'
import { Header } from './Header'
import { useDAppActions } from './useDAppActions'

/**
 * Favourites need at least one bookmark and the staking banner its feature flag. Either one gives
 * null otherwise, heading included, and since the spacing is a gap between children, no hole is
 * left.
 */
function Sections() {
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  const bookmarked = useAppSelector(selectBookmarkedDapps)
  const { showIronwellBanner } = useFeatureFlags().discoveryFeature
  const { onDAppPress } = useDAppActions()
  return (
    <BaseView gap={24}>
      <MossbayDAOCarousel />
      {bookmarked.length > 0 ? (
        <Favourites
          bookmarkedDApps={bookmarked}
          onActionLabelPress={() => navigation.navigate(Routes.DISCOVER_FAVOURITES)}
          onDAppPress={onDAppPress}
        />
      ) : null}
      {showIronwellBanner ? (
        <BaseView gap={16} px={16}>
          <BaseText typographyFont="subSubTitleSemiBold" role="heading">
            {LL.DISCOVER_TAB_STAKING()}
          </BaseText>
          <IronwellStakingBanner />
        </BaseView>
      ) : null}
      <NewDapps />
      <PopularTrendingDApps />
    </BaseView>
  )
}

export function DiscoverScreen() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const track = useAnalyticTracking()
  const hasOpened = useAppSelector(selectHasUserOpenedDiscovery)
  const { isLoading } = useFetchFeaturedDApps()

  // Waits for no answer: the event is tracked, then the store is told. Once the selector gives
  // true, the effect returns at once, so a later visit sends neither again.
  useEffect(() => {
    if (hasOpened) return
    track(AnalyticsEvent.DISCOVERY_SECTION_OPENED)
    dispatch(setDiscoverySectionOpened())
  }, [hasOpened, track, dispatch])

  // The same element for as long as the screen is mounted, so React passes over the sections when
  // only `isLoading` changes here. They still update through their own hooks. The empty list of
  // dependencies holds only while `Sections` takes no props.
  const sections = useMemo(() => <Sections />, [])
  return (
    <Layout
      noBackButton
      safeAreaTestID="DiscoverScreen"
      fixedHeader={<Header />}
      fixedBody={
        <View style={{ flex: 1 }}>
          <Ecosystem title={LL.DISCOVER_ECOSYSTEM()} isCatalogueLoading={isLoading} header={sections} />
        </View>
      }
    />
  )
}
