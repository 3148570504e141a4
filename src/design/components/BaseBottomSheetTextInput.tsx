import { BottomSheetTextInput } from '@gorhom/bottom-sheet'
import { memo } from 'react'
import { type InputComponent, TextField, type TextFieldProps } from './TextField'

const Input = BottomSheetTextInput as unknown as InputComponent

/** The text field of sheets: the sheet rises with the keyboard while it has the focus. */
export const BaseBottomSheetTextInput = memo(function BaseBottomSheetTextInput(props: TextFieldProps) {
  return <TextField Input={Input} {...props} />
})
