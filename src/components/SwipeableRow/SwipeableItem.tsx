import {
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { restingPoint, type SwipeHandle } from './swipeHandles'

type Props = {
  children: ReactNode
  /** Lists hand a row that has scrolled away to another item: that one starts closed. */
  itemKey: string
  /** Lies under the row; a swipe to the left uncovers its right end. */
  underlay: ReactNode
  snapPoints: readonly number[]
  enabled: boolean
  onChange: (isOpen: boolean) => void
  /** Told false when a touch begins, and true once it turns out to be a swipe. */
  onTouch: (isSwipe: boolean) => void
  ref?: Ref<SwipeHandle>
}

const DURATION = 200

export function SwipeableItem({
  children,
  itemKey,
  underlay,
  snapPoints,
  enabled,
  onChange,
  onTouch,
  ref,
}: Props) {
  const distance = useSharedValue(0)
  const start = useRef(0)
  const restsAt = useRef(0)
  const [isUncovered, setIsUncovered] = useState(false)
  // Most rows of a list are never swiped. One that was keeps it, for the way back.
  const [uncoveredKey, setUncoveredKey] = useState<string>()
  if (isUncovered && uncoveredKey !== itemKey) setUncoveredKey(itemKey)
  const listeners = useRef({ onChange, onTouch })
  useEffect(() => {
    listeners.current = { onChange, onTouch }
  })

  const moveTo = useCallback(
    (point: number, duration = DURATION) => {
      restsAt.current = point
      if (point > 0) setIsUncovered(true)
      distance.value = withTiming(point, { duration })
    },
    [distance],
  )
  const settle = useCallback(
    (point: number, duration?: number) => {
      const wasOpen = restsAt.current > 0
      moveTo(point, duration)
      if (point > 0 !== wasOpen) listeners.current.onChange(point > 0)
      if (point === 0) setIsUncovered(false)
    },
    [moveTo],
  )
  const shownKey = useRef(itemKey)
  useLayoutEffect(() => {
    if (shownKey.current === itemKey) return
    shownKey.current = itemKey
    settle(0, 0)
  }, [itemKey, settle])
  useImperativeHandle(
    ref,
    () => ({
      open: point => moveTo(point, 100),
      close: () => settle(0),
    }),
    [moveTo, settle],
  )

  const pan = useMemo(() => {
    const furthest = Math.max(...snapPoints)
    let hasStarted = false
    return (
      Gesture.Pan()
        .enabled(enabled)
        .runOnJS(true)
        // Sideways only: the list around the row keeps its own scrolling.
        .activeOffsetX([-10, 10])
        .failOffsetY([-10, 10])
        .onBegin(() => listeners.current.onTouch(false))
        .onStart(() => {
          hasStarted = true
          listeners.current.onTouch(true)
          start.current = restsAt.current
          setIsUncovered(true)
        })
        .onUpdate(({ translationX }) => {
          distance.value = Math.min(furthest, Math.max(0, start.current - translationX))
        })
        // Also when something else takes the touch away: a row never stays half open.
        .onFinalize(({ translationX, velocityX }) => {
          if (!hasStarted) return
          hasStarted = false
          settle(restingPoint(start.current - translationX, -velocityX, snapPoints))
        })
    )
  }, [snapPoints, enabled, distance, settle])

  const shift = useAnimatedStyle(() => ({ transform: [{ translateX: -distance.value }] }))
  // Beneath a closed row its colour would shine through at the rounded corners.
  const uncovered = useAnimatedStyle(() => ({ opacity: distance.value > 0 ? 1 : 0 }))
  return (
    <View style={styles.row}>
      <Animated.View
        style={[StyleSheet.absoluteFill, uncovered]}
        aria-hidden={!isUncovered}
        pointerEvents={isUncovered ? 'auto' : 'none'}
      >
        {uncoveredKey === itemKey ? underlay : null}
      </Animated.View>
      <GestureDetector gesture={pan} touchAction="pan-y">
        <Animated.View style={shift}>{children}</Animated.View>
      </GestureDetector>
    </View>
  )
}

const styles = StyleSheet.create({ row: { flex: 1 } })
