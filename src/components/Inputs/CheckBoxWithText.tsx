/*
 * Draws a checkbox and its text as one pressable row. It holds no state: a press reports the
 * opposite of isChecked, and the tick changes once the caller passes the new value back.
 */
import { Pressable, View } from 'react-native'
import { BaseText } from '@/design/components/BaseText'
import { Icon } from '@/design/components/Icon'
import { triggerImpact } from '@/design/HapticsService'
import type { TypographyFont } from '@/design/theme/typography'
import { useTheme } from '@/design/theme/useTheme'

type Props = {
  text: string
  /** The caller owns it. */
  isChecked: boolean
  checkAction: (isChecked: boolean) => void
  font?: TypographyFont
  fontColor?: string
  checkSize?: number
  testID?: string
  checkboxTestID?: string
}

export function CheckBoxWithText({
  text,
  isChecked,
  checkAction,
  font,
  fontColor,
  checkSize = 16,
  testID,
  checkboxTestID,
}: Props) {
  const { colors } = useTheme()
  // The haptic is awaited before the caller hears of the press. The new value comes from the
  // render that was pressed, so two presses before the next render report the same one.
  const onPress = async () => {
    await triggerImpact({ level: 'Light' })
    checkAction(!isChecked)
  }
  // The test ids go to the box and to the text, not to the row that takes the press. The tick has
  // a fixed size of 14, which fills the default box of 16 inside its borders of 1; another
  // checkSize changes the box alone.
  return (
    <Pressable
      role="checkbox"
      aria-checked={isChecked}
      onPress={() => void onPress()}
      style={{ flexDirection: 'row', alignItems: 'center' }}
    >
      <View
        testID={checkboxTestID}
        style={{
          width: checkSize,
          height: checkSize,
          borderRadius: 4,
          borderWidth: 1,
          borderColor: colors.border,
          backgroundColor: isChecked ? colors.checkboxFilledBackground : colors.transparent,
          alignItems: 'center',
          justifyContent: 'center',
        }}
      >
        {isChecked ? <Icon name="icon-check" size={14} color={colors.checkboxIcon} /> : null}
      </View>
      <BaseText
        typographyFont={font || 'footNote'}
        color={fontColor}
        my={14}
        mx={10}
        flexShrink={1}
        testID={testID}
      >
        {text}
      </BaseText>
    </Pressable>
  )
}
