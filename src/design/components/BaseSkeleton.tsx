/*
 * Draws placeholder bones with a shimmer while content loads. One shared value, `progress`, runs
 * from 0 to 1 again and again, and each top-level bone receives it together with the colours and
 * direction, so they shimmer in step. The whole tree is hidden from screen readers.
 */
import { useEffect } from 'react'
import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native'
import { cancelAnimation, Easing, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated'
import { useTheme } from '@/design/theme/useTheme'
import { SkeletonBone, type SkeletonDirection, type SkeletonLayout } from './SkeletonBone'

export type { SkeletonLayout }

export type BaseSkeletonProps = {
  boneColor?: string
  highlightColor?: string
  containerStyle?: StyleProp<ViewStyle>
  animationDirection?: SkeletonDirection
  /**
   * Replaces the default single bone, so `height`, `alignItems` and `borderRadius` have no effect
   * once it is given; `width` still sizes the container.
   */
  layout?: SkeletonLayout[]
  height?: DimensionValue
  width?: DimensionValue
  alignItems?: ViewStyle['alignItems']
  testID?: string
  borderRadius?: number
}

/**
 * In milliseconds, from one end of the shimmer to the other.
 */
const ONE_PASS = 1400

export function BaseSkeleton({
  boneColor,
  highlightColor,
  containerStyle,
  animationDirection = 'horizontalLeft',
  layout,
  height = 20,
  width,
  alignItems = 'center',
  testID,
  borderRadius,
}: BaseSkeletonProps) {
  const { colors } = useTheme()
  // The library stands still by itself where the system asks for less motion.
  const progress = useSharedValue(0)
  // A count of -1 repeats without end, and as no reversal is asked for, each pass starts again
  // from 0. The cleanup stops the animation, which would otherwise run on after the skeleton is
  // gone.
  useEffect(() => {
    progress.value = withRepeat(withTiming(1, { duration: ONE_PASS, easing: Easing.inOut(Easing.ease) }), -1)
    return () => cancelAnimation(progress)
  }, [progress])

  // Without a `layout`, one full-width bone is drawn, 20 high unless `height` says otherwise.
  const bones: SkeletonLayout[] = layout ?? [
    { flexDirection: 'row', alignItems, children: [{ width: '100%', height, borderRadius }] },
  ]
  const shimmer = {
    boneColor: boneColor ?? colors.skeletonBoneColor,
    highlightColor: highlightColor ?? colors.skeletonHighlightColor,
    direction: animationDirection,
    progress,
  }
  return (
    <View testID={testID} aria-busy aria-hidden importantForAccessibility="no-hide-descendants">
      <View style={[containerStyle, width !== undefined && { width }]}>
        {bones.map((bone, index) => (
          <SkeletonBone key={bone.key ?? index} layout={bone} shimmer={shimmer} />
        ))}
      </View>
    </View>
  )
}
