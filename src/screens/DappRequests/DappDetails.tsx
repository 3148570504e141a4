/*
 * Supplies the two building blocks of a dApp's card: a bordered box that fades in and out, and a
 * row with a check mark for use inside it. The box holds no state; its parent decides through
 * `show` whether it is there.
 */
import type { ReactNode } from 'react'
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'

type Props = { show: boolean; isLong?: boolean; children: ReactNode }

/**
 * Milliseconds. `DappWithDetails` uses the same value for its layout transition, so the card
 * resizes in step with the fade.
 */
export const DETAILS_DURATION = 300

/** A part of the dApp's card that opens and closes. */
export function DappDetails({ show, isLong = false, children }: Props) {
  const { colors } = useTheme()
  // Closing unmounts the children rather than hiding them, so state kept inside them is lost and
  // starts anew on opening.
  return show ? (
    <Animated.View
      entering={FadeIn.duration(DETAILS_DURATION)}
      exiting={FadeOut.duration(DETAILS_DURATION)}
      style={{
        borderWidth: 1,
        borderColor: colors.cardBorder,
        borderRadius: 8,
        padding: 16,
        gap: 12,
        flex: isLong ? 1 : undefined,
      }}
    >
      {children}
    </Animated.View>
  ) : null
}

/** One thing that the dApp will be able to do. */
export function CheckItem({ children }: { children: string }) {
  const { colors } = useTheme()
  return (
    <BaseView flexDirection="row" alignItems="flex-start" gap={8} pl={8}>
      <BaseIcon name="icon-check" size={16} color={colors.text} />
      <BaseText typographyFont="captionRegular" flexShrink={1}>
        {children}
      </BaseText>
    </BaseView>
  )
}
