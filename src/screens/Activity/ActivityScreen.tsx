/*
 * Draws the history screen: a header with the network and an account button, and below it one list
 * per tab. The tabs come from `activityTabs`, which supplies the route, title, filter and empty
 * view of each. The account button opens the sheet that is mounted beside the layout.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs'
import { View } from 'react-native'
import { ChangeAccountButtonPill } from '@/components/HeaderButtons/ChangeAccountButtonPill'
import { HeaderStyle } from '@/components/Headers/HeaderStyle'
import { Layout } from '@/components/Layout/Layout'
import { SwitchAccountBottomSheet } from '@/components/Pickers/SwitchAccountBottomSheet'
import { SelectedNetworkViewer } from '@/components/SelectedNetworkViewer/SelectedNetworkViewer'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { ActivityTabBar } from './ActivityTabBar'
import { Activities } from './list/Activities'
import { activityTabs } from './tabs'
import { useResetActivityStack } from './useResetActivityStack'

/**
 * Created once outside the components: a navigator made during a render would be a new type each
 * time and lose its tabs' state.
 */
const Tab = createMaterialTopTabNavigator()

/**
 * With `lazy`, a tab's list is mounted when the tab is first visited. The render callback lets
 * each screen receive its own filter without a component per tab. Swiping is off, so tabs change
 * by the bar.
 */
function HistoryTabs() {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  return (
    <Tab.Navigator
      tabBar={props => <ActivityTabBar {...props} />}
      screenOptions={{
        animationEnabled: false,
        swipeEnabled: false,
        lazy: true,
        sceneStyle: { backgroundColor: colors.background },
      }}
    >
      {activityTabs.map(({ route, title, filter, empty }) => (
        <Tab.Screen key={route} name={route} options={{ title: title(LL) }}>
          {() => <Activities filter={filter} emptyComponent={empty(LL)} />}
        </Tab.Screen>
      ))}
    </Tab.Navigator>
  )
}

export function ActivityScreen() {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // The ref ties the header's button to the sheet: `onOpen` acts on the sheet that holds this ref.
  const { ref, onOpen, onClose } = useBottomSheetModal()
  useResetActivityStack()
  return (
    <>
      <Layout
        noBackButton
        fixedHeader={
          <BaseView w={100} style={HeaderStyle}>
            <BaseText typographyFont="subTitleSemiBold" color={colors.title} role="heading">
              {LL.BTN_HISTORY()}
            </BaseText>
            <BaseView flexDirection="row" gap={8}>
              <SelectedNetworkViewer />
              <ChangeAccountButtonPill action={onOpen} testID="ActivityScreen_accounts" />
            </BaseView>
          </BaseView>
        }
        fixedBody={
          <View style={{ flex: 1 }}>
            <HistoryTabs />
          </View>
        }
      />
      <SwitchAccountBottomSheet ref={ref} onClose={onClose} />
    </>
  )
}
