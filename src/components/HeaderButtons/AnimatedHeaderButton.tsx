/*
 * Gives header buttons a bordered box whose look can be animated from outside. Presses and the
 * remaining props go to the touchable, while the animated styles go to the inner view.
 */
import type { ComponentProps, ReactNode } from 'react'
import Animated from 'react-native-reanimated'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import type { HeaderButtonProps } from './HeaderIconButton'

type Props = HeaderButtonProps & {
  children: ReactNode
  /**
   * Reaches the touchable through `rest`; the box itself doesn't change its look for it.
   */
  disabled?: boolean
  /** Laid over the box. */
  animatedStyles?: ComponentProps<typeof Animated.View>['style']
}

/**
 * `animatedStyles` comes last in the style list, so it wins over the box's own colours and minimum
 * width.
 */
export function AnimatedHeaderButton({ children, animatedStyles, ...rest }: Props) {
  const { colors } = useTheme()
  return (
    <BaseTouchable activeOpacity={0.7} hitSlop={6} {...rest}>
      <BaseView flexDirection="row">
        <Animated.View
          style={[
            {
              padding: 7,
              minWidth: 32,
              borderWidth: 1,
              borderRadius: 6,
              flexDirection: 'row',
              flexGrow: 1,
              borderColor: colors.rightIconHeaderBorder,
              backgroundColor: colors.card,
            },
            animatedStyles,
          ]}
        >
          {children}
        </Animated.View>
      </BaseView>
    </BaseTouchable>
  )
}
