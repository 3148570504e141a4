import { TextInput, type TextInputProps } from 'react-native'
import Animated, { useAnimatedProps } from 'react-native-reanimated'
import type { BaseAnimatedTextProps } from './BaseAnimatedText.types'

const AnimatedTextInput = Animated.createAnimatedComponent(TextInput)

// An input field's text is the only one that the UI thread may write by itself.
type WritableText = TextInputProps & { text: string }

export function BaseAnimatedText({ text, style }: BaseAnimatedTextProps) {
  const animatedProps = useAnimatedProps((): WritableText => ({ text: text.value, defaultValue: text.value }))
  return (
    <AnimatedTextInput
      editable={false}
      pointerEvents="none"
      underlineColorAndroid="transparent"
      accessibilityRole="text"
      style={[{ padding: 0 }, style]}
      animatedProps={animatedProps}
    />
  )
}
