/*
 * Draws a caption over a thin track whose fill grows and changes colour with a password's
 * strength. The caller owns and animates the shared value; the animated style reads it directly,
 * so the bar moves without this component rendering again.
 */
import { StyleSheet, View } from 'react-native'
import Animated, { interpolateColor, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useI18nContext } from '@/i18n'

type Props = {
  /** From 0 to 4. The caller animates it. */
  strength: SharedValue<number>
}

/**
 * Paired by position with the stops 0, 2 and 4 below, so both lists must keep the same length.
 */
const LOOKS = [COLORS.DARK_RED, COLORS.MEDIUM_ORANGE, COLORS.LIGHT_GREEN]

export function PasswordStrengthIndicator({ strength }: Props) {
  const { LL } = useI18nContext()
  // Strength 3 gives a width of 75% and a colour halfway between the last two. At 0 there is no
  // fill at all, only the grey track.
  const bar = useAnimatedStyle(() => ({
    width: `${strength.value * 25}%`,
    backgroundColor: interpolateColor(strength.value, [0, 2, 4], LOOKS),
  }))
  return (
    <BaseView gap={6}>
      <BaseText typographyFont="smallCaption">{LL.COMMON_LBL_SECURITY()}</BaseText>
      <View style={styles.track}>
        <Animated.View style={[styles.bar, bar]} />
      </View>
    </BaseView>
  )
}

const styles = StyleSheet.create({
  track: { height: 4, borderRadius: 4, overflow: 'hidden', backgroundColor: COLORS.GREY_200 },
  bar: { height: 4 },
})
