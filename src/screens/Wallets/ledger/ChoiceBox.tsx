/*
 * Wraps any content in a touchable box that shows and announces whether it is selected. The border
 * is there in both states and only changes colour, so selecting a box doesn't move its content.
 */
import type { ReactNode } from 'react'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { useTheme } from '@/design/theme/useTheme'

type Props = { isSelected: boolean; onPress: () => void; testID: string; children: ReactNode }

export function ChoiceBox({ isSelected, onPress, testID, children }: Props) {
  const { colors } = useTheme()
  return (
    <BaseTouchableBox
      testID={testID}
      haptics="Light"
      action={onPress}
      aria-selected={isSelected}
      innerContainerStyle={{ borderWidth: 1, borderColor: isSelected ? colors.text : colors.card }}
    >
      {children}
    </BaseTouchableBox>
  )
}
