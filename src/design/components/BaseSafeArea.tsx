import { NavigationContext } from '@react-navigation/native'
import { useContext } from 'react'
import { useTabBarBottomMargin } from '@/design/hooks/useTabBarBottomMargin'
import { useTheme } from '@/design/theme/useTheme'
import { isAndroid } from '@/platform/os'
import { getTabbar } from './getTabbar'
import { SafeAreaView, type SafeAreaViewProps } from './SafeAreaView'

export type BaseSafeAreaProps = SafeAreaViewProps & { grow?: number; transparent?: boolean; bg?: string }

export function BaseSafeArea({ grow, transparent = false, bg, style, ...rest }: BaseSafeAreaProps) {
  const { colors } = useTheme()
  const navigation = useContext(NavigationContext)
  const { iosOnlyTabBarBottomMargin } = useTabBarBottomMargin()
  const isInTab = navigation ? getTabbar(navigation) !== null : false
  return (
    <SafeAreaView
      style={[
        isAndroid() && { paddingTop: 12 },
        {
          paddingBottom: isInTab ? iosOnlyTabBarBottomMargin : 0,
          flexGrow: grow,
          backgroundColor: transparent ? 'transparent' : (bg ?? colors.background),
        },
        style,
      ]}
      {...rest}
    />
  )
}
