/*
 * Derives the amount field's colours and font size from the error flag and the text's length,
 * animating both changes.
 */
import {
  interpolateColor,
  useAnimatedStyle,
  useDerivedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import { placeholderColor } from '@/design/components/placeholderColor'
import type { ColorThemeType } from '@/design/theme/ColorTheme'

type Options = { isError: boolean; theme: ColorThemeType; input: string }

/**
 * Counted in characters of the shown text: 11 still get size 38, a twelfth brings it down to 24.
 */
const LONGEST_LARGE = 11
const LARGE = 38
const SMALL = 24

/** The look of the amount field. */
export function useUI({ isError, theme: { colors, isDark }, input }: Options) {
  const { text, danger } = colors
  const isLong = input.length > LONGEST_LARGE
  // Runs between 0 and 1 as the mixing ratio of the two colours; `inputColorNotAnimated` switches
  // at once instead.
  const error = useDerivedValue(() => withTiming(isError ? 1 : 0, { duration: 100 }))
  const size = useDerivedValue(() => withSpring(isLong ? SMALL : LARGE, { damping: 14, stiffness: 100 }))
  return {
    inputColorNotAnimated: isError ? danger : text,
    animatedStyleInputColor: useAnimatedStyle(() => ({
      color: interpolateColor(error.value, [0, 1], [text, danger]),
    })),
    animatedFontStyle: useAnimatedStyle(() => ({ fontSize: size.value })),
    placeholderColor: placeholderColor(isDark),
  }
}
