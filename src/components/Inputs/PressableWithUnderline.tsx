/*
 * Draws labels as tabs and underlines the selected one. The selection is kept here as an index,
 * and the caller is told the label whenever it changes by a press.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'

/**
 * Labels must differ from each other: they serve as React keys, as part of the test ids and as the
 * value that onPress receives.
 */
type Props = { data: readonly { label: string }[]; onPress: (label: string) => void }

/** A row of text tabs; the first one is selected at first. */
export function PressableWithUnderline({ data, onPress }: Props) {
  const { colors, isDark } = useTheme()
  // The caller is not told of this first selection and has to start from the first label itself.
  // The index also stays when data changes, whatever label then stands there.
  const [selected, setSelected] = useState(0)
  // With tabs A and B, pressing B sets the index to 1 and reports B. Pressing B again returns
  // early, so the caller doesn't repeat its work.
  const select = (index: number, label: string) => {
    if (index === selected) return
    setSelected(index)
    onPress(label)
  }
  return (
    <BaseView w={100} flexDirection="row" justifyContent="space-between">
      {data.map(({ label }, index) => {
        const isSelected = index === selected
        // The underline of the other tabs is made transparent rather than left out, so that every
        // tab keeps its height when the selection moves.
        return (
          <BaseTouchable
            key={label}
            haptics="Light"
            aria-selected={isSelected}
            hitSlop={10}
            action={() => select(index, label)}
            testID={`PressableWithUnderline-${label}`}
            style={{ alignItems: 'center', justifyContent: 'center' }}
          >
            <BaseText
              typographyFont={isSelected ? 'bodySemiBold' : 'body'}
              color={isSelected ? colors.text : colors.graphStatsText}
              pb={4}
            >
              {label}
            </BaseText>
            <View
              style={{
                width: 18,
                height: 2,
                borderRadius: 2,
                opacity: isSelected ? 1 : 0,
                backgroundColor: isDark ? COLORS.WHITE : COLORS.DARK_PURPLE,
              }}
            />
          </BaseTouchable>
        )
      })}
    </BaseView>
  )
}
