/*
 * Forms the layout box on which many of the other components are built. Layout, spacing and colour
 * arrive as short props and become one style object, into which `mergeStyles` brings the caller's
 * `style`. The remaining props go to the native view unchanged.
 */
import { memo, type Ref } from 'react'
import { View, type ViewProps, type ViewStyle } from 'react-native'
import { useTheme } from '@/design/theme/useTheme'
import { mergeStyles } from './mergeStyles'
import { percent, type SpacingProps, spacingStyle } from './spacing'

export type BaseViewProps = ViewProps &
  SpacingProps &
  Pick<
    ViewStyle,
    | 'flex'
    | 'flexDirection'
    | 'justifyContent'
    | 'alignItems'
    | 'flexWrap'
    | 'flexGrow'
    | 'flexShrink'
    | 'alignSelf'
    | 'overflow'
    | 'gap'
  > & {
    /**
     * Transparent when left out, so the parent's background shows through.
     */
    bg?: string
    /** Percentages of the parent. */
    w?: number
    h?: number
    borderRadius?: number
    ref?: Ref<View>
  }

/**
 * `alignItems` takes its default from `flexDirection` and must therefore stand after it in this
 * list. A 'row' centres its children and a 'column' stretches them; 'row-reverse' isn't equal to
 * 'row', so it stretches too unless told otherwise.
 */
export const BaseView = memo(function BaseView({
  flex = 0,
  flexDirection = 'column',
  justifyContent = 'flex-start',
  alignItems = flexDirection === 'row' ? 'center' : 'stretch',
  flexWrap,
  flexGrow,
  flexShrink,
  alignSelf,
  overflow,
  gap,
  bg,
  w,
  h,
  borderRadius = 0,
  p,
  px,
  py,
  pl,
  pr,
  pt,
  pb,
  m,
  mx,
  my,
  ml,
  mr,
  mt,
  mb,
  style,
  ...rest
}: BaseViewProps) {
  const { colors } = useTheme()
  return (
    <View
      style={mergeStyles(
        {
          // A factor of 0 is the platform's default; written out, browsers would collapse the box.
          flex: flex || undefined,
          flexDirection,
          justifyContent,
          alignItems,
          flexWrap,
          flexGrow,
          flexShrink,
          alignSelf,
          overflow,
          gap,
          backgroundColor: bg ?? colors.transparent,
          width: percent(w),
          height: percent(h),
          borderRadius,
          ...spacingStyle({ p, px, py, pl, pr, pt, pb, m, mx, my, ml, mr, mt, mb }),
        },
        style,
      )}
      {...rest}
    />
  )
})
