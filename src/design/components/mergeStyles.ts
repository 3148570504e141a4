import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

/**
 * The caller's style over the component's own, as one object. Browsers would otherwise let our inline
 * `padding` beat a style sheet's `paddingLeft`, whatever the order.
 */
export const mergeStyles = (own: ViewStyle, style: StyleProp<ViewStyle>): ViewStyle =>
  style ? StyleSheet.flatten([own, style]) : own
