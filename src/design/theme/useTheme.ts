/*
 * Gives the colour theme in force: a mode fixed by the surrounding context goes before the user's
 * stored choice, and effectiveMode settles the result with the device's scheme.
 */
import { useContext, useMemo } from 'react'
import { useColorScheme } from 'react-native'
import { PersistedThemeContext } from '@/store/caches/PersistedThemeProvider'
import { ColorTheme, type ColorThemeType } from './ColorTheme'
import { effectiveMode } from './effectiveMode'
import { ThemeModeContext } from './ThemeModeContext'

export function useTheme(): ColorThemeType {
  const fixed = useContext(ThemeModeContext)
  const chosen = useContext(PersistedThemeContext)?.theme
  const device = useColorScheme()
  const wanted = fixed ?? chosen
  // A fixed mode is enough by itself, so this throws only when both sources are empty.
  if (!wanted) throw new Error('usePersistedTheme must be used within a PersistedThemeProvider')

  const mode = effectiveMode(wanted, device)
  // BaseToast rebuilds its renderers when the theme object changes, so it has to stay the same
  // while the mode does.
  return useMemo(() => ColorTheme(mode), [mode])
}
