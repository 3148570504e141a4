/*
 * Draws the settings menu from a list of items that getLists builds out of the texts and a feature
 * flag. Each item becomes a row, a divider or a backup warning, depending on its element, and
 * pressing a row opens either a browser tab or a screen. The need for a backup and the unclaimed
 * usernames are looked at while drawing, so a change in them does not rebuild the list.
 */
import { CommonActions, useNavigation, useScrollToTop } from '@react-navigation/native'
import { useMemo, useRef } from 'react'
import type { ScrollView } from 'react-native'
import { useClaimableUsernames } from '@/chain/names/useClaimableUsernames'
import { useBrowserTab } from '@/components/DApps/useBrowserTab'
import { HeaderStyle } from '@/components/Headers/HeaderStyle'
import { HeaderTitle } from '@/components/Headers/HeaderTitle'
import { useCheckWalletBackup } from '@/components/hooks/useCheckWalletBackup'
import { Layout } from '@/components/Layout/Layout'
import { AlertCard } from '@/components/Notices/AlertCard'
import { useNotifications } from '@/components/Notifications/NotificationsContext'
import { SelectedNetworkViewer } from '@/components/SelectedNetworkViewer/SelectedNetworkViewer'
import { Routes } from '@/constants/routes'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccountOrNull } from '@/store/selectors/accountSelectors'
import { getLists, type SettingsListItem } from './getLists'
import { SettingsRow } from './SettingsRow'
import { SettingsRowDivider } from './SettingsRowDivider'

export function SettingsScreen() {
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  const { navigateWithTab } = useBrowserTab()
  // Without an account the selector gives null, which is turned into undefined for the hook; the
  // hook itself must run on each render, so the call can't be skipped.
  const needsBackup = useCheckWalletBackup(useAppSelector(selectSelectedAccountOrNull) ?? undefined)
  const { featureEnabled } = useNotifications()
  const { unclaimedAddresses } = useClaimableUsernames()
  const { settingsList } = useMemo(() => getLists(LL, featureEnabled), [LL, featureEnabled])
  const scrollView = useRef<ScrollView>(null)
  // React Navigation scrolls this view to the top when the tab of the focused screen is pressed
  // again, which needs the ref to reach the scroll view through Layout.
  useScrollToTop(scrollView)

  const draw = (item: SettingsListItem) => {
    switch (item.element) {
      case 'settingsRow':
        // The `in` test comes first because not every row has a screenName. Only the wallet
        // management row can carry the badge, and with 0 unclaimed addresses it shows none.
        return (
          <SettingsRow
            key={item.icon}
            title={item.title}
            icon={item.icon}
            showBadge={
              'screenName' in item &&
              item.screenName === Routes.WALLET_MANAGEMENT &&
              unclaimedAddresses.length > 0
            }
            onPress={() => {
              if ('url' in item) navigateWithTab(item)
              else navigation.dispatch(CommonActions.navigate(item.screenName))
            }}
          />
        )
      case 'divider':
        return <SettingsRowDivider key={item.title} height={item.height} title={item.title} />
      case 'backupBanner':
        // The banner's item keeps its place in the list either way; it draws nothing while no
        // backup is needed.
        return needsBackup ? (
          <BaseView key={item.title} pb={8}>
            <AlertCard
              status="error"
              title={LL.ALERT_TITLE_BACKUP_YOUR_WALLET()}
              message={LL.ALERT_MSG_BACKUP_YOUR_WALLET()}
            />
          </BaseView>
        ) : null
    }
  }
  return (
    <Layout
      noBackButton
      fixedHeader={
        // The title has a margin of its own, for headers with a button before it.
        <BaseView style={HeaderStyle} ml={-8}>
          <HeaderTitle title={LL.TITLE_MENU()} testID="settings-screen" />
          <SelectedNetworkViewer />
        </BaseView>
      }
      body={settingsList.map(draw)}
      scrollViewRef={scrollView}
    />
  )
}
