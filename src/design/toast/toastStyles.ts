/*
 * Works out the look of a toast from its kind, the theme and the width of the window. toastStyles
 * takes the colours of the kind from toastKinds and joins them with a fixed layout. The icon
 * doesn't pass through it: toastConfig reads that from toastKinds directly.
 */
import type { ViewStyle } from 'react-native'
import type { IconName } from '@/design/components/Icon'
import type { ColorThemeType } from '@/design/theme/ColorTheme'
import { COLORS } from '@/design/theme/palette'
import { ToastType } from '@/platform/toast'

export type ToastStyles = {
  container: ViewStyle
  contentContainer: ViewStyle
  textContainer: ViewStyle
  /**
   * The same grey for every kind, unlike the two colours below.
   */
  addressesTextColor: string
  textColor: string
  iconColor: string
}

/**
 * The fields dark and light are backgrounds; the icon and text colours serve both themes, so they
 * have to be readable on either.
 */
type Kind = { icon: IconName; dark: string; light: string; iconColor: string; textColor: string }

/**
 * The Record type makes the build fail for a kind without an entry. Error and Warning share their
 * icon, so only the colours tell them apart.
 */
export const toastKinds: Record<ToastType, Kind> = {
  [ToastType.Success]: {
    icon: 'icon-check-circle-2',
    dark: COLORS.GREEN_100,
    light: COLORS.GREEN_50,
    iconColor: COLORS.GREEN_500,
    textColor: COLORS.GREEN_700,
  },
  [ToastType.Error]: {
    icon: 'icon-alert-triangle',
    dark: COLORS.RED_100,
    light: COLORS.RED_50,
    iconColor: COLORS.RED_500,
    textColor: COLORS.RED_700,
  },
  [ToastType.Warning]: {
    icon: 'icon-alert-triangle',
    dark: COLORS.ORANGE_100,
    light: COLORS.ORANGE_50,
    iconColor: COLORS.ORANGE_500,
    textColor: COLORS.ORANGE_700,
  },
  [ToastType.Info]: {
    icon: 'icon-info',
    dark: COLORS.BLUE_100,
    light: COLORS.BLUE_50,
    iconColor: COLORS.MEDIUM_BLUE,
    textColor: COLORS.MEDIUM_BLUE,
  },
}

const lightShadow: ViewStyle = {
  shadowOffset: { height: 0, width: 0 },
  shadowOpacity: 0.16,
  shadowRadius: 16,
  shadowColor: COLORS.DARK_PURPLE,
}

/**
 * Both sides together: a window 390 wide gives a toast 350 wide.
 */
const WINDOW_MARGINS = 40

/** Toasts stay pastel in the dark theme: it only deepens them and drops the shadow. */
export function toastStyles(type: ToastType, { isDark }: ColorThemeType, windowWidth: number): ToastStyles {
  const kind = toastKinds[type]
  const backgroundColor = isDark ? kind.dark : kind.light
  const width = windowWidth - WINDOW_MARGINS
  // In the dark theme the spread in container receives false, which adds no keys, so no shadow is
  // set.
  return {
    container: {
      width,
      borderRadius: 8,
      backgroundColor,
      borderLeftColor: backgroundColor,
      ...(!isDark && lightShadow),
    },
    contentContainer: {
      width,
      flexDirection: 'row',
      alignItems: 'flex-start',
      justifyContent: 'flex-start',
      padding: 12,
      borderRadius: 8,
      backgroundColor,
    },
    textContainer: { flexDirection: 'column', alignItems: 'flex-start' },
    addressesTextColor: COLORS.GREY_600,
    textColor: kind.textColor,
    iconColor: kind.iconColor,
  }
}
