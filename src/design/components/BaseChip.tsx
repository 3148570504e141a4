/*
 * Draws a rounded pill with a label that can be pressed. The active state changes its colours and
 * what a screen reader is told; the parent has to keep that state.
 */
import { useTheme } from '@/design/theme/useTheme'
import { BaseText } from './BaseText'
import { BaseTouchable } from './BaseTouchable'
import { touchMargin } from './press'

type Props = { label: string; active?: boolean; onPress: () => void }

export function BaseChip({ label, active = false, onPress }: Props) {
  const { colors } = useTheme()
  // The minimum width keeps a chip with a one-letter label from becoming a narrow target.
  return (
    <BaseTouchable
      aria-selected={active}
      aria-label={label}
      activeOpacity={0.8}
      hitSlop={touchMargin(34, 64)}
      onPress={onPress}
      style={{
        minWidth: 64,
        paddingHorizontal: 12,
        paddingVertical: 8,
        borderRadius: 20,
        alignItems: 'center',
        backgroundColor: active ? colors.primaryLight : colors.card,
      }}
    >
      <BaseText typographyFont="bodyMedium" color={active ? colors.textReversed : colors.text}>
        {label}
      </BaseText>
    </BaseTouchable>
  )
}
