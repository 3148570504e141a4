/*
 * Draws the browser's lower toolbar and handles the system's back button while the browser is in
 * focus. The page's state and the handle that steers it come from the browser context, so the
 * buttons act on the same page that the URL bar and the menu use. The last button opens the menu
 * sheet, which is rendered beside the bar and not inside it, where the bar's clipping would reach
 * it.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { useDappBookmarking } from '@/components/DApps/useDappBookmarking'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseView } from '@/design/components/BaseView'
import { listenToBackButton } from '@/design/hooks/backButton'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useTheme } from '@/design/theme/useTheme'
import { BrowserBottomSheet } from './BrowserBottomSheet'
import { useInAppBrowser } from './InAppBrowserProvider'

/**
 * A fixed number, because the animation needs a definite height to grow to.
 */
const HEIGHT = 56

export function BrowserBottomBar() {
  const { colors } = useTheme()
  const navigation = useNavigation()
  const isFocused = useIsFocused()
  const { navigationState, isDapp, showToolbars, webviewRef, reload } = useInAppBrowser()
  const { isBookMarked, toggleBookmark } = useDappBookmarking(navigationState?.url)
  const { ref, onOpen, onClose } = useBottomSheetModal()
  // The bar shrinks to nothing instead of being unmounted, so the page gains its room gradually.
  // Its content is clipped by the hidden overflow on the way.
  const bar = useAnimatedStyle(() => ({
    height: withTiming(showToolbars ? HEIGHT : 0),
    opacity: withTiming(showToolbars ? 1 : 0),
  }))

  /** Gives whether there was anywhere to go. */
  const goBack = (): boolean => {
    // The page's own history comes first, and only when that is used up does the browser screen
    // close. The chevron is disabled without page history, so it is the system's back button that
    // gets to the second branch.
    if (navigationState?.canGoBack) webviewRef.current?.goBack()
    else if (navigation.canGoBack()) navigation.goBack()
    else return false
    return true
  }
  // The listener is added once for each time in focus, but goBack closes over the navigation state
  // of one render. Going through the ref lets a press use the newest state; without it, a press
  // could act on the page that was on view when the screen came into focus.
  const latest = useRef(goBack)
  latest.current = goBack
  // Other browsers can stay mounted below this one, and a press must not move a page that is out
  // of sight. The effect hands back what the listener call returns as its cleanup.
  useEffect(() => (isFocused ? listenToBackButton(() => latest.current()) : undefined), [isFocused])

  const icon = { size: 24, color: colors.text, haptics: 'Light' } as const
  return (
    <>
      <Animated.View style={[{ overflow: 'hidden', backgroundColor: colors.tabsFooter.background }, bar]}>
        <BaseView flexDirection="row" justifyContent="space-between" px={32} flex={1}>
          <BaseIcon
            {...icon}
            name="icon-chevron-left"
            disabled={!navigationState?.canGoBack}
            action={goBack}
            testID="browser-back"
          />
          <BaseIcon
            {...icon}
            name="icon-chevron-right"
            disabled={!navigationState?.canGoForward}
            action={() => webviewRef.current?.goForward()}
            testID="browser-forward"
          />
          {isDapp ? (
            <BaseIcon
              {...icon}
              name={isBookMarked ? 'icon-star-on' : 'icon-star'}
              action={toggleBookmark}
              testID="browser-favourite"
            />
          ) : null}
          <BaseIcon {...icon} name="icon-retry" action={reload} testID="browser-reload" />
          <BaseIcon {...icon} name="icon-more-vertical" action={onOpen} testID="browser-more" />
        </BaseView>
      </Animated.View>
      <BrowserBottomSheet ref={ref} onClose={onClose} />
    </>
  )
}
