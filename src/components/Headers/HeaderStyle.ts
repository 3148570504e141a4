import type { ViewStyle } from 'react-native'

/** The row of every screen header. */
export const HeaderStyle = {
  height: 48,
  flexDirection: 'row',
  justifyContent: 'space-between',
  alignItems: 'center',
} satisfies ViewStyle
