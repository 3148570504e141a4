/*
 * Draws a plus in a small outlined box and leaves the press to the caller's props. The touch area
 * is widened beyond the drawing, which is small for a finger.
 */
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { Icon } from '@/design/components/Icon'
import { touchMargin } from '@/design/components/press'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { HeaderButtonProps } from './HeaderIconButton'

/**
 * `rest` is spread after the defaults, so a caller can replace the label; the test id is taken out
 * first to keep its default.
 */
export function AddTabHeaderButton({ testID = 'AddTab-HeaderIcon', ...rest }: HeaderButtonProps) {
  // The outline follows `isDark` with palette colours, while the plus takes the theme's text
  // colour.
  const { colors, isDark } = useTheme()
  const { LL } = useI18nContext()
  return (
    <BaseTouchable
      activeOpacity={0.7}
      hitSlop={touchMargin(24)}
      aria-label={LL.BROWSER_NEW_TAB()}
      testID={testID}
      {...rest}
    >
      <BaseView
        flexDirection="row"
        justifyContent="center"
        p={2}
        borderRadius={4}
        style={{
          minWidth: 22,
          borderWidth: 2,
          borderColor: isDark ? COLORS.DARK_PURPLE_DISABLED : COLORS.GREY_300,
        }}
      >
        <Icon name="icon-plus" size={16} color={colors.text} />
      </BaseView>
    </BaseTouchable>
  )
}
