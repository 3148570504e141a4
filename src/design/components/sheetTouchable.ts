import { TouchableOpacity } from '@gorhom/bottom-sheet'

/** A touchable whose press cooperates with the gestures of the sheet around it. */
export const SheetTouchable = TouchableOpacity
