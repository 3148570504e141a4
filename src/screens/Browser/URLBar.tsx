/*
 * Renders the browser's header: a way back, the address and the button for the list of tabs, or
 * just a thin line with the address while the toolbars are collapsed. The page's state comes from
 * useInAppBrowser, and the address in it is the source for what is shown. A dApp's address is
 * plain text, while that of other pages can be edited and submitted. Both ways out of the page
 * await onNavigate before they touch the navigation.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { type RouteName, Routes } from '@/constants/routes'
import { TabsIconSVG } from '@/design/artwork/TabsIconSVG'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTextInput } from '@/design/components/BaseTextInput'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { touchMargin } from '@/design/components/press'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectCurrentTabId, selectTabs } from '@/store/selectors/discoverySelectors'
import { updateTab } from '@/store/slices/discoverySlice'
import { URIUtils } from '@/utils/URIUtils'
import { useInAppBrowser } from './InAppBrowserProvider'
import { shownAddress } from './shownAddress'

interface Props {
  /** Whether the last address can't be reached. */
  onBrowserNavigation: (hasFailed: boolean) => void
  /** Awaited before the page is left. */
  onNavigate: () => Promise<void>
  returnScreen?: RouteName
}

const HEIGHT = 56
const LOW_HEIGHT = 24

export function URLBar({ onBrowserNavigation, onNavigate, returnScreen }: Props) {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { navigationState, isDapp, showToolbars, openAddress } = useInAppBrowser()
  const currentTabId = useAppSelector(selectCurrentTabId)
  const tabCount = useAppSelector(selectTabs).length
  // Empty until the browser has reported a navigation state.
  const url = navigationState?.url ?? ''
  const [typed, setTyped] = useState(url)
  // Follows the page: each new address replaces what is in the field, even a half-typed one. While
  // the address stays the same, the typed text is left alone.
  useEffect(() => setTyped(url), [url])
  // The shortened address is shown only while the field has no focus and its text still equals the
  // page's address. Editing needs the full text, since a host cut to "…" plus its end would
  // otherwise be taken for what the user typed.
  const [isTyping, setIsTyping] = useState(false)
  // Animates between 56 and 24. The content is swapped at once, so the container clips what
  // doesn't fit yet.
  const bar = useAnimatedStyle(() => ({ height: withTiming(showToolbars ? HEIGHT : LOW_HEIGHT) }))

  const leave = async () => {
    await onNavigate()
    // popTo is used only if the stack already holds returnScreen, as it would otherwise open a new
    // screen of that name. Without a match, the way back is one step.
    if (returnScreen && navigation.getState()?.routes.some(({ name }) => name === returnScreen)) {
      navigation.dispatch(StackActions.popTo(returnScreen))
    } else {
      navigation.goBack()
    }
  }
  const openTabs = async () => {
    await onNavigate()
    // The list of tabs takes the place of the browser in the stack, so going back from there leads
    // to the screen below the browser and not to this page.
    navigation.dispatch(StackActions.replace(Routes.DISCOVER_TABS_MANAGER))
  }
  const open = () => {
    // Text that can't be parsed is reported as failed and goes no further: the page, the tab and
    // the typed text stay as they are. A parsed address is reported as fine, opened, and stored in
    // the current tab if there is one.
    const href = URIUtils.parseUrlSafe(typed)
    onBrowserNavigation(href === undefined)
    if (href === undefined) return
    openAddress(href)
    if (currentTabId) dispatch(updateTab({ id: currentTabId, href }))
  }

  return (
    <Animated.View style={[{ justifyContent: 'center', overflow: 'hidden' }, bar]}>
      {showToolbars ? (
        <BaseView flexDirection="row" gap={12} px={16}>
          <BaseIcon
            name="icon-arrow-left"
            size={24}
            color={colors.text}
            action={leave}
            testID="URL-bar-back-button"
          />
          {isDapp ? (
            <BaseView flexDirection="row" justifyContent="center" gap={8} flex={1}>
              <BaseIcon name="icon-lock" size={12} color={colors.textLight} />
              <BaseText
                typographyFont="captionMedium"
                numberOfLines={1}
                flexShrink={1}
                testID="URL-bar-dapp-address"
              >
                {shownAddress(url)}
              </BaseText>
            </BaseView>
          ) : (
            <BaseTextInput
              value={!isTyping && typed === url ? shownAddress(url) : typed}
              handleFocus={() => setIsTyping(true)}
              handleBlur={() => setIsTyping(false)}
              setValue={setTyped}
              onSubmitEditing={open}
              placeholder={LL.DISCOVER_SEARCH()}
              inputMode="url"
              returnKeyType="go"
              autoCorrect={false}
              selectTextOnFocus
              containerStyle={{ flex: 1 }}
              style={{ paddingVertical: 8, fontSize: 12 }}
              testID="URL-bar-website-url"
            />
          )}
          <BaseTouchable
            action={openTabs}
            haptics="Light"
            hitSlop={touchMargin(24)}
            aria-label={LL.BROWSER_TAB_MANAGEMENT_TITLE()}
            testID="URL-bar-tabs-button"
          >
            <TabsIconSVG count={tabCount} color={colors.text} textColor={colors.text} />
          </BaseTouchable>
        </BaseView>
      ) : (
        <BaseText typographyFont="smallCaptionMedium" align="center" numberOfLines={1} px={24}>
          {shownAddress(url)}
        </BaseText>
      )}
    </Animated.View>
  )
}
