import { ERROR_EVENTS, ThemeEnum } from '@/types'
import { error } from '@/utils/logger'
import type { SecurePersistedCache } from './SecurePersistedCache'

const THEME_MODE_KEY = 'Nembra_Theme_Mode_key'

const isThemeMode = (value: unknown): value is ThemeEnum => Object.values<unknown>(ThemeEnum).includes(value)

/** The chosen mode; where none is stored, the system's is and gets stored. */
export function readThemeMode(cache: SecurePersistedCache): ThemeEnum {
  const stored = cache.getItem(THEME_MODE_KEY)
  if (isThemeMode(stored)) return stored
  storeThemeMode(cache, ThemeEnum.SYSTEM)
  return ThemeEnum.SYSTEM
}

/** A full disk takes the choice from the next start, not from this one. */
export function storeThemeMode(cache: SecurePersistedCache, mode: ThemeEnum): void {
  try {
    cache.setItem(THEME_MODE_KEY, mode)
  } catch (cause) {
    error(ERROR_EVENTS.SETTINGS, 'Failed to store the theme ', cause)
  }
}
