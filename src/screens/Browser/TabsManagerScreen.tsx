/*
 * Lays out the open browser tabs as wrapping cards above a footer with three actions: close all
 * tabs, start a new one, leave. The tabs are read from the store, so after closeAllTabs is
 * dispatched the screen stays where it is and renders again from the new list. The cards get only
 * their tab; whatever a press on one does is up to TabViewCard.
 */
import { useNavigation } from '@react-navigation/native'
import { Layout } from '@/components/Layout/Layout'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectTabs } from '@/store/selectors/discoverySelectors'
import { closeAllTabs } from '@/store/slices/discoverySlice'
import { TabViewCard } from './TabViewCard'
import { useOpenSearch } from './useOpenSearch'

export function TabsManagerScreen() {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const tabs = useAppSelector(selectTabs)
  const openSearch = useOpenSearch()
  // With no tabs there is nothing to close: the button is disabled and its text takes the disabled
  // colour.
  const isEmpty = tabs.length === 0

  // Stays undefined where useOpenSearch finds no search, and the footer then leaves out the plus
  // icon. Otherwise a press opens the search and also takes this screen off its stack.
  const search =
    openSearch &&
    (() => {
      openSearch()
      navigation.goBack()
    })
  return (
    <Layout
      noBackButton
      safeAreaTestID="TabsManagerScreen"
      body={
        <BaseView flexDirection="row" flexWrap="wrap" justifyContent="space-between" gap={16}>
          {tabs.map(tab => (
            <TabViewCard key={tab.id} tab={tab} />
          ))}
        </BaseView>
      }
      footer={
        <BaseView flexDirection="row" justifyContent="space-between">
          <BaseTouchable disabled={isEmpty} action={() => dispatch(closeAllTabs())} testID="close-all-tabs">
            <BaseText typographyFont="bodyMedium" color={isEmpty ? colors.textDisabled : colors.text}>
              {LL.CLOSE_ALL()}
            </BaseText>
          </BaseTouchable>
          {search ? (
            <BaseIcon name="icon-plus" size={24} color={colors.text} action={search} testID="new-tab" />
          ) : null}
          <BaseTouchable action={() => navigation.goBack()} testID="tabs-done">
            <BaseText typographyFont="bodySemiBold">{LL.COMMON_BTN_DONE()}</BaseText>
          </BaseTouchable>
        </BaseView>
      }
    />
  )
}
