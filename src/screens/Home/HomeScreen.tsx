/*
 * Puts the home page together: the header row, one list holding what scrolls below it, and the
 * sheets that open over them. State is gathered here and passed down: the visibility flag, the
 * refresh status and the functions that open sheets go to HomeTop, which travels to TokenList as
 * its header element. A pull on the list and a press on the retry notice call the same refresh.
 * Removing a token starts in a list row and goes on in the sheet that useRemoveToken returns.
 */
import { useScrollToTop } from '@react-navigation/native'
import type { FlashListRef } from '@shopify/flash-list'
import { useEffect, useMemo, useRef } from 'react'
import { RefreshControl, View } from 'react-native'
import { usePrefetchAllQns } from '@/chain/names/usePrefetchAllQns'
import { Layout } from '@/components/Layout/Layout'
import { SwitchAccountBottomSheet } from '@/components/Pickers/SwitchAccountBottomSheet'
import { QRCodeBottomSheet } from '@/components/QRCode/QRCodeBottomSheet'
import { VersionUpdateAvailableBottomSheet } from '@/components/VersionUpdate/VersionUpdateAvailableBottomSheet'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useTheme } from '@/design/theme/useTheme'
import { isJailBroken } from '@/platform/deviceIntegrity'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectBalanceVisible } from '@/store/selectors/preferenceSelectors'
import { setAppResetTimestamp } from '@/store/slices/userPreferencesSlice'
import type { TokenWithBalance } from '@/types'
import { Header } from './Header'
import { HomeTop } from './HomeTop'
import { DeviceBackupBottomSheet } from './prompts/DeviceBackupBottomSheet'
import { DeviceJailBrokenWarningModal } from './prompts/DeviceJailBrokenWarningModal'
import { EnableNotificationsBottomSheet } from './prompts/EnableNotificationsBottomSheet'
import { TokenList } from './TokenList'
import { useHomeRefresh } from './useHomeRefresh'
import { useRemoveToken } from './useRemoveToken'

export function HomeScreen() {
  const dispatch = useAppDispatch()
  const { colors } = useTheme()
  const balanceVisible = useAppSelector(selectBalanceVisible)
  const { ref: accountSheet, onOpen: openAccounts, onClose: closeAccounts } = useBottomSheetModal()
  const { ref: qrSheet, onOpen: openQRCode } = useBottomSheetModal()
  const { refresh, refreshing, hasFailed, isSearching } = useHomeRefresh()
  const { askToRemove, removeSheet } = useRemoveToken()
  // Shared by the list and useScrollToTop, which scrolls it up when the tab already in view is
  // pressed again.
  const list = useRef<FlashListRef<TokenWithBalance>>(null)
  useScrollToTop(list)
  usePrefetchAllQns()

  // Effects run after a render is committed, so if the page crashes while it is first drawn, this
  // isn't dispatched.
  useEffect(() => {
    // The error page tells by this time whether a restart has helped. It has.
    dispatch(setAppResetTimestamp())
  }, [dispatch])

  // This element and the next are memoized because TokenList is: an element built anew on each
  // render would count as a changed prop and draw the list again. What they read has to be among
  // the dependencies, or they would show old values.
  const refreshControl = useMemo(
    () => <RefreshControl refreshing={refreshing} onRefresh={refresh} tintColor={colors.text} />,
    [refreshing, refresh, colors],
  )
  const top = useMemo(
    () => (
      <HomeTop
        balanceVisible={balanceVisible}
        openSelectAccountBottomSheet={openAccounts}
        openQRCodeSheet={openQRCode}
        hasFailed={hasFailed}
        isSearching={isSearching}
        onRetry={refresh}
      />
    ),
    [balanceVisible, openAccounts, openQRCode, hasFailed, isSearching, refresh],
  )
  return (
    <>
      <Layout
        noBackButton
        fixedHeader={<Header />}
        fixedBody={
          <View style={{ flex: 1 }}>
            <TokenList
              ref={list}
              isBalanceVisible={balanceVisible}
              header={top}
              refreshControl={refreshControl}
              onRemove={askToRemove}
            />
          </View>
        }
      />
      <SwitchAccountBottomSheet ref={accountSheet} onClose={closeAccounts} />
      <QRCodeBottomSheet ref={qrSheet} />
      {removeSheet}
      <DeviceBackupBottomSheet />
      {isJailBroken() ? <DeviceJailBrokenWarningModal /> : null}
      <EnableNotificationsBottomSheet />
      <VersionUpdateAvailableBottomSheet />
    </>
  )
}
