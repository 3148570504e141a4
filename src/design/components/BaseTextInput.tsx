/*
 * Supplies `TextField` with the gesture handler's text input, leaving look and behaviour to that
 * shared field.
 */
import { memo } from 'react'
import { TextInput } from 'react-native-gesture-handler'
import { type InputComponent, TextField, type TextFieldProps } from './TextField'

export type BaseTextInputProps = TextFieldProps

/**
 * The double cast switches off type checking between the two, so the compiler won't notice if
 * their props drift apart.
 */
const Input = TextInput as unknown as InputComponent

export function BaseTextInputComponent(props: BaseTextInputProps) {
  return <TextField Input={Input} {...props} />
}

export const BaseTextInput = memo(BaseTextInputComponent)
BaseTextInput.displayName = 'BaseTextInput'
