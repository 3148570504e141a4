import type { ColorThemeType } from './ColorTheme'
import { useTheme } from './useTheme'

/** The factory runs on every drawing, so it may close over the component's inputs; keep it cheap. */
export function useThemedStyles<Styles>(factory: (theme: ColorThemeType) => Styles) {
  const theme = useTheme()
  return { styles: factory(theme), theme }
}
