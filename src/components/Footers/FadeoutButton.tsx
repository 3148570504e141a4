/*
 * Pins a button over the content, on a gradient that hides what scrolls beneath it. It doesn't
 * move by itself: its place is the given `bottom` or else the tab bar's margin.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { DimensionValue } from 'react-native'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseView } from '@/design/components/BaseView'
import { useTabBarBottomMargin } from '@/design/hooks/useTabBarBottomMargin'
import { useTheme } from '@/design/theme/useTheme'
import { useScreen } from '@/platform/screen'
import { OPAQUE_FROM } from './fade'

type Props = {
  title: string
  action: () => void
  disabled?: boolean
  isLoading?: boolean
  /** From the parent's bottom edge; else the button stands on the tab bar. */
  bottom?: number
  /**
   * Moves the button's box sideways but doesn't change its width.
   */
  mx?: number
  /**
   * Sizes the gradient only; the button's box follows the screen.
   */
  width?: DimensionValue
  testID?: string
}

export function FadeoutButton({
  title,
  action,
  disabled = false,
  isLoading = false,
  bottom,
  mx = 20,
  width = '100%',
  testID,
}: Props) {
  const { colors } = useTheme()
  const { tabBarBottomMargin } = useTabBarBottomMargin()
  // The box is 40 narrower than the screen, so 390 gives 350, and the default margins of 20 fill
  // up the rest. A different `mx` no longer adds up to the screen's width.
  const { width: screenWidth } = useScreen()
  return (
    <LinearGradient
      colors={[colors.backgroundTransparent, colors.background]}
      locations={OPAQUE_FROM}
      style={{ position: 'absolute', bottom: bottom ?? tabBarBottomMargin, width }}
    >
      <BaseView mx={mx} pb={24} accessible={false} style={{ width: screenWidth - 40 }}>
        <BaseButton
          accessible
          testID={testID}
          size="lg"
          w={100}
          haptics="Medium"
          activeOpacity={0.94}
          title={title}
          action={action}
          disabled={disabled}
          isLoading={isLoading}
        />
      </BaseView>
    </LinearGradient>
  )
}
