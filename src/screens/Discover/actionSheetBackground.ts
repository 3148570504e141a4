/*
 * Gives a sheet the theme's action sheet colour and rounds its upper corners.
 */
import type { Colors } from '@/design/theme/colors'

export const actionSheetBackground = ({ actionBottomSheet }: Colors) => ({
  backgroundColor: actionBottomSheet.background,
  borderTopLeftRadius: 24,
  borderTopRightRadius: 24,
})
