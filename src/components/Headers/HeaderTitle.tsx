import { BaseText } from '@/design/components/BaseText'
import { useTheme } from '@/design/theme/useTheme'

type Props = { title: string; testID?: string }

export function HeaderTitle({ title, testID }: Props) {
  const { colors } = useTheme()
  return (
    <BaseText
      typographyFont="subTitleSemiBold"
      color={colors.title}
      align="center"
      // Two lines fit into the row, for titles that are longer in other languages.
      lineHeight={22}
      numberOfLines={2}
      flexShrink={1}
      px={8}
      role="heading"
      testID={testID}
    >
      {title}
    </BaseText>
  )
}
