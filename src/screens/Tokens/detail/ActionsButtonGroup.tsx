/*
 * Lays out a list of actions as one row of buttons, each with an icon and, unless it is icon-only,
 * its name. The longest name and the window's width decide whether the whole row puts its text
 * beside or below the icons.
 */
import { memo } from 'react'
import { useWindowDimensions } from 'react-native'
import type { FastAction } from '@/components/FastActions/FastAction'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'

type Props = {
  /**
   * The names serve as React keys and must differ within a row. The component is memoised, so a
   * new array counts as a change even if its actions are the same.
   */
  actions: readonly FastAction[]
  /** Gives every button an equal share of the row. */
  isQsk?: boolean
}

/**
 * The least height of the row and its buttons, and the greatest width of an icon-only button,
 * which thus stays square at that height.
 */
const SIZE = 42
const USUAL_WIDTH = 375

/** The row of buttons below a balance. */
export const ActionsButtonGroup = memo(function ActionsButtonGroup({ actions, isQsk = false }: Props) {
  const { colors } = useTheme()
  const look = colors.actionBottomSheet
  // "Receive" has 7 letters: it fits beside its icon at a width of 375, but stacks the whole row
  // at 360.
  const longestBesideIcon = useWindowDimensions().width < USUAL_WIDTH ? 6 : 7
  // Longer words find no room beside their icons. All buttons look alike, so one decides for its row.
  const isStacked = actions.some(({ name, iconOnly }) => !iconOnly && name.length > longestBesideIcon)
  // Equal shares come from a basis of 0. Stacked rows use "auto" instead, so that longer words get
  // more of the room.
  return (
    <BaseView flexDirection="row" gap={8} style={{ minHeight: SIZE }}>
      {actions.map(({ name, icon, action, disabled = false, iconOnly = false, testID }) => (
        <BaseTouchable
          key={name}
          testID={testID}
          aria-label={name}
          haptics="Medium"
          disabled={disabled}
          action={action}
          style={{
            flexGrow: 1,
            flexShrink: 1,
            flexBasis: isQsk && !isStacked ? 0 : 'auto',
            minHeight: SIZE,
            flexDirection: isStacked ? 'column' : 'row',
            alignItems: 'center',
            justifyContent: 'center',
            gap: isStacked ? 1 : 8,
            paddingHorizontal: isStacked ? 2 : 4,
            borderRadius: 8,
            borderWidth: disabled ? 0 : 1,
            borderColor: colors.cardBorder,
            backgroundColor: disabled ? look.disabledIconBackground : undefined,
            ...(iconOnly && { maxWidth: SIZE }),
          }}
        >
          {icon}
          {iconOnly ? null : (
            <BaseText
              typographyFont={isStacked ? 'smallCaptionSemiBold' : 'captionSemiBold'}
              numberOfLines={1}
              adjustsFontSizeToFit
              color={disabled ? look.disabledText : colors.text}
            >
              {name}
            </BaseText>
          )}
        </BaseTouchable>
      ))}
    </BaseView>
  )
})
