/*
 * Pads its content away from the device's insets and the tab bar, and paints the ground behind it.
 * The insets, the tab bar's height and whether a tab bar encloses the screen are gathered from
 * context, then `safeAreaPadding` turns them into one style.
 */
import { NavigationContext } from '@react-navigation/native'
import { useContext } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTabBarBottomMargin } from '@/design/hooks/useTabBarBottomMargin'
import { useTheme } from '@/design/theme/useTheme'
import { isAndroid } from '@/platform/os'
import { getTabbar } from './getTabbar'
import { SafeAreaView, type SafeAreaViewProps } from './SafeAreaView'
import { safeAreaPadding } from './safeAreaPadding'

export type BaseSafeAreaProps = SafeAreaViewProps & { grow?: number; transparent?: boolean; bg?: string }

/**
 * `transparent` goes before `bg`, and without either the theme's background is used. The caller's
 * `style` comes last and can override the computed padding.
 */
export function BaseSafeArea({ grow, transparent = false, bg, style, ...rest }: BaseSafeAreaProps) {
  const { colors } = useTheme()
  const insets = useSafeAreaInsets()
  const navigation = useContext(NavigationContext)
  const { tabBarBottomMargin: tabBarHeight } = useTabBarBottomMargin()
  // Outside a navigator, the context is empty and the view counts as not being in a tab.
  const isInTab = navigation ? getTabbar(navigation) !== null : false
  return (
    <SafeAreaView
      style={[
        safeAreaPadding(insets, { isAndroid: isAndroid(), isInTab, tabBarHeight }),
        { flexGrow: grow, backgroundColor: transparent ? 'transparent' : (bg ?? colors.background) },
        style,
      ]}
      {...rest}
    />
  )
}
