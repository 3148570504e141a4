import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useIsFocused } from '@react-navigation/native'
import { type ComponentType, type PropsWithChildren, useMemo } from 'react'
import type { ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { TabIcon } from '@/components/Cards/TabIcon'
import { useCheckWalletBackup } from '@/components/hooks/useCheckWalletBackup'
import { Routes } from '@/constants/routes'
import { InertView } from '@/design/components/InertView'
import { useTheme } from '@/design/theme/useTheme'
import { isIOS } from '@/platform/os'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccountOrNull } from '@/store/selectors/accountSelectors'
import { selectCurrentScreen } from '@/store/selectors/preferenceSelectors'
import { DiscoverStack } from './DiscoverStack'
import type { AnyRoutes } from './FeatureStack'
import { HistoryStack } from './HistoryStack'
import { HomeStack } from './HomeStack'
import { NFTStack } from './NFTStack'
import { SettingsStack } from './SettingsStack'
import { announceTab } from './settlingLayout'
import { type TabName, tabs } from './tabs'

const Tab = createBottomTabNavigator<AnyRoutes>()

const stacks: Record<TabName, ComponentType> = {
  HomeStack,
  NFTStack,
  DiscoverStack,
  HistoryStack,
  SettingsStack,
}

const screensWithoutBar: readonly string[] = [
  Routes.BROWSER,
  Routes.TOKEN_DETAILS,
  Routes.DISCOVER_TABS_MANAGER,
  // None is recorded yet.
  '',
]

const ANDROID_HEIGHT = 56

/** The bar floats over the screens, which keep their content clear of it. */
export const tabbarBaseStyles: ViewStyle = {
  position: 'absolute',
  bottom: 0,
  left: 0,
  right: 0,
  borderTopWidth: 0,
  height: isIOS() ? 90 : ANDROID_HEIGHT,
}

// The library leaves less room than the icon with its background takes.
const tabBarIconStyle: ViewStyle = { width: 60, height: 40 }
// With the padding that the library adds, the icon stands in the middle of the bar.
const tabBarItemStyle: ViewStyle = { paddingVertical: 3 }

/** The other tabs stay drawn beneath the open one. */
function TabLayout({ children }: PropsWithChildren) {
  return (
    <InertView isInert={!useIsFocused()} style={{ flex: 1 }}>
      {children}
    </InertView>
  )
}

export function TabStack() {
  const { colors, shadows } = useTheme()
  const { bottom } = useSafeAreaInsets()
  const isHidden = screensWithoutBar.includes(useAppSelector(selectCurrentScreen))
  const isShowBackupModal = useCheckWalletBackup(useAppSelector(selectSelectedAccountOrNull) ?? undefined)

  const tabBarStyle = useMemo(
    (): ViewStyle => ({
      ...tabbarBaseStyles,
      ...shadows.bottom,
      backgroundColor: colors.card,
      // Newer Android versions draw their own bar over the application.
      height: isIOS() ? tabbarBaseStyles.height : ANDROID_HEIGHT + bottom,
      display: isHidden ? 'none' : 'flex',
    }),
    [colors, shadows, isHidden, bottom],
  )
  return (
    <Tab.Navigator
      screenLayout={({ children }) => <TabLayout>{children}</TabLayout>}
      screenListeners={({ navigation, route }) => ({
        tabPress: () => {
          const { routes } = navigation.getState()
          const depth = routes.find(({ key }) => key === route.key)?.state?.index ?? 0
          // The open tab goes back to its first screen; where that is on view already, none will come.
          if (!navigation.isFocused() || depth > 0) announceTab()
        },
      })}
      screenOptions={{
        headerShown: false,
        tabBarShowLabel: false,
        tabBarStyle,
        tabBarItemStyle,
        tabBarIconStyle,
      }}
    >
      {tabs.map(({ name, label, testID, icon }) => (
        <Tab.Screen
          key={name}
          name={name}
          component={stacks[name]}
          options={{
            tabBarLabel: label,
            tabBarButtonTestID: testID,
            tabBarAccessibilityLabel: label,
            tabBarIcon: ({ focused }) => (
              <TabIcon
                focused={focused}
                title={icon}
                isSettings={icon === 'icon-menu'}
                isShowBackupModal={isShowBackupModal}
              />
            ),
          }}
        />
      ))}
    </Tab.Navigator>
  )
}
