import type { EdgeInsets } from 'react-native-safe-area-context'

type Place = {
  isAndroid: boolean
  /** Around the tab bar's navigator the bar itself stands on the system's navigation bar. */
  isInTab: boolean
  tabBarHeight: number
}

const BELOW_STATUS_BAR = 12

/** Android draws the application beneath both of its bars; on iOS screens run to the lower edge. */
export function safeAreaPadding(insets: EdgeInsets, { isAndroid, isInTab, tabBarHeight }: Place) {
  const hasTabBar = isInTab && tabBarHeight > 0
  return isAndroid
    ? { paddingTop: insets.top + BELOW_STATUS_BAR, paddingBottom: hasTabBar ? 0 : insets.bottom }
    : { paddingBottom: hasTabBar ? tabBarHeight : 0 }
}
