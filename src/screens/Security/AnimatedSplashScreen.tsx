/*
 * Covers the first screen during start and uncovers it by one of two animations, both driven by
 * `progress`, which runs from 0 to 100. Fading lowers the opacity of a plain layer above the
 * children; otherwise the logo grows, on iOS as a mask around the children and elsewhere as a
 * picture on a fading layer. When the animation completes, `isDone` removes the cover or opens the
 * mask.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  useAnimatedStyle,
  useDerivedValue,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { isIOS } from '@/platform/os'
import { LogoMask } from './LogoMask'
import { SplashLogo } from './SplashLogo'

interface Props {
  playAnimation: boolean
  /** A plain layer fades away; otherwise the logo grows until the screen beneath is open. */
  useFadeOutAnimation: boolean
  children: ReactNode
}

/**
 * In milliseconds, like the delays: the logo animation ends after 300 + 800 = 1100, a fade after
 * 800 on iOS and 900 on Android.
 */
const DURATION = 800
const LOGO_DELAY = 300
const ANDROID_FADE_DELAY = 100

/** Leads from the system's launch screen to the first screen that is drawn here. */
export function AnimatedSplashScreen({ playAnimation, useFadeOutAnimation, children }: Props) {
  const { colors } = useTheme()
  // Chosen once: a change of unlock method must not mount the whole application afresh.
  const [isFading] = useState(useFadeOutAnimation)
  // With reduced motion the state starts as done, so no animation runs and the children show at
  // once.
  const [isDone, setIsDone] = useState(useReducedMotion())
  const progress = useSharedValue(0)
  // Ends at 100 / 6, about 16.7, which makes a logo of width 1000 some 16,700 wide, far beyond the
  // screen.
  const scale = useDerivedValue(() => progress.value / 6)
  const cover = useAnimatedStyle(() => ({ opacity: 1 - progress.value / 100 }))

  useEffect(() => {
    // Until `playAnimation` turns true the cover stays in place with `progress` at 0.
    if (!playAnimation || isDone) return
    const finish = () => setIsDone(true)
    const fadeDelay = isIOS() ? 0 : ANDROID_FADE_DELAY
    progress.value = withDelay(
      isFading ? fadeDelay : LOGO_DELAY,
      withTiming(100, { duration: DURATION }, isFinished => {
        'worklet'
        // The callback runs on the UI thread, while the state belongs to the React Native thread.
        // A cancelled animation reports false and must not uncover the screen.
        if (isFinished) scheduleOnRN(finish)
      }),
    )
  }, [playAnimation, isDone, isFading, progress])

  // This tree stays even when the animation is done and just opens its mask, because switching to
  // the other one would mount the children anew.
  if (!isFading && isIOS()) {
    return (
      <View style={[styles.screen, !isDone && { backgroundColor: colors.splashColorLayer }]}>
        <LogoMask scale={scale} isOpen={isDone}>
          <View style={[styles.screen, !isDone && styles.white]}>{children}</View>
        </LogoMask>
      </View>
    )
  }
  const background = isFading ? colors.background : colors.splashBackground
  return (
    <View style={styles.screen}>
      {children}
      {isDone ? null : (
        <Animated.View
          testID="splash-cover"
          style={[StyleSheet.absoluteFill, { backgroundColor: background }, cover]}
        >
          {isFading ? null : <SplashLogo scale={scale} />}
        </Animated.View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 }, white: { backgroundColor: COLORS.WHITE } })
