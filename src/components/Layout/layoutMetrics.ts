/*
 * Works out the space to leave under a footer.
 */
import type { useTabBarBottomMargin } from '@/design/hooks/useTabBarBottomMargin'

type Margins = ReturnType<typeof useTabBarBottomMargin>
type Flags = { noMargin?: boolean; noStaticBottomPadding?: boolean }

const UNDER_TAB_BAR = 24
const WITHOUT_TAB_BAR = 40

/** On iOS the safe area clears the tab bar already. */
export function footerBottomMargin(margins: Margins, { noMargin, noStaticBottomPadding }: Flags): number {
  // Wins over everything else, the Android margin included.
  if (noMargin) return 0
  const fixed = margins.tabBarBottomMargin ? UNDER_TAB_BAR : WITHOUT_TAB_BAR
  // With both margins at 50 this gives 50 + 24 = 74, or 50 with `noStaticBottomPadding`.
  return margins.androidOnlyTabBarBottomMargin + (noStaticBottomPadding ? 0 : fixed)
}
