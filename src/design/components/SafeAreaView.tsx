/*
 * Wraps content in a view that fills its parent and keeps clear of the device's safe-area insets,
 * where the top, the bottom and both sides can each be switched off. The caller's style comes
 * after the insets, so a `paddingTop` given there replaces the inset instead of adding to it.
 */
import { View, type ViewProps } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

export type SafeAreaViewProps = ViewProps & {
  disableTopSafeArea?: boolean
  disableBottomSafeArea?: boolean
  disableSidesSafeArea?: boolean
}

export function SafeAreaView({
  disableTopSafeArea,
  disableBottomSafeArea,
  disableSidesSafeArea,
  style,
  ...rest
}: SafeAreaViewProps) {
  const insets = useSafeAreaInsets()
  return (
    <View
      style={[
        {
          flex: 1,
          paddingTop: disableTopSafeArea ? 0 : insets.top,
          paddingBottom: disableBottomSafeArea ? 0 : insets.bottom,
          paddingLeft: disableSidesSafeArea ? 0 : insets.left,
          paddingRight: disableSidesSafeArea ? 0 : insets.right,
        },
        style,
      ]}
      {...rest}
    />
  )
}
