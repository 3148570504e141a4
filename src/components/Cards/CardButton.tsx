/*
 * Lays out a pressable card with a title, an optional icon before it and another at the far end.
 * The whole card takes the press, so neither icon has an action of its own.
 */
import { BaseCard } from '@/design/components/BaseCard'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import type { IconName } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'

type Props = {
  /**
   * Without it the title moves to the left edge of the padding.
   */
  leftIcon?: IconName
  rightIcon?: IconName
  /**
   * May shrink, so a long title wraps instead of pushing the right icon out.
   */
  title: string
  action: () => void
  testID?: string
}

/** A card that reads as one entry of a menu. */
export function CardButton({ leftIcon, rightIcon, title, action, testID }: Props) {
  const { colors } = useTheme()
  return (
    <BaseCard
      onPress={action}
      testID={testID}
      style={{ padding: 16, justifyContent: 'space-between', alignItems: 'center' }}
    >
      <BaseView flexDirection="row" flexShrink={1}>
        {leftIcon ? (
          <BaseIcon name={leftIcon} size={24} color={colors.text} style={{ marginRight: 8 }} />
        ) : null}
        <BaseText typographyFont="subSubTitle" flexShrink={1}>
          {title}
        </BaseText>
      </BaseView>
      {rightIcon ? <BaseIcon name={rightIcon} size={24} color={colors.text} /> : null}
    </BaseCard>
  )
}
