import type { ReactNode } from 'react'
import { View } from 'react-native'

type Props = { rightElement?: ReactNode }

/** At least as wide as the back arrow, so that a title between the two stands in the middle. */
export function HeaderRightIconGroup({ rightElement }: Props) {
  return (
    <View
      accessibilityLabel=""
      style={{
        minWidth: 24,
        flexShrink: 0,
        flexDirection: 'row',
        justifyContent: 'flex-end',
        alignItems: 'center',
        gap: 8,
      }}
    >
      {rightElement}
    </View>
  )
}
