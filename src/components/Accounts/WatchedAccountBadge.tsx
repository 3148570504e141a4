/*
 * Puts the translated word for a watched account on a small label, with the same padding and
 * corners as LedgerBadge.
 */
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

/**
 * Each colour falls back to the theme by itself, so passing only one of them can cost the
 * contrast.
 */
type Props = { mr?: number; bg?: string; textColor?: string }

/** Marks an account whose keys are elsewhere. */
export function WatchedAccountBadge({ mr, bg, textColor }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  return (
    <BaseView
      testID="WatchedAccountBadge"
      bg={bg ?? colors.text}
      borderRadius={6}
      px={5}
      py={3.5}
      mr={mr}
      alignSelf="flex-start"
    >
      <BaseText typographyFont="caption" color={textColor ?? colors.textReversed}>
        {LL.BTN_OBSERVED()}
      </BaseText>
    </BaseView>
  )
}
