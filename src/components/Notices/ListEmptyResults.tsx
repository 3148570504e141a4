/*
 * Fills the place of an empty list with an icon, a line of text and, if wanted, a button. It
 * centres itself with `flex: 1`, so it needs a parent that has height to give.
 */
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import type { IconName } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'

type Props = {
  icon: IconName
  subtitle: string
  /** Of the button, which also needs `onClick`. */
  title?: string
  /**
   * Without a `title` this is ignored, since a button with no label would tell the user nothing.
   */
  onClick?: () => void
}

export function ListEmptyResults({ icon, subtitle, title, onClick }: Props) {
  const { colors } = useTheme()
  return (
    <BaseView flex={1} alignItems="center" justifyContent="center" testID="ListEmptyResults">
      <BaseIcon name={icon} size={45} color={colors.text} />
      <BaseText typographyFont="body" align="center" mx={20} mt={8}>
        {subtitle}
      </BaseText>
      {onClick && title ? (
        <BaseButton
          testID="ListEmptyResults-button"
          title={title}
          action={onClick}
          haptics="Light"
          style={{ marginTop: 16 }}
        />
      ) : null}
    </BaseView>
  )
}
