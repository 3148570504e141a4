/*
 * Folds a body of rows under a pressable header. The open state picks the header's style and the
 * accessibility values at once, while an animated progress follows it between 0 and 1 and sets the
 * chevron's turn and the body's height. A press and the delayed first opening both go through the
 * same toggle.
 */
import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated'
import { useTheme } from '@/design/theme/useTheme'
import { playImpact } from '@/platform/haptics'
import { BaseIcon } from './BaseIcon'

export type BaseAccordionProps = {
  headerComponent: ReactNode
  bodyComponent: ReactNode
  headerStyle?: StyleProp<ViewStyle>
  headerOpenedStyle?: StyleProp<ViewStyle>
  headerClosedStyle?: StyleProp<ViewStyle>
  chevronContainerStyle?: StyleProp<ViewStyle>
  /**
   * Read at mounting only; a later change has no effect.
   */
  defaultIsOpen?: boolean
  /** How many rows the body holds, and the height of one: the body opens to their product. */
  extraData: number
  itemHeight: number
}

/**
 * Milliseconds from mounting.
 */
const OPENS_BY_ITSELF_AFTER = 100

export function BaseAccordion({
  headerComponent,
  bodyComponent,
  headerStyle,
  headerOpenedStyle,
  headerClosedStyle,
  chevronContainerStyle,
  defaultIsOpen = false,
  extraData,
  itemHeight,
}: BaseAccordionProps) {
  const { colors } = useTheme()
  // Starts closed even with defaultIsOpen: the timer below then opens it with the animation.
  const [isOpen, setIsOpen] = useState(false)
  const progress = useDerivedValue(() => withTiming(isOpen ? 1 : 0))
  // Animated too, so an open body glides to its new height when rows come or go.
  const count = useDerivedValue(() => withTiming(extraData))

  const toggle = useCallback(() => {
    // Felt on every phone, unlike the feedback of buttons.
    playImpact('Light').catch(() => undefined)
    // The updater form reads the current state, so toggle needs no dependencies and stays the same
    // function; otherwise the effect below would restart its timer.
    setIsOpen(open => !open)
  }, [])

  const opensByItself = useRef(defaultIsOpen)
  useEffect(() => {
    if (!opensByItself.current) return
    const timer = setTimeout(toggle, OPENS_BY_ITSELF_AFTER)
    // Unmounting within the delay cancels the opening.
    return () => clearTimeout(timer)
  }, [toggle])

  const chevron = useAnimatedStyle(() => ({ transform: [{ rotate: `${progress.value * 180}deg` }] }))
  // With 3 rows of 40, halfway open gives 0.5 × 40 × 3 = 60. The body stays mounted while closed,
  // at height 0 and fully transparent.
  const body = useAnimatedStyle(() => ({
    height: progress.value * itemHeight * count.value,
    opacity: progress.value === 0 ? 0 : 1,
  }))

  return (
    <View>
      <Pressable role="button" aria-expanded={isOpen} onPress={toggle}>
        <View style={[styles.header, headerStyle, isOpen ? headerOpenedStyle : headerClosedStyle]}>
          {headerComponent}
          <Animated.View style={[chevronContainerStyle, chevron]}>
            <BaseIcon name="icon-chevron-down" size={36} color={colors.text} testID="chevron" />
          </Animated.View>
        </View>
      </Pressable>
      <Animated.View
        aria-hidden={!isOpen}
        importantForAccessibility={isOpen ? 'auto' : 'no-hide-descendants'}
        style={[styles.body, body]}
      >
        <View style={styles.content}>{bodyComponent}</View>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { width: '100%', flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  body: { width: '100%', overflow: 'hidden' },
  // Out of the flow, so that the rows keep their height while the section folds.
  content: { width: '100%', position: 'absolute' },
})
