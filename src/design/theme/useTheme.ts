import { useContext, useMemo } from 'react'
import { useColorScheme } from 'react-native'
import { ColorTheme, type ColorThemeType } from './ColorTheme'
import { effectiveMode } from './effectiveMode'
import { ThemeModeContext } from './ThemeModeContext'

export function useTheme(): ColorThemeType {
  const mode = effectiveMode(useContext(ThemeModeContext), useColorScheme())
  return useMemo(() => ColorTheme(mode), [mode])
}
