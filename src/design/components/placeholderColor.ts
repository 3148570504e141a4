/*
 * Picks the placeholder colour straight from the palette, by theme brightness alone.
 */
import { COLORS } from '@/design/theme/palette'

export const placeholderColor = (isDark: boolean) =>
  isDark ? COLORS.WHITE_DISABLED : COLORS.DARK_PURPLE_DISABLED
