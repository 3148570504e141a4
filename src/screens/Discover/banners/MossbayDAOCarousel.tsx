/*
 * Shows the promotional slides of Discover in a carousel and reports which one was pressed.
 * Feature flags choose the slides and whether they advance by themselves. A slide's name is the
 * link between the two halves: the carousel hands it back on a press, and it picks the event.
 */
import { useMemo } from 'react'
import { useFeatureFlags } from '@/chain/featureFlags/FeatureFlagsProvider'
import { IRONWELL_DAPP_URL, MOSSBAY_DAO_GOVERNANCE_URL, TAMSEL_BANNER_URL } from '@/constants/settings'
import { BaseCarousel, type CarouselSlide } from '@/design/components/BaseCarousel'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { AnalyticsEvent } from '@/types'
import { IronwellBanner } from './IronwellBanner'
import { MossbayDaoBanner } from './MossbayDaoBanner'
import { TamselBanner } from './TamselBanner'

/**
 * The slides are built once, outside the component, so their content elements stay the same from
 * render to render.
 */
const dao: CarouselSlide = {
  testID: 'MossbayDaoBanner',
  name: 'mzd_main',
  href: MOSSBAY_DAO_GOVERNANCE_URL,
  content: <MossbayDaoBanner />,
}
const payment: CarouselSlide = {
  testID: 'TamselBanner',
  name: 'tamsel',
  href: TAMSEL_BANNER_URL,
  isExternalLink: true,
  content: <TamselBanner />,
}
const staking: CarouselSlide = {
  testID: 'IronwellBanner',
  name: 'ironwell',
  href: IRONWELL_DAPP_URL,
  content: <IronwellBanner />,
}

export function MossbayDAOCarousel() {
  const { bannersAutoplay, showTamselBanner, showIronwellBanner } = useFeatureFlags().discoveryFeature
  const track = useAnalyticTracking()
  // The DAO's slide is there whatever the flags say, so the list can't be empty; with both flags
  // on the order is dao, payment, staking.
  const slides = useMemo(
    () => [dao, ...(showTamselBanner ? [payment] : []), ...(showIronwellBanner ? [staking] : [])],
    [showTamselBanner, showIronwellBanner],
  )
  const onSlidePress = (name: string) => {
    // A name that matches neither is counted as the DAO's, so a fourth slide needs its own branch
    // here.
    if (name === payment.name) track(AnalyticsEvent.DISCOVERY_TAMSEL_BANNER_CLICKED)
    else if (name === staking.name) {
      track(AnalyticsEvent.DISCOVERY_IRONWELL_BANNER_CLICKED, { location: 'discover_screen' })
    } else track(AnalyticsEvent.DISCOVERY_MOSSBAYDAO_BANNER_CLICKED)
  }
  return (
    <BaseCarousel
      // The carousel keeps its position by number: another list begins at its first slide.
      key={slides.length}
      testID="MossbayDAOCarousel"
      data={slides}
      showPagination={false}
      loop={false}
      autoPlay={bannersAutoplay}
      onSlidePress={onSlidePress}
      onSlidePressActivation="before"
    />
  )
}
