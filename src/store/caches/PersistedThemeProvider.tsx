import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from 'react'
import type { ThemeEnum } from '@/types'
import { CACHE_THEME_KEY, openCache } from './openCache'
import type { SecurePersistedCache } from './SecurePersistedCache'
import { readThemeMode, storeThemeMode } from './themeMode'

interface OpenTheme {
  themeCache: SecurePersistedCache
  theme: ThemeEnum
}

interface PersistedTheme extends OpenTheme {
  /** Opens the cache again after a reset; the theme is then the system's. */
  initThemeCache: () => Promise<void>
  resetThemeCache: () => void
  changeTheme: (mode: ThemeEnum) => void
}

/** Read it through `usePersistedTheme` or `useTheme`. */
export const PersistedThemeContext = createContext<PersistedTheme | undefined>(undefined)

/** Lies above the lock, so that the lock screen has the chosen theme too. */
export function PersistedThemeProvider({ children }: { children: ReactNode }) {
  const [open, setOpen] = useState<OpenTheme>()

  const initThemeCache = useCallback(async () => {
    const themeCache = await openCache(CACHE_THEME_KEY)
    setOpen({ themeCache, theme: readThemeMode(themeCache) })
  }, [])

  useEffect(() => {
    initThemeCache()
  }, [initThemeCache])

  const value = useMemo(
    () =>
      open && {
        ...open,
        initThemeCache,
        resetThemeCache: () => open.themeCache.reset(),
        changeTheme: (theme: ThemeEnum) => {
          storeThemeMode(open.themeCache, theme)
          setOpen({ ...open, theme })
        },
      },
    [open, initThemeCache],
  )
  return value && <PersistedThemeContext.Provider value={value}>{children}</PersistedThemeContext.Provider>
}

export function usePersistedTheme(): PersistedTheme {
  const theme = useContext(PersistedThemeContext)
  if (!theme) throw new Error('usePersistedTheme must be used within a PersistedThemeProvider')
  return theme
}
