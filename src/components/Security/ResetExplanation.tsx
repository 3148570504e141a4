/*
 * Lays out what the user reads before a reset: a heading, a confirmation text, two paragraphs and
 * a disclaimer in the danger colour. It takes no props and starts nothing; the words come from the
 * translations and the colour from the theme.
 */
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

/** What a reset does to the wallet, and what it leaves. */
export function ResetExplanation() {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  return (
    <BaseView gap={16}>
      <BaseText typographyFont="title" role="heading">
        {LL.TITLE_RESET_APP()}
      </BaseText>
      <BaseText typographyFont="bodyMedium">{LL.BD_CONFIRM_RESET()}</BaseText>
      <BaseText typographyFont="body">{LL.BD_RESET_APP_01()}</BaseText>
      <BaseText typographyFont="body">{LL.BD_RESET_APP_02()}</BaseText>
      <BaseText typographyFont="body" color={colors.danger}>
        {LL.BD_RESET_APP_DISCLAIMER()}
      </BaseText>
    </BaseView>
  )
}
