import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { useContext, useMemo } from 'react'
import { isAndroid, isIOS } from '@/platform/os'

/** The height of the tab bar over the screen; 0 where there is none. */
export function useTabBarBottomMargin() {
  const height = useContext(BottomTabBarHeightContext) ?? 0
  return useMemo(
    () => ({
      tabBarBottomMargin: height,
      iosOnlyTabBarBottomMargin: isIOS() ? height : 0,
      androidOnlyTabBarBottomMargin: isAndroid() ? height : 0,
    }),
    [height],
  )
}
