/*
 * A footer with a confirm and a reject button that slides away while the user reads down and
 * returns when they scroll up or near the end. The host forwards its scroll events through the
 * ref; each one is judged against the previous offset, and the outcome sets a state that an effect
 * turns into a spring. Without forwarded events the footer stays shown.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { useTheme } from '@/design/theme/useTheme'
import { isFooterShown } from './followScroll'
import { footerSpring } from './footerSpring'

/** The host ends its scrolling content with a blank as high as the footer. */
export const SIGN_AND_REJECT_HEIGHT = 160
/** Above the buttons the footer only fades what lies under it. */
const FADE = 32
/** What can't be read under the footer. */
export const SIGN_AND_REJECT_COVER = SIGN_AND_REJECT_HEIGHT - FADE / 2

/**
 * The host must pass its scroll view's events here, since the footer can't observe the scrolling
 * itself.
 */
export type SignAndRejectRef = {
  onScroll: (event: NativeSyntheticEvent<Partial<NativeScrollEvent>>) => void
}

type Props = {
  onConfirmTitle: string
  onRejectTitle: string
  onConfirm: () => void
  onReject: () => void
  confirmButtonDisabled?: boolean
  /** Leads to the reason. */
  onConfirmDisabled?: () => void
  isConfirmLoading?: boolean
  rejectButtonDisabled?: boolean
  isRejectLoading?: boolean
  ref?: Ref<SignAndRejectRef>
}

export function SignAndReject({
  onConfirmTitle,
  onRejectTitle,
  onConfirm,
  onReject,
  confirmButtonDisabled = false,
  onConfirmDisabled,
  isConfirmLoading = false,
  rejectButtonDisabled = false,
  isRejectLoading = false,
  ref,
}: Props) {
  const { colors } = useTheme()
  // True at first while `bottom` starts at -160, so the footer slides in on mount.
  const [isShown, setIsShown] = useState(true)
  // A ref, because the offset must outlast renders without causing one at each scroll event.
  const previousOffset = useRef(0)
  const bottom = useSharedValue(-SIGN_AND_REJECT_HEIGHT)

  const onScroll = useCallback<SignAndRejectRef['onScroll']>(({ nativeEvent }) => {
    const offset = nativeEvent.contentOffset?.y
    // An event without an offset changes neither the footer nor the remembered offset.
    if (offset === undefined) return
    // If both sizes are missing they count as 0, which puts the end mark at 0 and keeps the footer
    // shown.
    const position = {
      offset,
      contentHeight: nativeEvent.contentSize?.height ?? 0,
      viewHeight: nativeEvent.layoutMeasurement?.height ?? 0,
    }
    // Must run before the offset is remembered, or each event would be compared with itself and
    // the footer would never hide. From 100 to 101, with content 1000 high in a view of 600, it
    // hides; back to 100 it shows.
    setIsShown(isFooterShown(position, previousOffset.current))
    previousOffset.current = offset
  }, [])
  // `onScroll` has no dependencies, so the handle stays the same between renders.
  useImperativeHandle(ref, () => ({ onScroll }), [onScroll])

  useEffect(() => {
    bottom.value = withSpring(isShown ? 0 : -SIGN_AND_REJECT_HEIGHT, footerSpring)
  }, [isShown, bottom])
  const position = useAnimatedStyle(() => ({ bottom: bottom.value }))

  return (
    <Animated.View style={[styles.footer, position]} testID="SignAndReject">
      <LinearGradient
        colors={[colors.backgroundTransparent, colors.background]}
        locations={[0, FADE / SIGN_AND_REJECT_HEIGHT]}
        style={styles.fade}
      >
        <BaseButton
          w={100}
          haptics="Light"
          title={onConfirmTitle}
          action={onConfirm}
          isLoading={isConfirmLoading}
          disabled={confirmButtonDisabled}
          disabledAction={onConfirmDisabled}
          // What reacts isn't disabled for a screen reader, nor for a browser.
          aria-disabled={confirmButtonDisabled && !onConfirmDisabled}
        />
        <BaseSpacer height={12} />
        <BaseButton
          w={100}
          variant="outline"
          haptics="Light"
          title={onRejectTitle}
          action={onReject}
          isLoading={isRejectLoading}
          disabled={rejectButtonDisabled}
          style={{ backgroundColor: colors.background }}
        />
      </LinearGradient>
    </Animated.View>
  )
}

/**
 * The padding equals the fade, so the buttons start where the gradient turns opaque: 32 / 160 =
 * 0.2 of the height.
 */
const styles = StyleSheet.create({
  footer: { position: 'absolute', left: 0, width: '100%', height: SIGN_AND_REJECT_HEIGHT },
  fade: {
    width: '100%',
    height: SIGN_AND_REJECT_HEIGHT,
    paddingHorizontal: 16,
    paddingTop: FADE,
    alignItems: 'center',
  },
})
