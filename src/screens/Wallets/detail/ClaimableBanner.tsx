/*
 * Shows how many usernames can be claimed, in a banner that grows and fades in once, when it
 * mounts. A later change of the number changes the text without a new animation.
 */
import { useEffect } from 'react'
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated'
import { AlertInline } from '@/components/Notices/AlertInline'
import { useI18nContext } from '@/i18n'

const HEIGHT = 45

/** Pushes the accounts down as it appears: it comes once the names are known. */
export function ClaimableBanner({ usernames }: { usernames: number }) {
  const { LL } = useI18nContext()
  const height = useSharedValue(0)
  const opacity = useSharedValue(0)
  useEffect(() => {
    // Damping of 1 with clamping brings the height to 45 without passing it, so the list below
    // doesn't bounce.
    height.value = withSpring(HEIGHT, { duration: 500, dampingRatio: 1, overshootClamping: true })
    opacity.value = withTiming(1, { duration: 100 })
  }, [height, opacity])
  const style = useAnimatedStyle(() => ({ height: height.value, opacity: opacity.value }))
  return (
    <Animated.View style={style} testID="claimable-usernames">
      <AlertInline variant="banner" status="info" message={LL.SB_CLAIMABLE_ACCOUNTS({ usernames })} />
    </Animated.View>
  )
}
