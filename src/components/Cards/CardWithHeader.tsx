/*
 * Frames any content in a bordered card, under a header line with an icon, a title and room for
 * one more element. The caller's styles go to two places: containerStyle to the part with the
 * border, cardStyle to the part with the padding.
 */
import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { BaseCard } from '@/design/components/BaseCard'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import type { IconName } from '@/design/components/Icon'
import { mergeStyles } from '@/design/components/mergeStyles'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'

type Props = {
  iconName: IconName
  /**
   * Size of the icon alone. The tile behind it stays 24 by 24, so a larger icon would outgrow it.
   */
  iconSize?: number
  title: string
  /** At the far end of the header line. */
  sideHeader?: ReactNode
  children: ReactNode
  /**
   * Comes after the default border, so it can replace the width, radius or colour.
   */
  containerStyle?: StyleProp<ViewStyle>
  cardStyle?: StyleProp<ViewStyle>
  testID?: string
}

export function CardWithHeader({
  iconName,
  iconSize = 12,
  title,
  sideHeader,
  children,
  containerStyle,
  cardStyle,
  testID,
}: Props) {
  // Border and title follow the theme, while the icon and its tile keep fixed greys.
  const { colors } = useTheme()
  return (
    <BaseCard
      testID={testID}
      containerStyle={[{ borderWidth: 1, borderRadius: 12, borderColor: colors.cardBorder }, containerStyle]}
      style={mergeStyles({ flexDirection: 'column', padding: 16 }, cardStyle)}
    >
      <BaseView flexDirection="row" justifyContent="space-between" pb={12}>
        <BaseView flexDirection="row" flexShrink={1}>
          <BaseIcon
            name={iconName}
            size={iconSize}
            color={COLORS.GREY_600}
            bg={COLORS.GREY_200}
            borderRadius={4.5}
            style={{ width: 24, height: 24, padding: 0 }}
          />
          <BaseText typographyFont="captionMedium" color={colors.text} pl={8} flexShrink={1}>
            {title}
          </BaseText>
        </BaseView>
        {sideHeader}
      </BaseView>
      {children}
    </BaseCard>
  )
}
