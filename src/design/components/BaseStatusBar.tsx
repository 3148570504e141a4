/*
 * Sets the system status bar to suit the theme, or a screen that draws beneath it.
 */
import { memo } from 'react'
import { StatusBar, type StatusBarProps } from 'react-native'
import { useTheme } from '@/design/theme/useTheme'

export type BaseStatusBarProps = StatusBarProps & {
  /** The screen draws under the status bar. */
  hero?: boolean
  transparent?: boolean
}

/**
 * A hero screen gets light icons in both themes: `hero` true with `isDark` false still gives
 * 'light-content'. Dark icons need both to be false.
 */
export const computeBarStyle = (hero: boolean, isDark: boolean) =>
  hero || isDark ? 'light-content' : 'dark-content'

export const BaseStatusBar = memo(function BaseStatusBar({
  hero = false,
  transparent = false,
  ...rest
}: BaseStatusBarProps) {
  const { colors, isDark } = useTheme()
  return (
    <StatusBar
      translucent={hero}
      barStyle={computeBarStyle(hero, isDark)}
      backgroundColor={transparent ? colors.transparent : colors.background}
      {...rest}
    />
  )
})
