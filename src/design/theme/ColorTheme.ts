/*
 * Picks the colour and shadow maps of one mode: each call makes a new record around the same
 * shared maps, while Theme holds what both modes have in common.
 */
import { colors } from './colors'
import { shadows } from './shadows'
import { typography } from './typography'

export type ThemeMode = 'light' | 'dark'

export const radius = { 8: 8, 16: 16, 24: 24, full: 1000 } as const
export const spacing = { 4: 4, 8: 8, 12: 12, 16: 16, 24: 24, 32: 32 } as const

/** What ignores the mode. */
export const Theme = { typography, radius, spacing }

export function ColorTheme(mode: ThemeMode) {
  return { isDark: mode === 'dark', colors: colors[mode], shadows: shadows[mode] }
}

export type ColorThemeType = ReturnType<typeof ColorTheme>
