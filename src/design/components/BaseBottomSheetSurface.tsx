import type { BottomSheetBackgroundProps } from '@gorhom/bottom-sheet'
import { View } from 'react-native'

/** Silent, unlike the widget's own, which a screen reader takes for a slider. */
export function BaseBottomSheetSurface({ pointerEvents, style }: BottomSheetBackgroundProps) {
  return <View aria-hidden pointerEvents={pointerEvents} style={style} />
}
