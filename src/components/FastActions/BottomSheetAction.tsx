/*
 * Draws an action as a pressable row: an icon on a round background, then its caption. Colours
 * follow the disabled state, and a disabled row is passed on as such, unlike a button of
 * `FastActionsBar`, which still runs its action.
 */
import { View } from 'react-native'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { useTheme } from '@/design/theme/useTheme'
import type { FastAction } from './FastAction'

/** One row of a sheet that lists actions. */
export function BottomSheetAction({ icon, name, disabled = false, testID, iconOnly, action }: FastAction) {
  const { actionBottomSheet } = useTheme().colors
  // The label is set apart from the caption, so a row with `iconOnly` still has a name for screen
  // readers. `flexShrink` on the caption lets a long name wrap instead of pushing past the edge.
  return (
    <BaseTouchable
      testID={testID}
      haptics="Medium"
      activeOpacity={0.2}
      action={action}
      disabled={disabled}
      aria-label={name}
      style={{
        flexGrow: 1,
        flexDirection: 'row',
        alignItems: 'center',
        paddingVertical: 8,
        borderRadius: 8,
      }}
    >
      <View
        style={{
          width: 38,
          height: 38,
          borderRadius: 38,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: disabled
            ? actionBottomSheet.disabledIconBackground
            : actionBottomSheet.iconBackground,
        }}
      >
        {icon}
      </View>
      {iconOnly ? null : (
        <BaseText
          typographyFont="subSubTitleSemiBold"
          color={disabled ? actionBottomSheet.disabledText : actionBottomSheet.text}
          pl={24}
          flexShrink={1}
        >
          {name}
        </BaseText>
      )}
    </BaseTouchable>
  )
}
