import { ThemeEnum } from '@/types'
import type { ThemeMode } from './ColorTheme'

/** A device that reports no appearance is drawn light. */
export function effectiveMode(stored: ThemeEnum | undefined, device: string | null | undefined): ThemeMode {
  if (stored === ThemeEnum.DARK) return 'dark'
  if (stored === ThemeEnum.LIGHT) return 'light'
  return device === 'dark' ? 'dark' : 'light'
}
