/*
 * Draws a setting as a title with an optional subtitle, and a switch at its right. The caller owns
 * the value and gets each change through onValueChange.
 */
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseSwitch } from '@/design/components/BaseSwitch'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'

type Props = {
  title: string
  subtitle?: string
  value: boolean
  onValueChange: (value: boolean) => void
  testID?: string
}

export function EnableFeature({ title, subtitle, value, onValueChange, testID }: Props) {
  const { colors } = useTheme()
  // The texts take the width that the switch leaves, so long ones wrap instead of pushing it out.
  // The switch repeats the title as its label, since the visible title is a separate element.
  return (
    <BaseView flexDirection="row">
      <BaseView flex={1}>
        <BaseText typographyFont="subSubTitleMedium">{title}</BaseText>
        {subtitle ? (
          <BaseText typographyFont="captionRegular" color={colors.textLight} pt={8}>
            {subtitle}
          </BaseText>
        ) : null}
      </BaseView>
      <BaseSpacer width={20} />
      <BaseSwitch aria-label={title} value={value} onValueChange={onValueChange} testID={testID} />
    </BaseView>
  )
}
