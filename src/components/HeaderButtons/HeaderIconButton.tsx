/*
 * Draws the bordered box that header buttons share and makes it pressable. The props go to the
 * touchable and the children into the box, so press, label and test id belong to the whole button.
 */
import type { ReactNode } from 'react'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'

export type HeaderButtonProps = { action: () => void; testID?: string; 'aria-label'?: string }

/** A small bordered button at the right end of a header. */
export function HeaderIconButton({ children, ...rest }: HeaderButtonProps & { children: ReactNode }) {
  const { colors } = useTheme()
  // A glyph of 16 with a padding of 7 and a border of 1 on both sides comes to 32, the least
  // width; wider children stretch the box.
  return (
    <BaseTouchable activeOpacity={0.7} hitSlop={6} {...rest}>
      <BaseView
        flexDirection="row"
        justifyContent="center"
        p={7}
        bg={colors.card}
        borderRadius={6}
        style={{ minWidth: 32, borderWidth: 1, borderColor: colors.rightIconHeaderBorder }}
      >
        {children}
      </BaseView>
    </BaseTouchable>
  )
}
