/*
 * Lays out actions side by side as equal buttons, each with its icon above its caption. The bar is
 * memoised by shallow comparison, so a caller that builds a new `actions` array at each render
 * gains nothing from it.
 */
import { memo } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import type { FastAction } from './FastAction'

type Props = {
  actions: FastAction[]
  /** In place of the buttons' own style. */
  actionStyle?: StyleProp<ViewStyle>
}

/** A disabled action still runs: it says itself why it can't. */
export const FastActionsBar = memo(function FastActionsBar({ actions, actionStyle }: Props) {
  const { colors } = useTheme()
  // `actionStyle` replaces this whole object and isn't merged with it: a caller that passes one
  // must also set the width, padding and background it wants.
  const ownStyle = { flex: 1, paddingVertical: 11, backgroundColor: colors.card, borderRadius: 8 }
  // `disabled` changes only haptics, opacity and text colour here, and isn't passed to the
  // touchable. Names serve as keys and must differ within a bar.
  return (
    <BaseView flexDirection="row" alignItems="center" gap={8}>
      {actions.map(({ name, icon, action, disabled = false, testID }) => (
        <BaseTouchable
          key={name}
          testID={testID}
          action={action}
          haptics={disabled ? 'Error' : 'Medium'}
          activeOpacity={disabled ? 0.9 : 0.2}
          style={actionStyle ?? ownStyle}
        >
          <BaseView alignItems="center" justifyContent="center">
            {icon}
            <BaseText
              typographyFont="captionSemiBold"
              color={disabled ? colors.actionBottomSheet.disabledText : colors.text}
              pt={8}
            >
              {name}
            </BaseText>
          </BaseView>
        </BaseTouchable>
      ))}
    </BaseView>
  )
})
