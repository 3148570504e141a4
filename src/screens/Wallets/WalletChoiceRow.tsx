/*
 * Draws a pressable row with an icon, a title over a subtitle, and a chevron, and leaves the press
 * to its caller.
 */
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { BaseView } from '@/design/components/BaseView'
import type { IconName } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'

type Props = { icon: IconName; title: string; subtitle: string; action: () => void; testID: string }

/** One way to a further wallet. */
export function WalletChoiceRow({ icon, title, subtitle, action, testID }: Props) {
  const { colors } = useTheme()
  // The texts sit in a view with a flex of 1, so they take the space the two icons leave, and a
  // long subtitle doesn't push the chevron out.
  return (
    <BaseTouchableBox haptics="Medium" action={action} py={16} testID={testID}>
      <BaseIcon name={icon} size={20} color={colors.text} />
      <BaseView flex={1} px={12} gap={4}>
        <BaseText typographyFont="subSubTitleMedium">{title}</BaseText>
        <BaseText typographyFont="captionRegular">{subtitle}</BaseText>
      </BaseView>
      <BaseIcon name="icon-chevron-right" size={20} color={colors.text} />
    </BaseTouchableBox>
  )
}
