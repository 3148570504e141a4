/*
 * Shows the name of the current language beside a globe in a pressable box. Choosing another
 * language is left to the caller's onPress.
 */
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { useTheme } from '@/design/theme/useTheme'
import { languages } from '@/types'

type Props = { language: string; onPress: () => void; testID?: string }

export function ChangeLanguage({ language, onPress, testID = 'ChangeLanguage' }: Props) {
  const { colors } = useTheme()
  // The name is looked up by code in the list of languages. A code that is not in the list gives
  // undefined, and the box then shows the globe without a name.
  return (
    <BaseTouchableBox haptics="Light" action={onPress} justifyContent="space-between" testID={testID}>
      <BaseText typographyFont="smallButtonPrimary">
        {languages.find(({ code }) => code === language)?.name}
      </BaseText>
      <BaseIcon name="icon-globe" size={24} color={colors.text} />
    </BaseTouchableBox>
  )
}
