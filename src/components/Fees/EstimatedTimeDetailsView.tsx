/*
 * Turns a speed's number into a translated phrase and shows it under a divider and a caption.
 */
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

type Props = {
  /** A speed's number as text. */
  selectedFeeOption: string
}

/** The expected time in words, where there is no fee card. */
export function EstimatedTimeDetailsView({ selectedFeeOption }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // Looked up by text, so the option has to match a key exactly: '127' finds the first phrase,
  // '255' the second, and any other value gets the under-a-minute text from the fallback below.
  const texts: Record<string, string> = {
    '127': LL.SEND_LESS_THAN_30_SECONDS(),
    '255': LL.SEND_LESS_THAN_A_MOMENT(),
  }
  return (
    <BaseView gap={4} pt={12} style={{ borderTopWidth: 1, borderTopColor: colors.cardDivider }}>
      <BaseText typographyFont="captionMedium" color={colors.subtitle}>
        {LL.SEND_ESTIMATED_TIME()}
      </BaseText>
      <BaseText typographyFont="bodySemiBold">
        {texts[selectedFeeOption] ?? LL.SEND_LESS_THAN_1_MIN()}
      </BaseText>
    </BaseView>
  )
}
