import { TouchableOpacity } from 'react-native'

// The sheet's own touchable loses its role and state in browsers, where presses need no help.
export const SheetTouchable = TouchableOpacity
