/*
 * Wraps a scroll view in a box that fills the space it is given, with indicators hidden and the
 * theme's background.
 */
import type { Ref } from 'react'
import { ScrollView, type ScrollViewProps, type StyleProp, type ViewStyle } from 'react-native'
import { useTheme } from '@/design/theme/useTheme'
import { BaseView } from './BaseView'

export type BaseScrollViewProps = ScrollViewProps & {
  h?: number
  containerStyle?: StyleProp<ViewStyle>
  ref?: Ref<ScrollView>
}

/**
 * `h` and `containerStyle` shape the outer box, `style` the scroll view within. `ref` travels in
 * `rest` to the scroll view. As `rest` comes last, a caller's `contentContainerStyle` replaces the
 * `flexGrow: 1` that lets short content fill the height.
 */
export function BaseScrollView({ h, containerStyle, style, ...rest }: BaseScrollViewProps) {
  const { colors } = useTheme()
  return (
    <BaseView h={h} style={[{ flex: 1, width: '100%' }, containerStyle]}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ flexGrow: 1 }}
        contentInsetAdjustmentBehavior="automatic"
        style={[{ height: '100%', width: '100%', backgroundColor: colors.background }, style]}
        {...rest}
      />
    </BaseView>
  )
}
