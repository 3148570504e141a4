import { TextInput } from 'react-native'
import type { InputComponent } from './TextField'

// No keyboard covers a sheet in a browser, where the sheet's own field fails as soon as it loses the focus.
export const SheetInput: InputComponent = TextInput
