/*
 * Decides whether the Ironwell banner shows, and hands it to a carousel as its one slide. A
 * feature flag can hide it on both screens, a stored preference on the home screen alone. Closing
 * writes that preference, the selector reads it back, and the next render returns null.
 */
import { View } from 'react-native'
import { useFeatureFlags } from '@/chain/featureFlags/FeatureFlagsProvider'
import { IRONWELL_DAPP_URL } from '@/constants/settings'
import { BaseCarousel } from '@/design/components/BaseCarousel'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectHideIronwellBannerHomeScreen } from '@/store/selectors/preferenceSelectors'
import { setHideIronwellBannerHomeScreen } from '@/store/slices/userPreferencesSlice'
import { AnalyticsEvent } from '@/types'
import { IronwellBannerClosable } from './IronwellBannerClosable'

type Props = { location: 'home_screen' | 'token_screen' }

/**
 * Equal to the minHeight that IronwellBannerClosable sets; change the two together.
 */
const HEIGHT = 88

/** The staking product's banner. On the home screen it can be closed for good. */
export function BannersCarousel({ location }: Props) {
  const dispatch = useAppDispatch()
  const track = useAnalyticTracking()
  const { showIronwellBanner } = useFeatureFlags().discoveryFeature
  const wasClosed = useAppSelector(selectHideIronwellBannerHomeScreen)
  const isClosable = location === 'home_screen'
  // A banner closed on the home screen still shows on the token screen, where it has no way to be
  // closed. The hooks stay above this return, so that each render calls the same ones.
  if (!showIronwellBanner || (isClosable && wasClosed)) return null

  const banner = {
    testID: 'Ironwell_banner',
    name: 'Ironwell',
    href: IRONWELL_DAPP_URL,
    content: <IronwellBannerClosable />,
    closable: isClosable,
    closeButtonStyle: { right: 18, top: 2 },
    // The dispatch is what removes the banner; the event only records it.
    onClose: () => {
      dispatch(setHideIronwellBannerHomeScreen(true))
      track(AnalyticsEvent.DISCOVERY_IRONWELL_BANNER_CLOSED, { location })
    },
  }
  return (
    // Slides are as wide as the screen, and have its margin within.
    <View style={{ height: HEIGHT, marginHorizontal: -16 }}>
      <BaseCarousel
        testID={`${location}_carousel`}
        data={[banner]}
        h={HEIGHT}
        showPagination={false}
        autoPlay={false}
        loop={false}
        onSlidePressActivation="before"
        onSlidePress={() => track(AnalyticsEvent.DISCOVERY_IRONWELL_BANNER_CLICKED, { location })}
      />
    </View>
  )
}
