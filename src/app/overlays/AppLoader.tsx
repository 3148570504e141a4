/*
 * Lays a blocking overlay over its children while the store says the application is loading. Two
 * values drive it: opacity fades the overlay on the UI thread, and isActive decides on the React
 * side whether it takes touches and mounts the backdrop and animation. On the way in both change
 * together; on the way out isActive waits until the fade has ended.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import loader from '@/Assets/Lottie/AppLoader.json'
import { Animation } from '@/design/components/Animation'
import { BlurView } from '@/design/components/BlurView'
import { useTheme } from '@/design/theme/useTheme'
import { isAndroid } from '@/platform/os'
import { useAppSelector } from '@/store/hooks'
import { selectIsAppLoading } from '@/store/selectors/cacheSelectors'

const FADE = { duration: 300 }

/** Covers the application, and takes its touches, while something goes on that must not be disturbed. */
export function AppLoader({ children }: { children: ReactNode }) {
  const isLoading = useAppSelector(selectIsAppLoading)
  // Starts from isLoading, as opacity does, so a first render during loading shows the full
  // overlay without a fade.
  const [isActive, setIsActive] = useState(isLoading)
  const opacity = useSharedValue(isLoading ? 1 : 0)
  const fading = useAnimatedStyle(() => ({
    opacity: opacity.value,
    display: opacity.value === 0 ? 'none' : 'flex',
  }))

  useEffect(() => {
    cancelAnimation(opacity)
    if (isLoading) {
      setIsActive(true)
      opacity.value = withTiming(1, FADE)
    } else {
      const finish = () => setIsActive(false)
      // The callback gets false when the fade was cancelled. If loading starts again 100 ms into
      // the 300 ms fade, finish isn't called and the overlay stays active.
      opacity.value = withTiming(0, FADE, isFinished => {
        'worklet'
        // The callback runs on the UI thread, where React state can't be set, so finish is handed
        // over to the React Native thread.
        if (isFinished) scheduleOnRN(finish)
      })
    }
    return () => cancelAnimation(opacity)
  }, [isLoading, opacity])

  return (
    <View style={styles.screen}>
      {children}
      <Animated.View
        testID="app-loader-overlay"
        pointerEvents={isActive ? 'auto' : 'none'}
        style={[styles.overlay, fading]}
      >
        {isActive ? (
          <>
            <Backdrop />
            <Animation isProgress source={loader} style={styles.loader} />
          </>
        ) : null}
      </Animated.View>
    </View>
  )
}

function Backdrop() {
  const { colors, isDark } = useTheme()
  return isAndroid() ? (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.background, opacity: 0.7 }]} />
  ) : (
    <BlurView blurAmount={2} blurType={isDark ? 'dark' : 'light'} style={StyleSheet.absoluteFill} />
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Taller than the screen: it has to cover the system's bars too.
  overlay: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '110%',
    alignItems: 'center',
    justifyContent: 'center',
  },
  loader: { width: '100%', height: 100 },
})
