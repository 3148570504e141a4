/*
 * A full-width button that springs in and out at the bottom of its parent. Visibility and the
 * keyboard's state choose a target for one shared value, and the animated style turns that value
 * into the `bottom` of the wrapper. The gradient behind the button lets content fade out beneath
 * it.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { memo, useEffect } from 'react'
import { type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseView } from '@/design/components/BaseView'
import { useKeyboard } from '@/design/hooks/useKeyboard'
import { useTheme } from '@/design/theme/useTheme'
import { OPAQUE_FROM } from './fade'
import { footerSpring } from './footerSpring'

type Props = {
  title: string
  /**
   * When false, the button stays mounted and slides away.
   */
  isVisible: boolean
  onPress: () => void
  /** Above and below the button. */
  extraBottom?: number
  isDisabled?: boolean
  isLoading?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
}

/**
 * Below the parent's bottom edge. It is also the starting value, so a button visible from the
 * first render still slides in.
 */
const OUT_OF_VIEW = -100

/** Rides above the keyboard. */
export const AnimatedFloatingButton = memo(function AnimatedFloatingButton({
  title,
  isVisible,
  onPress,
  extraBottom = 0,
  isDisabled = false,
  isLoading = false,
  style,
  testID,
}: Props) {
  const { colors } = useTheme()
  // Less 40 it gives the inner width, which leaves room for the margin of 20 on each side: 390
  // becomes 350.
  const { width } = useWindowDimensions()
  const { visible: isKeyboardOpen, bottomStyle } = useKeyboard()
  const bottom = useSharedValue(OUT_OF_VIEW)

  useEffect(() => {
    // The keyboard only moves the resting place; a hidden button goes to -100 either way.
    const resting = isKeyboardOpen ? bottomStyle : 0
    bottom.value = withSpring(isVisible ? resting : OUT_OF_VIEW, footerSpring)
  }, [isVisible, isKeyboardOpen, bottomStyle, bottom])
  const position = useAnimatedStyle(() => ({ bottom: bottom.value }))

  return (
    <Animated.View style={[{ position: 'absolute' }, position]}>
      <LinearGradient colors={[colors.backgroundTransparent, colors.background]} locations={OPAQUE_FROM}>
        <BaseView mx={20} pb={24} style={{ width: width - 40 }}>
          <BaseButton
            testID={testID}
            size="lg"
            w={100}
            haptics="Medium"
            activeOpacity={0.94}
            title={title}
            action={onPress}
            disabled={isDisabled}
            isLoading={isLoading}
            my={extraBottom}
            style={style}
          />
        </BaseView>
      </LinearGradient>
    </Animated.View>
  )
})
