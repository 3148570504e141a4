/*
 * Draws a square logo whose scale follows a shared value from the caller, so that an animation can
 * resize it without another React render.
 */
import { StyleSheet, View } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import logo from '@/Assets/Img/bootsplash_logo_white.png'
import { LOGO_WIDTH } from './LogoMask.types'

/** The logo of the launch screen, in the middle of its parent. */
export function SplashLogo({ scale }: { scale: SharedValue<number> }) {
  // A value of 2 draws it twice LOGO_WIDTH wide; the layout box keeps its size.
  const size = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }))
  return (
    <View style={styles.center}>
      <Animated.Image source={logo} resizeMode="contain" style={[styles.logo, size]} />
    </View>
  )
}

const styles = StyleSheet.create({
  center: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  logo: { width: LOGO_WIDTH, height: LOGO_WIDTH },
})
