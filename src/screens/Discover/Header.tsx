/*
 * Draws the top bar of Discover: an empty box at the left, the title, and a search button and a
 * tabs button at the right. The number of tabs in the store decides how the tabs button looks,
 * while its action stays the same. Both buttons do nothing but navigate, so the bar keeps no state
 * of its own.
 */
import { useNavigation } from '@react-navigation/native'
import { View } from 'react-native'
import { AddTabHeaderButton } from '@/components/HeaderButtons/AddTabHeaderButton'
import { HeaderStyle } from '@/components/Headers/HeaderStyle'
import { HeaderTitle } from '@/components/Headers/HeaderTitle'
import { Routes } from '@/constants/routes'
import { TabsIconSVG } from '@/design/artwork/TabsIconSVG'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { touchMargin } from '@/design/components/press'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectTabs } from '@/store/selectors/discoverySelectors'

/** Of the buttons, and as much at the left, so that the title stands in the middle. */
const SIDE = 60

export function Header() {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const navigation = useNavigation()
  const tabCount = useAppSelector(selectTabs).length
  // Shared by both forms of the button: with no tabs yet, a press still leads to the tab manager.
  const openTabs = () => navigation.navigate(Routes.DISCOVER_TABS_MANAGER)
  // The right box has SIDE as its minimum, not as a fixed width. Content wider than 60 makes it
  // grow while the left one stays, which moves the title off the middle.
  return (
    <BaseView w={100} style={HeaderStyle}>
      <View style={{ width: SIDE }} />
      <HeaderTitle title={LL.DISCOVER_TITLE()} />
      <BaseView flexDirection="row" justifyContent="flex-end" gap={12} style={{ minWidth: SIDE }}>
        <BaseIcon
          name="icon-search"
          size={22}
          color={colors.text}
          haptics="Light"
          action={() => navigation.navigate(Routes.DISCOVER_SEARCH)}
          testID="discover-search"
        />
        {tabCount > 0 ? (
          <BaseTouchable
            action={openTabs}
            haptics="Light"
            hitSlop={touchMargin(24)}
            aria-label={LL.BROWSER_TAB_MANAGEMENT_TITLE()}
            testID="discover-tabs"
          >
            <TabsIconSVG count={tabCount} color={colors.text} textColor={colors.text} />
          </BaseTouchable>
        ) : (
          <AddTabHeaderButton action={openTabs} />
        )}
      </BaseView>
    </BaseView>
  )
}
