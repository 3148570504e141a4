/*
 * Puts any content beside one action button in a bordered row. The content starts from a width of
 * 210 and grows or shrinks with the space left, while the button keeps to the end of the row.
 */
import type { ReactNode } from 'react'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'

/**
 * `actionTestID` goes to the button alone.
 */
type Props = { children: ReactNode; actionText: string; actionTestID?: string; onPress: () => void }

export function ActionBanner({ children, actionText, actionTestID, onPress }: Props) {
  // Banner and button take their colours from this one theme group, so a theme has to fill in all
  // five.
  const { actionBanner } = useTheme().colors
  return (
    <BaseView
      w={100}
      flexDirection="row"
      justifyContent="space-between"
      gap={24}
      p={8}
      borderRadius={8}
      bg={actionBanner.background}
      style={{ borderWidth: 1, borderColor: actionBanner.border }}
    >
      <BaseView flexGrow={1} flexShrink={1} style={{ flexBasis: 210 }}>
        {children}
      </BaseView>
      <BaseButton
        testID={actionTestID}
        size="md"
        py={8}
        title={actionText}
        action={onPress}
        bgColor={actionBanner.buttonBackground}
        textColor={actionBanner.buttonText}
        typographyFont="captionSemiBold"
        style={{ borderWidth: 1, borderColor: actionBanner.buttonBorder }}
      />
    </BaseView>
  )
}
