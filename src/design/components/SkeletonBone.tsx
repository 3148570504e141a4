/*
 * Draws a loading skeleton from a tree of layouts. A layout with children becomes a plain box that
 * recurses into them, and one without becomes a bone with a gradient sweeping across it. The same
 * `shimmer` goes down the whole tree, so its bones follow one shared `progress` and move in step,
 * each over its own measured width.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'

/** A bone, or a box of bones. */
export type SkeletonLayout = ViewStyle & { key?: string; children?: SkeletonLayout[] }

export type SkeletonDirection = 'horizontalLeft' | 'horizontalRight'

export type SkeletonShimmer = {
  boneColor: string
  highlightColor: string
  direction: SkeletonDirection
  progress: SharedValue<number>
}

type Props = { layout: SkeletonLayout; shimmer: SkeletonShimmer }

export function SkeletonBone({ layout, shimmer }: Props) {
  // `key` and `children` are no style properties, so they are taken out before the remainder is
  // used as one.
  const { key: _key, children, ...style } = layout
  const { boneColor, highlightColor, direction, progress } = shimmer
  // Stays 0 until the first layout, and the gradient does not move before that.
  const [width, setWidth] = useState(0)
  const moving = useAnimatedStyle(() => {
    // The gradient starts one full width outside the bone and ends one full width beyond the other
    // edge. For a bone 200 wide and 'horizontalRight', progress 0 gives -200, 0.5 gives 0 and 1
    // gives 200.
    const range = direction === 'horizontalLeft' ? [width, -width] : [-width, width]
    return { transform: [{ translateX: interpolate(progress.value, [0, 1], range) }] }
  })

  if (children?.length) {
    return (
      <View style={style}>
        {children.map((child, index) => (
          <SkeletonBone key={child.key ?? index} layout={child} shimmer={shimmer} />
        ))}
      </View>
    )
  }
  return (
    <View
      onLayout={event => setWidth(event.nativeEvent.layout.width)}
      style={[{ backgroundColor: boneColor }, style, styles.bone]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, moving]}>
        <LinearGradient
          style={StyleSheet.absoluteFill}
          colors={[boneColor, highlightColor, boneColor]}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
        />
      </Animated.View>
    </View>
  )
}

/**
 * Clips the gradient while it lies outside the bone. It stands last in the style list, so a layout
 * cannot undo it.
 */
const styles = StyleSheet.create({ bone: { overflow: 'hidden' } })
