/*
 * Provides the bordered box that the delegation panels share, with an optional caption above its
 * content. OptionText is exported separately so that a panel can put a second caption in the same
 * style further down.
 */
import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'

type Props = { label?: string; children?: ReactNode; style?: StyleProp<ViewStyle> }

export function OptionText({ label }: Pick<Props, 'label'>) {
  const { colors } = useTheme()
  return (
    <BaseText typographyFont="captionMedium" color={colors.editSpeedBs.subtitle}>
      {label}
    </BaseText>
  )
}

/**
 * The caller's style comes last in the array, so it can override the border as well as add to it,
 * for instance with flex: 1.
 */
export function Option({ label, children, style }: Props) {
  const { background, border } = useTheme().colors.editSpeedBs.result
  return (
    <BaseView
      p={16}
      gap={12}
      borderRadius={8}
      bg={background}
      style={[{ borderWidth: 1, borderColor: border }, style]}
    >
      {label ? <OptionText label={label} /> : null}
      {children}
    </BaseView>
  )
}
