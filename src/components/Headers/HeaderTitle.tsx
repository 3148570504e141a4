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
      numberOfLines={1}
      flexShrink={1}
      px={8}
      role="heading"
      testID={testID}
    >
      {title}
    </BaseText>
  )
}
