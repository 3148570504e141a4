import type { ViewStyle } from 'react-native'

/** The row of every screen header. */
export const HeaderStyle = {
  // Higher with large letters, which would run into what stands below.
  minHeight: 48,
  flexDirection: 'row',
  justifyContent: 'space-between',
  alignItems: 'center',
} satisfies ViewStyle
