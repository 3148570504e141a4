import { useEffect } from 'react'
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated'
import { defaults } from '@/design/theme/typography'
import { useTheme } from '@/design/theme/useTheme'

type Props = {
  /** The text, which pulses whenever it changes. */
  value: string
  isEnoughGas: boolean
  testID?: string
}

const HALF = { duration: 400 }

/** An amount that changes by itself must not do so unseen. */
export function PulsingText({ value, isEnoughGas, testID }: Props) {
  const { colors } = useTheme()
  const { text } = colors
  const signal = isEnoughGas ? colors.success : colors.danger
  const progress = useSharedValue(0)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new value starts the pulse
  useEffect(() => {
    progress.value = withSequence(withTiming(1, HALF), withTiming(0, HALF))
  }, [value, progress])
  const color = useAnimatedStyle(() => ({ color: interpolateColor(progress.value, [0, 1], [text, signal]) }))
  return (
    <Animated.Text testID={testID} style={[defaults.subSubTitle, color]}>
      {value}
    </Animated.Text>
  )
}
