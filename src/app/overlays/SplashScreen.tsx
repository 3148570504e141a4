/*
 * Covers the children with the logo until the application is ready. The children are mounted from
 * the first render, whatever the cover does.
 */
import { type ReactNode, useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import logo from '@/Assets/Img/bootsplash_logo_white.png'
import { COLORS } from '@/design/theme/palette'
import { useIsAppReady } from '@/security/ApplicationSecurityContext'

const LOGO_SIZE = 100

/** Goes on with the picture of the launch screen while the application builds itself up behind it. */
export function SplashScreen({ children }: { children: ReactNode }) {
  const isAppReady = useIsAppReady()
  const opacity = useSharedValue(0)
  const appearing = useAnimatedStyle(() => ({ opacity: opacity.value }))

  // The cover fades in over half a second after mounting. It has no fade on the way out: it is
  // unmounted as soon as isAppReady is true.
  useEffect(() => {
    opacity.value = withTiming(1, { duration: 500 })
  }, [opacity])

  return (
    <>
      {isAppReady ? null : (
        <Animated.View testID="splash-screen" style={[StyleSheet.absoluteFill, styles.cover, appearing]}>
          <Animated.Image source={logo} resizeMode="contain" style={styles.logo} />
        </Animated.View>
      )}
      {children}
    </>
  )
}

/**
 * The cover precedes the children in the tree, so without its zIndex they would be painted over
 * it.
 */
const styles = StyleSheet.create({
  cover: {
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.LAUNCH_PURPLE,
  },
  logo: { width: LOGO_SIZE, height: LOGO_SIZE },
})
