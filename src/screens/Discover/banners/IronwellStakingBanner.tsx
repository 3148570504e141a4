/*
 * Shows a pressable banner that opens the Ironwell dApp in the in-app browser. A press goes to
 * navigateWithTab first, and the callback given to it records the event and then moves to the
 * browser screen.
 */
import { useNavigation } from '@react-navigation/native'
import logo from '@/Assets/Img/Ironwell_dApp_logo.png'
import mascot from '@/Assets/Img/Ironwell_dapp_k0ko.png'
import { BannerText } from '@/components/Banners/BannerText'
import { useBrowserTab } from '@/components/DApps/useBrowserTab'
import { Routes } from '@/constants/routes'
import { IRONWELL_DAPP_URL } from '@/constants/settings'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { Picture } from '@/design/components/Picture'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { AnalyticsEvent } from '@/types'

export function IronwellStakingBanner() {
  const { LL } = useI18nContext()
  const { isDark } = useTheme()
  const navigation = useNavigation()
  const track = useAnalyticTracking()
  const { navigateWithTab } = useBrowserTab()

  const open = () =>
    navigateWithTab({
      url: IRONWELL_DAPP_URL,
      title: 'Ironwell',
      // Tracking and navigation sit together in the callback, so a click is counted just when the
      // browser is about to open. The location tells it from the carousel's slide, which sends the
      // same event with 'discover_screen'.
      navigationFn: url => {
        track(AnalyticsEvent.DISCOVERY_IRONWELL_BANNER_CLICKED, { location: 'staking' })
        navigation.navigate(Routes.BROWSER, { url })
      },
    })
  // The text ends 116 from the right edge, 100 of margin and 16 of padding, which leaves 10 beside
  // the 106 wide mascot. At the minimum height of 88 the mascot reaches down to 108, and the
  // hidden overflow cuts off the rest.
  return (
    <BaseTouchable
      action={open}
      activeOpacity={0.8}
      testID="IronwellStakingBanner"
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        minHeight: 88,
        padding: 16,
        borderRadius: 12,
        overflow: 'hidden',
        backgroundColor: isDark ? COLORS.PURPLE : COLORS.GREY_50,
      }}
    >
      <Picture source={logo} style={{ width: 48, height: 48, borderRadius: 8 }} />
      <BaseView flex={1} pl={16} style={{ marginRight: 100 }}>
        <BannerText text={LL.BANNER_IRONWELL_DESC()} color={isDark ? COLORS.GREY_100 : COLORS.GREY_800} />
      </BaseView>
      <Picture
        source={mascot}
        contentFit="contain"
        style={{ position: 'absolute', width: 106, height: 106, right: 0, top: 2 }}
      />
    </BaseTouchable>
  )
}
