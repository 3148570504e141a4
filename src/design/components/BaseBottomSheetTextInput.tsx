import { memo } from 'react'
import { SheetInput } from './sheetInput'
import { TextField, type TextFieldProps } from './TextField'

/** The text field of sheets: the sheet rises with the keyboard while it has the focus. */
export const BaseBottomSheetTextInput = memo(function BaseBottomSheetTextInput(props: TextFieldProps) {
  return <TextField Input={SheetInput} {...props} />
})
