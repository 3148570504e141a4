import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { ThemeEnum } from '@/types'
import { CACHE_THEME_KEY, isCacheEmpty, openCache } from './openCache'
import type { SecurePersistedCache } from './SecurePersistedCache'
import { readThemeMode, storeThemeMode } from './themeMode'

interface PersistedTheme {
  theme: ThemeEnum
  /** Opens the cache again after a reset; the theme is then the system's. */
  initThemeCache: () => Promise<void>
  resetThemeCache: () => void
  changeTheme: (mode: ThemeEnum) => void
}

/** Read it through `usePersistedTheme` or `useTheme`. */
export const PersistedThemeContext = createContext<PersistedTheme | undefined>(undefined)

/** A new installation needn't wait for a key to learn that nothing was chosen. */
const readAtOnce = () => (isCacheEmpty(CACHE_THEME_KEY) ? ThemeEnum.SYSTEM : undefined)

/** Lies above the lock, so that the lock screen has the chosen theme too. */
export function PersistedThemeProvider({ children }: { children: ReactNode }) {
  const [theme, setTheme] = useState<ThemeEnum | undefined>(readAtOnce)
  const cache = useRef<SecurePersistedCache>(undefined)

  const initThemeCache = useCallback(async () => {
    cache.current = await openCache(CACHE_THEME_KEY)
    setTheme(readThemeMode(cache.current))
  }, [])

  // An ordinary effect would first let an empty screen be painted.
  useLayoutEffect(() => {
    initThemeCache()
  }, [initThemeCache])

  const value = useMemo(
    () =>
      theme && {
        theme,
        initThemeCache,
        resetThemeCache: () => cache.current?.reset(),
        changeTheme: (mode: ThemeEnum) => {
          if (cache.current) storeThemeMode(cache.current, mode)
          setTheme(mode)
        },
      },
    [theme, initThemeCache],
  )
  return value && <PersistedThemeContext.Provider value={value}>{children}</PersistedThemeContext.Provider>
}

export function usePersistedTheme(): PersistedTheme {
  const theme = useContext(PersistedThemeContext)
  if (!theme) throw new Error('usePersistedTheme must be used within a PersistedThemeProvider')
  return theme
}
