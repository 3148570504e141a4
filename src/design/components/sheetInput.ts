/*
 * Gives fields in a sheet the sheet library's own input, cast to the type `TextField` expects.
 */
import { BottomSheetTextInput } from '@gorhom/bottom-sheet'
import type { InputComponent } from './TextField'

export const SheetInput = BottomSheetTextInput as unknown as InputComponent
