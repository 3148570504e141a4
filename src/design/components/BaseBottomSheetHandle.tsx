/*
 * Draws the grab bar at the top of a sheet, a rounded strip 70 wide and 4 high in the theme's text
 * colour.
 */
import type { BottomSheetHandleProps } from '@gorhom/bottom-sheet'
import { View } from 'react-native'
import { useTheme } from '@/design/theme/useTheme'
import { BaseView } from './BaseView'

export function BaseBottomSheetHandle(_props: BottomSheetHandleProps) {
  const { colors } = useTheme()
  return (
    <BaseView mt={8} pt={8} pb={16} px={8} alignItems="center">
      <View style={{ width: 70, height: 4, borderRadius: 8, backgroundColor: colors.text }} />
    </BaseView>
  )
}
